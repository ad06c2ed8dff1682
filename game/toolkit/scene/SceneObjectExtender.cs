using System.Text.RegularExpressions;

namespace Brask.Extenders;

/// <summary>Finds, makes and hides things by their names.</summary>
public static partial class SceneObjectExtender
{
    // ---- finding: names must match exactly, and also what is switched off is found, unless told otherwise

    /// <summary>Also what outlives the scenes.</summary>
    static IEnumerable<Scene> Everywhere => World.Current.Scenes.Loaded.Append(World.Current.Scenes.Kept);

    /// <summary>The first thing of that name that is switched on.</summary>
    public static Node? FindActive(string name) => Everywhere.Select(s => s.Find(name)).FirstOrDefault(found => found != null);

    /// <summary>The first thing with that tag that is switched on.</summary>
    public static Node? FindTagged(string tag) =>
        Everywhere.SelectMany(s => s.Root.Tree(alsoInactive: false)).FirstOrDefault(n => n.Tag == tag);

    public static Node[] FindAll(string nameObj) => [.. Everywhere.SelectMany(s => s.Root.Tree()).Where(n => n.Name == nameObj)];
    public static Node? FindChild(this Node obj, string searchedName) => obj.Find(searchedName);

    /// <summary>The thing itself or the nearest one above it.</summary>
    public static Node? FindParrent(this Node obj, string searchedName)
    {
        Node? found = obj;
        while (found != null && found.Name != searchedName) found = found.Parent;
        return found;
    }

    public static Node[] FindChildsNameContains(this Node obj, string searchedPartName) => [.. obj.Tree().Where(n => n.Name.Contains(searchedPartName))];
    public static Node[] FindChildsNameMatch(this Node obj, Regex regularExpression) => [.. obj.Tree().Where(n => regularExpression.IsMatch(n.Name))];
    public static Node[] GetChildrenFirstLevel(this Node obj) => [.. obj.Children];

    // ---- making

    public static Node CreateIfNotExist(string name) => FindActive(name) ?? new Node(name);
    public static Node CreateIfNotExist(this Node parent, string name) => parent.Find(name) ?? parent.CreateChild(name);

    /// <summary>Lies at 0/0 of the other one, but is neither turned nor grown with it.</summary>
    public static Node CreateChild(this Node obj, string newObjectName) => obj.Adopt(new Node(newObjectName));
    /// <inheritdoc cref="CreateChild(Node, string)"/>
    public static Node CreateChild(this Node obj, Template<Node> template) => obj.Adopt(template.Copy());

    /// <summary>A copy of another thing, at 0/0 of this one.</summary>
    public static Node CreateChild(this Node obj, Node template) => obj.Adopt(template.Copy(null));

    static Node Adopt(this Node obj, Node child)
    {
        obj.SetChild(child);
        child.LocalPosition = default;
        return child;
    }

    /// <summary>It stays where it is seen.</summary>
    public static void SetChild(this Node obj, Node otherObj) => otherObj.SetParent(obj);

    /// <summary>A second one in the same place, with all that hangs below. What its components keep to themselves starts anew.</summary>
    public static Node Duplicate(this Node source) => source.Copy(source.Parent);

    // ---- components

    public static T AddComponentIfNotExist<T>(this Node obj) where T : Component, new() => obj.Get<T>() ?? obj.Add<T>();

    /// <summary>The component wakes only after it was filled.</summary>
    public static T AddComponentWithInit<T>(this Node obj, Action<T>? onInit) where T : Component, new()
    {
        bool on = obj.On;
        obj.On = false;
        try
        {
            var added = obj.Add<T>();
            onInit.InvokeSafe(added);
            return added;
        }
        finally { obj.On = on; }
    }

    public static void DestroyIfExist<T>(this Node obj) where T : Component => obj.Get<T>()?.Destroy();

    // ---- hiding: run these on something else, since what is switched off ends its own routines

    public static IEnumerator HideAndShowOverSeconds(this Node obj, float seconds)
    {
        obj.On = false;
        yield return seconds;
        if (obj.Alive()) obj.On = true;
    }

    /// <summary>Fades all pictures, then switches the thing off, or on.</summary>
    public static IEnumerator DissapearObjectOverSeconds(this Node obj, float seconds, bool setOnInActiveInEnd, bool resetAlphaToStartValueInEnd)
    {
        var pictures = Alphas(obj);
        yield return OverTime.Show(obj, seconds, t => Fade(pictures, 0, t), arrives: false);
        if (!obj.Alive()) yield break;
        obj.On = !setOnInActiveInEnd;
        if (resetAlphaToStartValueInEnd) Fade(pictures, 0, 0);
    }

    public static IEnumerator TransparentOverSeconds(this Node obj, float toTransparentValue, float seconds)
    {
        var pictures = Alphas(obj);
        yield return OverTime.Show(obj, seconds, t => Fade(pictures, toTransparentValue, t));
    }

    static (Renderer, float)[] Alphas(Node obj) => [.. obj.GetAll<Renderer>(alsoInactive: true).Select(r => (r, r.Alpha))];

    static void Fade((Renderer Picture, float Alpha)[] pictures, float to, float t)
    {
        foreach (var (picture, alpha) in pictures) picture.Alpha = float.Lerp(alpha, to, t);
    }
}
