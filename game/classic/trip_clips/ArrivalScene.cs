using SkiaSharp;
using static Airport.Classic.Cues;

namespace Airport.Classic;

/// <summary>The family before a big postcard of the chosen place, then fireworks.</summary>
[SceneContent(Scenes.ClassicArrival, Set = ContentSet.Classic, Folder = "classic/trip_clips")]
sealed class ArrivalScene : ClassicScene
{
    const float floor = -4.3f;

    protected override void BuildGame()
    {
        Place("manager").Add(new SoundManager1 { makesBank = () => new PointOfDestanationSoundAndMusicContainer1() });
        Place("helper").Add(new Invoker1());
        Picture terrace = Art("arrival");
        Backdrop("arrival", terrace.Without("cat")).AddDetail("cat", terrace, "meow").Stirs();
        var card = Place("postcard", 0, 0.9f);
        var place = Picture("place", Art("place_egypt"), order: 2, parent: card);
        place.Size = 0.58f;
        Picture("postcard_frame", order: 3, parent: card);

        Character1[] family =
        [
            ClassicPeople.Add<WumpoPapa1>(Place("WumpoPapa", -4.6f, floor + 0.1f), "father", 20),
            ClassicPeople.Add<WumpoMama1>(Place("WumpoMama", -1.9f, floor), "mother", 21),
            ClassicPeople.Add<Loffa1>(Place("Loffa", 0.9f, floor - 0.1f), "loffa", 22),
            ClassicPeople.Add<Kavuk1>(Place("Kavuk", 3.2f, floor - 0.1f), "kavuk", 23),
        ];
        foreach (var member in family) member.Node.Add(new AnswersTap());

        Place("game").Add(new PointOfDestinationController1
        {
            countryImage = place.Need<Sprite>(), fireworks = Fireworks(),
            postcards = new()
            {
                ["Thailand"] = Art("place_thailand"), ["SriLanka"] = Art("place_sri_lanka"), ["UnitedArabEmirates"] = Art("place_uae"),
                ["Egypt"] = Art("place_egypt"), ["Cyprus"] = Art("place_cyprus"), ["Mexico"] = Art("place_mexico"),
                ["Miami"] = Art("place_miami"), ["Holliwood"] = Art("place_hollywood"), ["Hawaii"] = Art("place_hawaii"),
            },
        });
    }

    Node Fireworks()
    {
        var all = Place("fireworks");
        (float X, float Y, uint Colour)[] bursts =
            [(-7, 3, 0xFFFF9EBB), (7, 2.6f, 0xFF8FD6F5), (-5.2f, 4.1f, 0xFFFFC93C), (5.3f, 4.1f, 0xFF9BE3C0), (-7.6f, 0.6f, 0xFFB79CED), (7.7f, 0.2f, 0xFFFF6B5E)];
        for (int i = 0; i < bursts.Length; i++)
        {
            var burst = Picture("burst", new Picture(Art("firework").File).Tinted(new SKColor(bursts[i].Colour)), bursts[i].X, bursts[i].Y, 10, parent: all);
            float ahead = i / (float)bursts.Length;      // one after the other
            void Show(float moment)
            {
                moment = (moment + ahead) % 1;
                (burst.Size, burst.Need<Sprite>().Alpha) = (0.8f * Eases.OutCubic(moment), Math.Min(1, 2 - 2 * moment));
            }
            burst.Add(new Animator { First = "burst", States = new() { ["burst"] = new() { Seconds = 1.8f, Loop = true, Show = Show } } });
        }
        return all;
    }
}

/// <summary>Welcomes the family at the chosen place. After the fireworks the next journey begins in the ticket hall.</summary>
public sealed class PointOfDestinationController1 : Component
{
    const float celebration = 10;

    public required Sprite countryImage;
    public required Node fireworks;
    /// <summary>By the name of the place.</summary>
    public required Dictionary<string, Picture> postcards;

    protected override void OnWake()
    {
        Listen("StartFireWorks", StartFireWorks, this);
        // who has chosen nothing sees the card that hangs there
        if (ChosenCountryAndGameModeContainer1.ChosenCountry is { } chosen) countryImage.Picture = postcards.GetValueOrDefault(chosen);
        fireworks.On = false;
    }

    protected override void OnStart()
    {
        Speak("VacationAwaits");
        Invoker1.Instance?.InVoke("StartFireWorks", 2);
    }

    void StartFireWorks()
    {
        fireworks.On = true;
        SoundManager1.Instanse?.SoundPlay("Fireworks");
        After(celebration, GoToTicketHall);
    }
}
