/*
 * Plays the landing film and decides where it leads. BuildGame sets up the sound manager, the
 * field and the plane, whose animator callback works out position, size, tilt, shadow and puffs
 * from the moment alone, so no state is carried between frames. LandingController1 loops the
 * effects and leaves LoadNext empty, so neither the fourth tap nor the end of the film leaves the
 * scene; the controller's own removal does.
 */
using static Airport.Classic.Cues;

namespace Airport.Classic;

/// <summary>The plane comes out of the clouds, touches down with two puffs and rolls towards us.</summary>
[SceneContent(Scenes.ClassicLanding, Set = ContentSet.Classic, Folder = "classic/trip_clips")]
sealed class LandingScene : ClassicScene
{
    protected override void BuildGame()
    {
        Place("manager").Add(new SoundManager1 { makesBank = () => new PlaneLandingSoundAndMusicContainer1() });
        Picture field = Art("landing");
        // The mole is cut out of the backdrop to move by itself, at order 2 between the plane's
        // shadow (1) and its body (3).
        Backdrop("landing", field.Without("mole")).AddDetail("mole", field, order: 2).Stirs();
        Picture look = Art("plane_front");
        var plane = Place("plane");
        var shadow = Picture("shadow", look.Only("shadow"), order: 1, parent: plane);
        Picture("body", look.Without("shadow"), order: 3, parent: plane).Add(new AnswersTap { sound = "horn_double" });
        Node[] puffs = [Picture("tyre_puff", -1.1f, 0, 4, parent: plane), Picture("tyre_puff", 1.1f, 0, 4, parent: plane)];

        const float touchDown = 0.45f;
        Vector2 clouds = new(1.6f, 3.6f), ground = new(0, -0.7f);
        var film = plane.Add(ATakeOffLanding1.Film(moment =>
        {
            float fall = ATakeOffLanding1.Passed(moment, 0, touchDown), roll = Eases.OutQuad(ATakeOffLanding1.Passed(moment, touchDown, 0.95f));
            // Place runs from (1.6, 3.6) at moment 0 to (0, -0.7) at 0.45 and (0, -4) from 0.95
            // on.
            plane.Place = Vector2.Lerp(clouds, ground, Eases.InOutSine(fall)) - new Vector2(0, 3.3f * roll);
            plane.Size = 0.08f + 0.2f * fall + 0.6f * roll;
            plane.LocalAngle = 5 * MathF.Sin(fall * 3 * MathF.PI) * (1 - fall);     // it sways in the wind
            shadow.On = roll > 0;
            float puff = ATakeOffLanding1.Passed(moment, touchDown, touchDown + 0.14f);
            // At moment 0.52 puff is 0.5, which gives size 1.1 and alpha 0.5. Before touchdown
            // puff is 0 and needs its own case, or 1 - puff would show the clouds fully.
            foreach (var cloud in puffs) (cloud.Size, cloud.Need<Sprite>().Alpha) = (0.4f + 1.4f * puff, puff > 0 ? 1 - puff : 0);
        }));
        Place("game").Add(new LandingController1 { animator = film });
    }
}

/// <summary>The landing stays until the child leaves. Taken away without a change of scene, it leads to the ticket hall.</summary>
public sealed class LandingController1 : ATakeOffLanding1
{
    bool isClosing;

    protected override void OnWake() => World.Current.Closing += Close;

    protected override void OnStart()
    {
        AudioControllerHelper.PlayRandomMainTheme(0.35f);
        if (Effects is { } effects) effects.Loop = true;
    }

    protected override void OnDestroy()
    {
        World.Current.Closing -= Close;
        // When the world is closing, a scene change is already under way, and this must not start
        // another.
        if (!isClosing) GoToTicketHall();
        if (Effects is { } effects) (effects.Loop, effects.Clip) = (false, null);
    }

    void Close() => isClosing = true;
}
