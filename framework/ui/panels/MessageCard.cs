using SkiaSharp;

namespace ZUB;

/// <summary>The look of the message card and of the status line.</summary>
static class MessageCard
{
    const string ring = "framework/waiting_ring";
    static readonly SKColor navy = new(0xFF2F4B8F);

    [Template("WarningPanel")]
    static void BuildCard(Node root)
    {
        root.NeedFrame().Fill(-2000);       // a tap on the calm bars of a very wide window is beside the card, too
        var veil = root.Add(new Image { Colour = SKColors.Black.WithAlpha(128) });
        var card = root.AddFrame("panel", 540, 360);
        card.Add(new Image("framework/card") { OwnSize = true });
        card.Add(new PointerClickHandler());        // a tap on the card is none beside it

        Label Text(string name, float y, float height, float size, bool bold) =>
            card.AddFrame(name, 470, height, y: y, on: false).Add(new Label("", new() { Size = size, Bold = bold, Colour = navy, BestFit = true }));

        // the track lies below the ring that fills, the little plane flies round with it
        var wait = card.AddFrame("process_indicator", 130, 130, y: -52, on: false);
        wait.Add(new Image(new Picture(ring).Only("track")));
        var indicator = wait.Add(new Image(new Picture(ring).Only("ring")) { FillKind = FillKind.Around });
        var plane = wait.AddFrame("plane");
        plane.NeedFrame().Fill();
        plane.Add(new Image(new Picture(ring).Only("plane")));

        var toggle = card.AddFrame("toggle", 470, 56, y: -30, on: false);
        toggle.Add(new Image { Colour = SKColors.White.WithAlpha(1) });         // a tap on the words ticks the box, too
        var box = toggle.AddFrame("box", 56, 56, x: -190);
        box.Add(new Image(new Picture("framework/tick_box").Only("box")));
        var tick = box.AddFrame("tick", 56, 56);
        tick.Add(new Image(new Picture("framework/tick_box").Only("tick")));
        var label = toggle.AddFrame("label", 370, 56, x: 35).Add(new Label("", new() { Size = 24, Colour = navy, Align = TextAlign.Left, BestFit = true }));
        var picture = card.AddFrame("image", 200, 200, y: 35, on: false).Add(new Image());

        Button Button(string name, float x)
        {
            var button = card.AddButton($"controls/button_{name}", x: x, y: -130, scale: 0.72f);
            button.Node.Add(new ButtonClickSound());
            button.Node.On = false;
            return button;
        }

        var panel = new WarningPanel
        {
            panel = card.NeedFrame(), tigle_text = Text("tigle_text", 120, 46, 34, true), warning_text = Text("warning_text", 50, 110, 30, false),
            image = picture, process_indicator = indicator,
            toggle = toggle.Add(new Toggle { Mark = tick }), toggle_text = label, accept_button = Button("yes", 130), cancel_button = Button("no", -130),
            animator = Pop(root, card, veil, 128),
        };
        root.Add(panel);
    }

    /// <summary>"Show" lets a card pop up with a small overshoot while the veil darkens, "Hide" takes both away.</summary>
    static Animator Pop(Node root, Node card, Image veil, byte dark)
    {
        void Show(float size, float shade)
        {
            card.Size = size;
            veil.Colour = veil.Colour.WithAlpha((byte)(dark * Math.Clamp(shade, 0, 1)));
        }
        return root.Add(new Animator
        {
            Real = true,
            States = new()
            {
                ["Show"] = new() { Seconds = 0.25f, Show = t => Show(0.6f + 0.4f * Eases.OutBack(t), t) },
                ["Hide"] = new() { Seconds = 0.25f, Show = t => Show(1 - Eases.InBack(t), 1 - t) },
            },
        }.On("Show", "Show").On("Hide", "Hide"));
    }

    [Template("ServiceMessage")]
    static void BuildLine(Node root)
    {
        var frame = root.NeedFrame();
        (frame.Size, frame.Anchor, frame.Pivot) = (new(600, 40), TextAnchor.LowerCenter.Share(), TextAnchor.LowerCenter.Share());
        var text = root.Add(new Label("", new() { Size = 22, Colour = SKColors.White, Outline = new SKColor(0xFF2B2E4A), OutlineWidth = 3, BestFit = true }));
        root.Add(new ServiceMessage { message = text });
    }
}
