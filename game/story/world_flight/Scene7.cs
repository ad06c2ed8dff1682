using Airport.Story;
using MathCustom;

public enum CountryFrom { Poland, France, Germany }

public sealed record CountryToInfoExtend(CountryTo cityEnum, Node target);
public sealed record CountryFromInfoExtend(CountryFrom cityEnum, Node target);

/// <summary>The flight of the story. It leaves a dashed line, and where it lands the next chapter begins.</summary>
public sealed class Scene7 : Component, IStoryChapter
{
    /// <summary>Who speaks one of these languages goes to the suitcases, all others to the passports.</summary>
    static readonly string[] toTheSuitcases = ["French", "Polish", "Italian"];

    public required CountryToInfoExtend[] countriesToInfo;
    public required CountryFromInfoExtend[] countriesFromInfo;
    public required Node plane;
    public required Template<Node> line;
    /// <summary>Units a second.</summary>
    public float speed = 0.7f;

    Node toPosition = null!;
    bool move;

    protected override void OnWake()
    {
        int chosen = World.Current.Saved.GetInt(Destinations.NumberKey);
        toPosition = (Array.Find(countriesToInfo, c => (int)c.cityEnum == chosen) ?? countriesToInfo[0]).target;
    }

    protected override void OnStart()
    {
        AudioController.PlaySound("story plane engine", Node.Add(new AudioSource()), loop: true);
        Run(Process());
        plane.Place = Chance.Of(countriesFromInfo).target.Place;
        LookAt2D(plane, toPosition.Place);
        toPosition.PunchSize(0.15f, 1.2f, swings: 4);
        move = true;
        Every(0, 1, AddLine);
    }

    static IEnumerator Process()
    {
        yield return 0.5f;
        yield return Wait.While(AudioControllerHelper.IsVoiceSpeaking);      // a child has asked for the name of a place
        SoundEffectsController.Play_By_Name_Delayed("Fly towards adventures");
    }

    protected override void OnUpdate()
    {
        if (!move) return;
        Vector2 way = toPosition.Place - plane.Place;
        float step = speed * Time.Delta;
        plane.Place = way.Length() <= step ? toPosition.Place : plane.Place + Vector2.Normalize(way) * step;
        if (Vector2.Distance(plane.Place, toPosition.Place) >= 0.05f) return;
        move = false;
        toPosition.GoldStars().Play();
        AudioController.PlaySound("StarsSound");
        GetLanguage();
    }

    /// <summary>One dash behind the plane.</summary>
    void AddLine()
    {
        var dash = line.Copy();
        (dash.Place, dash.LocalAngle) = (plane.Place, plane.LocalAngle);     // the plane may be mirrored
    }

    /// <summary>The nose points there, and nobody flies upside down.</summary>
    static void LookAt2D(Node target, Vector2 point)
    {
        target.Angle = Geometry.CalcAngle(target.Position, new(point, 0));
        target.Scale = new(1, point.X < target.Place.X ? -1 : 1);
    }

    /// <summary>The machine's language counts, whatever the game speaks.</summary>
    static void GetLanguage() => SwitchLanguage(World.Current.Saved.GetString("languageManual", Languages.GetOSLanguage().ToString()));

    static void SwitchLanguage(string text) => StoryWay.GoOn(toTheSuitcases.Contains(text) ? Scenes.Scene8 : Scenes.Scene10);
}
