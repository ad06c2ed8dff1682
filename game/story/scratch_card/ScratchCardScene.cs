/*
 * Builds the scene in layers under one card node: the places lie lowest, the coating covers them,
 * and card, window frame and paws follow in front. Scene2 gets these nodes and runs the play: it
 * switches on one drawn place, replays the tutorial while nobody rubs, and switches the effects on
 * when the mask is cleared. Effects and tutorial therefore start switched off, and their
 * components react to being enabled.
 */
using Airport.Story;

namespace Airport.ScratchCard;

/// <summary>The lottery ticket, very large. Loffa and Kavuk hold it and look over its edge.</summary>
[SceneContent(Scenes.Scene2, Set = ContentSet.Story, Folder = "story/scratch_card")]
sealed class ScratchCardScene : StoryScene
{
    protected override void BuildStory()
    {
        Picture("room", new Picture("game/story/art/living_room").Only("wall"), 0, -1.4f, -20).Size = 1.3f;
        Add("soft light", new Veil { Order = -19, Colour = new(0x80FFF1D6) });
        Picture table = Art("table");
        var top = Picture("table", table.Without("cocoa", "grey-cat"), order: -10);
        // Cocoa and cat are left out of the table picture above and laid back one order in front
        // of it, so that each is a node of its own and is not drawn twice.
        top.AddDetail("cocoa", table, order: -9);
        top.AddDetail("grey-cat", table, "meow", -9).Stirs();

        var card = Place("card", 0, -0.9f);
        // The index becomes the CountryTo number that Scene2 saves, so Destinations.Names must
        // keep the order of that enum. The node's name matters too: Scene2 translates it for the
        // strip and speaks it as a line.
        var places = Destinations.Names.Select((name, i) => new Scene2.CountryInfo(Picture(name, Art(Destinations.Picture(name)), 0, 0.4f, parent: card), (CountryTo)i)).ToArray();
        // Scene2 switches on only the one it draws; any other left on would show through the
        // rubbed coating.
        foreach (var place in places) place.city.On = false;
        var coating = Picture("dust", Art("coating"), 0, 0.4f, 10, parent: card);
        Picture("card", order: 20, parent: card);
        Picture("box", Art("window_frame"), 0, 0.4f, 21, parent: card);

        var effects = Place("effects", parent: card);
        Add("Game", new Scene2
        {
            countriesInfo = places, cityText = BuildEffects(effects), effects = effects, tutorial = BuildTutorial(coating), input = Add("touch", new InputManager()),
            mask = coating.Add(new MaskCamera2 { dust = coating.Add(new RubAway()), brush = 0.45f, grains = Grains() }),
        });
        effects.Add(new LetsGo { children = [Holder("Lofa", "loffa", -2.5f, 0.95f, coating), Holder("Kavuk", "kavuk", 2.6f, 1.55f, coating, facesLeft: true)] });
        effects.On = false;
    }

    /// <summary>Stands behind the card; only the paws lie over its edge.</summary>
    (PlayerController, Node) Holder(string name, string costume, float x, float y, Node coating, bool facesLeft = false)
    {
        var child = Member(name, costume, x, y, facesLeft: facesLeft);
        // Order -1 puts the figure behind the card, while the paws at 22 lie over card (20) and
        // frame (21).
        var figure = child.Get<FigureRenderer>()!;
        (figure.Order, figure.Watched) = (-1, coating);
        return (child, Picture("paws", x, 2.6f, 22));
    }

    /// <summary>When the card is cleared nobody can hold it any more for joy.</summary>
    sealed class LetsGo : Component
    {
        public required (PlayerController Child, Node Paws)[] children;

        protected override void OnEnable()
        {
            foreach (var (child, paws) in children)
            {
                // Runs when Scene2 switches the effects on; the paws must go in the same step, or
                // they would stay on the edge while the child cheers.
                child.animPlayer!.Play("cheer");
                paws.On = false;
            }
        }
    }

    /// <summary>Silver crumbs under the finger.</summary>
    Particles Grains() => Add("crumbs", new Particles
    {
        Order = 30, Pictures = [new Picture("framework/little_star").Tinted(new(0xFFC3CBDD))], Burst = 4,
        Size = (0.08f, 0.2f), Speed = (1, 2.5f), Direction = 90, Spread = 220, Gravity = new(0, -6), Life = (0.4f, 0.8f), Spin = (-200, 200),
    });

    /// <summary>A hand rubs to and fro three times, then it is gone.</summary>
    Node BuildTutorial(Node coating)
    {
        const float seconds = 4.5f, strokes = 3;
        var tutorial = Place("tutorial", parent: coating);
        var hand = Place("hand", parent: tutorial);
        hand.Add(new SortingGroup { Order = 60 });
        hand.Add(new Puppet("pointing_hand", "Tap_Down", loop: false));
        var fade = hand.Add(new AlphaGroup());
        tutorial.Add(new ShowsOnce { movement = new() { Seconds = seconds, Show = Rub } });
        tutorial.On = false;
        return tutorial;

        void Rub(float t)
        {
            // Three full turns while t goes from 0 to 1. The hand starts at x = -2, reaches 2 at t
            // = 1/6 and is back at t = 1/3; the doubled angle below bends the path into a lying
            // eight.
            float turn = t * strokes * 2 * MathF.PI;
            hand.LocalPosition = new(-2 * MathF.Cos(turn), -0.3f + 0.5f * MathF.Sin(2 * turn), 0);
            // Fades in over the first twelfth, about 0.4 of the 4.5 seconds, and out over the
            // last.
            fade.Alpha = Math.Clamp(12 * Math.Min(t, 1 - t), 0, 1);
        }
    }

    /// <summary>Plays from the beginning whenever its node is switched on.</summary>
    sealed class ShowsOnce : Component
    {
        public required AnimatedState movement;
        Animator? animator;

        protected override void OnEnable()
        {
            // Created on the first enabling and reused later. Scene2 switches the tutorial off and
            // on for each showing, and Play starts the movement again.
            animator ??= Node.Add(new Animator { States = { ["shows"] = movement } });
            animator.Play("shows");
        }
    }

    /// <summary>Stars and paper from three sides, and the name of the place on the strip below the window.</summary>
    Label BuildEffects(Node effects)
    {
        foreach (var (x, y) in new[] { (-5f, -2.5f), (5f, -2.5f), (0f, 3f) })
        {
            var corner = Place("burst", x, y, effects);
            corner.GoldStars().Play();
            var paper = corner.Streamers();
            paper.Rate = 5;
            paper.Play();
        }
        var strip = Place("name strip", 0, -2.04f, effects);
        strip.HoldControls(order: 25);
        var name = strip.AddFrame("cityText", 480, 90);
        name.Add(new PopsUp());
        // The text stays empty here; Scene2 fills it in on waking, before the strip is seen.
        return name.Add(new Label("", new() { Size = 80, Bold = true, BestFit = true, Colour = new(0xFF2F4B8F) }));
    }
}
