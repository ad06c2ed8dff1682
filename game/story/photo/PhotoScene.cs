using SkiaSharp;

namespace Airport.Story;

/// <summary>The family has arrived, and poses for a photo in front of the place that it has won.</summary>
[SceneContent(Scenes.Scene9, Set = ContentSet.Story, Folder = "story/photo")]
sealed class PhotoScene : StoryScene
{
    /// <summary>Seconds that a firework glows.</summary>
    const float burst = 1.3f;
    static readonly SKColor[] colours = [new(0xFFFFC93C), new(0xFFFF6B5E), new(0xFF9BE3C0), new(0xFFFF9EBB), new(0xFFFFE680)];

    protected override void BuildStory()
    {
        var cities = Destinations.Names.Select(name =>
        {
            // elephants and flamingos step aside for Kavuk
            float aside = name switch { "Thailand" => 1.7f, "Miami" => 0.7f, _ => 0 };
            var place = Picture(name, "game/story/art/" + Destinations.Picture(name), aside, 0.1f, -50);
            place.Size = 1.17f;
            place.On = false;
            return place;
        }).ToArray();

        PlayerController[] family =
        [
            Poses("Wumpo_mama", "mother", 2.3f, -3.95f), Poses("Wumpo_papa", "father", -3.2f, -3.95f),
            Poses("Lofa", "loffa", -0.5f, -4), Poses("Kavuk", "kavuk", 4.9f, -4.55f),
        ];
        var strip = Place("name strip");
        strip.Add(new FitsFrame());
        strip.HoldControls(order: 510);
        var name = strip.AddFrame("cityText", 620, 92, -20, -452);
        var text = name.Add(new Label("", new() { Size = 80, Bold = true, BestFit = true, Colour = new(0xFF2F4B8F) }));
        name.Add(new PopsUp());
        name.On = false;

        AnswerTouch(place =>
        {
            BuildFirework(place, Chance.Of(colours), order: 450);
            AudioController.PlaySound("zvezda", volume_override: Laughs.Loudness);
        });
        Add("Game", new Scene9
        {
            cities = cities, cityText = text, effects = BuildEffects(),
            hawaii = Wear("hawaii", Art("flower_garland"), 0.62f, family, body => new PalmPoint { hand = body.Bone("neck"), offset = new(0, -0.2f) }),
            mexico = Wear("mexico", "things/sombrero", 1.5f, family, body => new Hat { head = body.Bone("head") }),
        });
    }

    /// <summary>Somebody who takes up a pose for the photo, and holds it.</summary>
    PlayerController Poses(string name, string costume, float x, float y)
    {
        var member = Member(name, costume, x, y);
        var figure = member.Node.Need<FigureRenderer>();
        string pose = "final_" + name;
        member.animPlayer!.States[pose] = new() { Seconds = Scene9.posing, OnEnter = () => figure.Play(pose, loop: false) };
        return member;
    }

    /// <summary>Something that all four wear in one of the places.</summary>
    Node Wear(string name, Picture picture, float size, PlayerController[] family, Func<FigureRenderer, Component> holds)
    {
        var all = Place(name);
        foreach (var member in family)
        {
            // just in front of who wears it, once the family is sorted
            int order = member.Node.Name switch { "Wumpo_mama" => 25, "Wumpo_papa" => 45, "Lofa" => 85, _ => 605 };
            var thing = Picture(name, picture, order: order, parent: all);
            thing.Size = size;
            thing.Add(holds(member.Node.Need<FigureRenderer>()));
        }
        all.On = false;
        return all;
    }

    /// <summary>Sits straight on a head that is held askew.</summary>
    sealed class Hat : Component
    {
        public required Node head;

        protected override void OnLateUpdate() => (Node.Place, Node.Angle) = (head.ToWorld(new(0.3f, 1.5f)), head.Angle);
    }

    /// <summary>The flash, the frame round the photo, and fireworks behind the family.</summary>
    Node BuildEffects()
    {
        var effects = Place("effects");
        foreach (var (i, (x, y, start)) in new[] { (-5.6f, 2.9f, 0.7f), (0.8f, 3.2f, 1.1f), (6.1f, 2.6f, 1.6f), (-2.4f, 2.2f, 2.1f), (3.6f, 3.3f, 2.6f) }.Index())
            BuildFirework(effects, colours[i], order: -10, x, y, start, show: 4.2f);
        Picture("photo_frame", order: 500, parent: effects).Add(new FitsFrame());
        var flash = Place("flash", parent: effects).Add(new Veil { Order = 900, Colour = SKColors.White });
        flash.Node.Add(new Animator { First = "flash", States = new() { ["flash"] = new() { Seconds = 0.3f, Show = t => flash.Share = 1 - t } } });
        effects.On = false;
        return effects;
    }

    /// <param name="start">Seconds before it bursts for the first time.</param>
    /// <param name="show">Seconds until it bursts no more.</param>
    void BuildFirework(Node parent, SKColor colour, int order, float x = 0, float y = 0, float start = 0, float show = burst)
    {
        const float pause = 1.25f;
        var firework = Picture("firework", Art("firework").Tinted(colour), x, y, order, parent: parent);
        var light = firework.Need<Sprite>();
        void Burst(float share)
        {
            float t = Math.Max(0, share * show - start) / burst % pause;
            firework.Size = 0.2f + 1.9f * Eases.OutQuad(Math.Min(1, t));
            light.Alpha = t <= 0 ? 0 : Math.Clamp(2 - 2 * t, 0, 1);
        }
        firework.Add(new Animator { First = "bursts", States = new() { ["bursts"] = new() { Seconds = show, Show = Burst } } });
    }

    /// <summary>Keeps all four edges of the photo in sight, and the feet of the family in it.</summary>
    sealed class FitsFrame : FitsWindow
    {
        protected override void OnWake() => Fit();
        protected override void Fit()
        {
            if (Engine.Camera.Main is not { } camera) return;
            Node.Size = Math.Min(camera.Extent.X / 8.89f, camera.Extent.Y / 5);
            Node.Place = new(0, camera.Extent.Y * (Node.Size - 1));
        }
    }
}
