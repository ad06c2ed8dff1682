/*
 * Builds the nodes of the chest and wires them to the components that run them; when it opens is
 * decided in AwardController. Build makes the animated box and the countdown pill twice, for the
 * field and for the album, through the same two helpers. One AwardController drives both boxes and
 * one TimerControllerTwo writes both labels, so the two pictures stay in step. BuildPresent stands
 * apart from Build and returns two hidden nodes for its caller to show.
 */
using SkiaSharp;
using AlbumPanel = timBOtak.Components.Panel;

namespace Airport;

/// <summary>Places the treasure chest under the trees, its second picture on the album, and the present that comes out of it.</summary>
static class ChestPart
{
    /// <summary>Before the road: the bus passes behind it.</summary>
    const int order = 9;

    static readonly Picture shut = "things/chest_shut", open = "things/chest_open";

    public static AwardController Build(StoreController store, AlbumPanel album, Node book)
    {
        var chest = new Node("chest") { Place = new(14.6f, 2.48f), Size = 1.05f };
        chest.Add(new Collider { Centre = new(0, 0.9f), Size = new(2.1f, 1.9f) });
        chest.Add(new AnswersTap());
        var timers = chest.Add(new TimersActivator());
        var (second, left) = BuildSecond(album, book);
        var place = new Node("countdown", chest) { LocalPosition = new(0, 0.3f, 0) };
        // Order 11: the box is drawn at 9 and its lid at 10, so the countdown comes above both.
        place.HoldControls(order: order + 2);
        var (pill, text) = BuildCountdown(place);
        // Sits on the pill itself, because the countdown switches its own node on and off.
        var countdown = pill.Add(new TimerControllerTwo { timerText = text, timerTextTwo = left });
        return chest.Add(new AwardController { box = BuildBox(chest), boxTwo = second, store = store, timers = timers, countdown = countdown });
    }

    static (Animator Box, Label Left) BuildSecond(AlbumPanel album, Node book)
    {
        var chest = book.AddFrame("chest on the album", 210, 190, -730, -330);
        chest.Add(new Image { Colour = SKColors.White.WithAlpha(1) });      // something to tap
        var box = BuildBox(chest.AddFrame("box", y: -95), 100);
        // Finds the chest on the field through AwardController.instance, so it can be built before
        // that one exists.
        chest.Add(new PlaySunduck { box = box, album = album });
        return (box, BuildCountdown(chest.AddFrame("countdown", y: -65)).Text);
    }

    /// <param name="unit">What one unit of the world is here.</param>
    static Animator BuildBox(Node chest, float unit = 1)
    {
        // Hangs on the chest and not on the body, so it lies still while the body rocks.
        Layer("shadow", shut, chest, 0, "shadow");
        var body = new Node("body", chest);
        var glow = Layer("glow", open, body, 0, "light");
        glow.Node.Size = 1.3f;
        var gold = Layer("gold", open, body, 0, "coins");
        Layer("box", shut, body, 0, "box");
        var lid = Layer("lid", shut, body, 1, "lid", "lock").Node;

        // it rests, then somebody inside pushes the lid up a little and down again
        void Push(float share)
        {
            // Zero for the first half of a round, then half a sine wave: share 0.5 gives 0, 0.75
            // gives 1, and 1 gives 0 again, so the loop closes without a jump.
            float push = MathF.Sin(Math.Max(0, 2 * share - 1) * MathF.PI);
            // Three full swings fall into the moving half, at most 4 to either side, growing and
            // dying away with the push.
            body.LocalAngle = 4 * push * MathF.Sin(12 * MathF.PI * share);
            // The lift is scaled by unit: 0.3 on the field, 30 on the album, where unit is 100.
            lid.LocalPosition = new(0, 0.3f * unit * push, 0);
            (glow.Alpha, gold.Alpha) = (0.3f + 0.7f * push, push > 0.01f ? 1 : 0);
        }
        // The state names must equal AwardController.rocks and sleeps, which are what Play is
        // given. In "Idle" the glow is put out after Push(0), since Push alone would leave it at
        // 0.3.
        return chest.Add(new Animator
        {
            First = "Idle",
            States = new()
            {
                ["WaitForOpenChestn"] = new() { Seconds = 2.4f, Loop = true, Show = Push },
                ["Idle"] = new() { Show = _ => { Push(0); glow.Alpha = 0; } },
            },
        });
    }

    static Sprite Layer(string name, Picture picture, Node parent, int above, params string[] groups) =>
        new Node(name, parent).Add(new Sprite(picture.Only(groups)) { Order = order + above });

    /// <summary>
    /// The label must stay a direct child of the pill: TimerControllerTwo reaches the album's pill
    /// as the parent of its label. Both pills start hidden until Activate shows them.
    /// </summary>
    static (Node Pill, Label Text) BuildCountdown(Node place)
    {
        var pill = place.AddFrame("pill", 220, 70, on: false);
        pill.AddPicture("look", PlanesPart.Art("timer"));
        var text = pill.AddFrame("left", 146, 46, 27).Add(new Label("", new() { Size = 38, Bold = true, BestFit = true, Colour = new SKColor(0xFF2F4B8F) }));
        return (pill, text);
    }

    /// <summary>Over the whole screen: the open chest in rays of light, then a pile of coins and their number.</summary>
    public static (Node Panel, Node Coins) BuildPresent()
    {
        var screen = new Node("Present");
        screen.Add(new Canvas { Order = 20 });
        var panel = screen.AddFrame("panelBonus", on: false);
        panel.NeedFrame().Fill();
        // Veil and rays are added before the chest; another child put ahead of it would move it
        // from third place.
        var veil = panel.AddFrame("veil");
        veil.NeedFrame().Fill(-400);
        veil.Add(new Image { Colour = new SKColor(0x992B2E4A) });
        panel.AddPicture("rays", PlanesPart.Art("rays")).Node.Size = 1.15f;

        var large = panel.AddFrame("open chest");      // the third child: it gives way to the coins
        large.Add(new PopsUp());
        large.AddPicture("look", open, y: -270).Node.Size = 2.8f;
        large.Add(new Animator
        {
            First = "WaitForOpenChestn",
            States = new() { ["WaitForOpenChestn"] = new() { Seconds = 0.8f, Loop = true, Show = t => large.LocalAngle = 2 * MathF.Sin(2 * MathF.PI * t) } },
        });

        // A child of the screen, not of the panel, so it can be shown or hidden apart from the
        // panel.
        var coins = screen.AddFrame("coinIcon", on: false);
        coins.Add(new PopsUp());
        coins.AddFrame("number", 300, 150, y: 210).Add(new Label("", new() { Size = 150, Title = true, Colour = new SKColor(0xFFFF6B5E) }));
        coins.AddPicture("pile", PlanesPart.Art("coin_pile"), y: -190).Node.Size = 1.9f;
        return (panel, coins);
    }
}
