using System.Reflection;
using ZUB.SceneManagement;
using ZUB.Utility;

namespace ZUB;

/// <summary>
/// All scenes that are built, found by their mark. One name may have builds of several sets: the newest is played,
/// unless the run was started for another set, or one comes from a scene of a set that has its own.
/// </summary>
public sealed class SceneBook(string first, ContentSet? set = null) : ISceneSource
{
    static readonly Lazy<ILookup<string, (SceneContentAttribute Mark, Type Type)>> all = new(() => (
        from type in OwnTypes.All
        let mark = type.GetCustomAttribute<SceneContentAttribute>()
        where mark != null
        select (mark, type)).ToLookup(s => s.mark.Scene, StringComparer.OrdinalIgnoreCase));

    static readonly PerRun<ContentSet> current = new();
    static readonly PerRun<(string Scene, ContentSet Set)?> chosen = new();

    /// <summary>The set that the child plays in.</summary>
    public static ContentSet CurrentSet => current.Value;

    /// <summary>When this scene is opened next, it is the build of this set.</summary>
    public static void Choose(string scene, ContentSet set) => chosen.Value = (scene, set);

    public string First => first;

    /// <summary>What this run plays for a scene: one for an older set may know the game under another name.</summary>
    public static Scenes InThisRun(Scenes scene)
    {
        var set = (World.Current.Options.Scenes as SceneBook)?.Set;
        if (set == null || scene == Scenes.None) return scene;
        return all.Value.SelectMany(s => s).FirstOrDefault(b => b.Mark.Set == set && b.Mark.InPlaceOf == scene).Mark?.Scene.ToEnum(scene) ?? scene;
    }

    /// <summary>In the whole run scenes are of this set, where they have a build of it.</summary>
    public ContentSet? Set { get; set; } = set;

    /// <summary>Whether a scene can be played. Buttons of scenes that are not built yet stay closed until then.</summary>
    public static bool IsBuilt(Scenes scene) => IsBuilt(scene.ToString());
    public static bool IsBuilt(string scene) => World.Current.Scenes.IsBuilt(scene);

    [HiddenMenuExtension(HiddenMenuExtension.GUILine, priority = 10)]
    static void AddToMenu(Node values)
    {
        string[] sets = ["as they come", nameof(ContentSet.Story), nameof(ContentSet.Cabin), nameof(ContentSet.Classic)];
        if (World.Current.Options.Scenes is SceneBook book) DeveloperPage.AddChoice(values, "older scenes", sets, (int)(book.Set ?? 0), set => book.Set = set == 0 ? null : (ContentSet)set);
    }

    /// <summary>All scenes, each with its builds.</summary>
    internal static ILookup<string, (SceneContentAttribute Mark, Type Type)> ByName => all.Value;

    /// <summary>Every build of every scene that players can reach.</summary>
    public static IEnumerable<(string Scene, ContentSet Set)> Builds =>
        from scene in all.Value
        from build in scene
        where build.Mark.Set != ContentSet.Developer
        select (scene.Key, build.Mark.Set);
    public static IEnumerable<string> Playable => Builds.Select(b => b.Scene).Distinct();
    public static IEnumerable<string> ForDevelopers => all.Value.Where(s => s.Any(b => b.Mark.Set == ContentSet.Developer)).Select(s => s.Key);

    public bool Has(string name) => all.Value.Contains(name);

    /// <summary>Reads a scene's own pictures while the curtain still closes; building it then takes no time.</summary>
    public static void ReadAhead(string scene)
    {
        if (!World.Current.Options.Draws) return;
        string[] folders = [.. all.Value[scene].Select(b => b.Mark.Folder).Where(f => f.Length > 0).Distinct()];
        if (folders.Length == 0) return;
        Task.Run(() =>
        {
            foreach (string picture in folders.SelectMany(f => ContentFiles.PicturesIn($"game/{f}/art"))) Pictures.Bounds(picture);
        });
    }

    public void Build(string name, Scene scene)
    {
        // the map always is the newest, whichever game one comes from
        var wanted = SceneLoaderBase.Same(name, nameof(Scenes.MapNew)) ? ContentSet.Newest : Set ?? current.Value;
        if (chosen.Value is { } choice && SceneLoaderBase.Same(choice.Scene, name)) (wanted, chosen.Value) = (choice.Set, null);
        var builds = all.Value[name].OrderBy(b => b.Mark.Set).ToArray();
        var (mark, type) = builds.FirstOrDefault(b => b.Mark.Set == wanted, builds[0]);
        if (builds.FirstOrDefault(b => b.Mark.Set == mark.Set && b.Type != type).Type is { } twin)
            Log.Error($"two scenes are called \"{name}\": {type} is played, {twin} never");
        // a scene that is only shown in between, such as the question for a rating, leads on in the old set
        if (SceneLoaderBase.GetSuspendedSceneName() == null) current.Value = mark.Set;
        ((SceneBuilder)Activator.CreateInstance(type, true)!).Build(mark);
    }
}
