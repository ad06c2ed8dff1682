using static Airport.Classic.Cues;

namespace Airport.Classic;

/// <summary>A toy plane flies over the sea to the chosen island; every second a red dash marks its way.</summary>
[SceneContent(Scenes.ClassicFlight, Set = ContentSet.Classic, Folder = "classic/trip_clips")]
sealed class FlightScene : ClassicScene
{
    protected override void BuildGame()
    {
        Place("manager").Add(new SoundManager1 { makesBank = () => new DestanationFlyMapSoundAndMusicContainer1() });
        Picture look = Art("island_sea");
        Backdrop("sea", look.Without("islands"));
        var islands = Picture("islands", look.Only("islands"), order: 1);
        islands.Size = 0.9f;        // narrow windows see all of them
        Node[] places =
        [
            Island("Thailand", 0.84f, 2.62f), Island("SriLanka", 3.56f, 3.2f), Island("UnitedArabEmirates", 6.4f, 2.7f),
            Island("Egypt", 1.4f, -0.3f), Island("Cyprus", 4.08f, 0.2f), Island("Mexico", 6.9f, -0.2f),
            Island("Miami", 0.84f, -3.26f), Island("Holliwood", 3.62f, -2.86f), Island("Hawaii", 6.4f, -3.2f),
        ];
        var ways = Place("ways").Add(new ObjectsContainer1
        {
            From = Place("From", -6.9f, -0.6f, islands), ToList = places, Lines = Place("Lines"), AirPlane = Picture("AirPlane", Art("toy_plane"), order: 3),
        });
        Place("game").Add(new WorldMapController1 { Container = ways, RedLineSprite = Art("red_dash") });

        Node Island(string name, float x, float y) => Place(name, x, y, islands);
    }
}

/// <summary>Flies the plane to the chosen place, and then leads to the ticket hall.</summary>
public sealed class WorldMapController1 : ANGSController1
{
    const float speed = 2;

    public required ObjectsContainer1 Container;
    public required Picture RedLineSprite;

    protected override void OnStart()
    {
        Node plane = Container.AirPlane, lines = Container.Lines;
        plane.Position = Container.From.Position;
        int chosen = ChosenCountryAndGameModeContainer1.GetIndexNumberOfChosenCountry();
        if (chosen < 0)
        {
            Log.Warning("nobody has chosen where to fly");
            Run(Leave());
            return;
        }
        var target = Container.ToList[chosen].Position;
        var way = target - plane.Position;
        plane.LocalAngle = lines.LocalAngle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        MarkTheWay();
        Every(1, 1, MarkTheWay);
        Run(Fly(plane, target));
    }

    IEnumerator Fly(Node plane, Vector3 target)
    {
        while (plane.Alive() && plane.Position != target)
        {
            yield return null;
            if (!plane.Alive()) break;
            var rest = target - plane.Position;
            float step = speed * Time.Delta;
            plane.Position = rest.Length() <= step ? target : plane.Position + Vector3.Normalize(rest) * step;
        }
        Cancel(MarkTheWay);
        yield return Leave();
    }

    // the curtain may still be opening
    static IEnumerator Leave()
    {
        while (SceneLoader.IsLoadingLevel()) yield return null;
        GoToTicketHall();
    }

    void MarkTheWay()
    {
        if (!Container.AirPlane.Alive()) return;
        var mark = new Node("line", Container.Lines) { Position = Container.AirPlane.Position };
        mark.Add(new Sprite(RedLineSprite) { Order = 2 });
    }
}
