/*
 * Plays the take-off film and then opens the ticket hall. One callback sets the plane and its
 * wheels from the moment of the film, in overlapping stretches: rolling, tilting, climbing and
 * tucking in. AircraftController1 starts the sound, and its base calls LoadNext at the fourth tap
 * or when progress reaches 0.99.
 */
using static Airport.Classic.Cues;

namespace Airport.Classic;

/// <summary>The plane rolls along the sea, lifts off, tucks its wheels in and gets small in the clouds.</summary>
[SceneContent(Scenes.ClassicTakeOff, Set = ContentSet.Classic, Folder = "classic/trip_clips")]
sealed class TakeOffScene : ClassicScene
{
    const float runway = -1.75f;

    protected override void BuildGame()
    {
        Place("manager").Add(new SoundManager1 { makesBank = () => new FlyAwaySoundAndMusicContainer1() });
        Picture coast = Art("take_off"), look = Art("plane_side");
        Backdrop("coast", coast.Without("front"));
        Backdrop("front", coast.Only("front"), 9);
        var plane = Place("plane");
        // The wheels lie one order behind the body, so that they disappear behind it when they are
        // pulled up.
        var wheels = Picture("wheels", look.Only("wheels"), order: 3, parent: plane);
        Picture("body", look.Without("wheels"), order: 4, parent: plane);

        Curve climb = new([new(0.5f, runway), new(4, 0), new(6.6f, 2.2f), new(5.4f, 3.7f)]);
        var film = plane.Add(ATakeOffLanding1.Film(moment =>
        {
            float roll = Eases.InQuad(ATakeOffLanding1.Passed(moment, 0.1f, 0.45f)), air = ATakeOffLanding1.Passed(moment, 0.45f, 1);
            // The roll ends at x = -4.9 + 5.4 = 0.5 on the runway, the first point of the climb.
            // Move one without the other and the plane jumps at moment 0.45.
            plane.Place = air > 0 ? climb.At(air) : new(-4.9f + 5.4f * roll, runway);
            // The nose begins to rise at 0.42, shortly before the plane leaves the ground at 0.45.
            plane.LocalAngle = 20 * Eases.InOutSine(ATakeOffLanding1.Passed(moment, 0.42f, 0.6f));
            plane.Size = 1 - 0.8f * Eases.InOutSine(air);
            wheels.LocalPosition = new(0, 0.6f * ATakeOffLanding1.Passed(moment, 0.52f, 0.62f), 0);
        }));
        Place("game").Add(new AircraftController1 { animator = film });
    }
}

/// <summary>The take-off roars, and leads to the ticket hall.</summary>
public sealed class AircraftController1 : ATakeOffLanding1
{
    protected override void OnStart() => SoundManager1.Instanse?.SoundPlay("PlaneSound");

    /// <summary>
    /// The base repeats this call in every frame in which its condition holds, so what is added
    /// here must bear being run more than once.
    /// </summary>
    protected override void LoadNext()
    {
        if (Effects is { } effects) effects.Clip = null;
        GoToTicketHall();
    }
}
