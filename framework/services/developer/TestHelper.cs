using System.Numerics;
using System.Text;
using Engine;
using SkiaSharp;
using ZUB.SceneManagement;

namespace ZUB;

/// <summary>
/// Stays over every scene while somebody tests: a small button with the frame rate that can be dragged out of the way.
/// It opens scene, time and a slider for the speed of the game, and lists errors.
/// </summary>
public sealed class TestHelper : Component, IPress, IDrag, IClick
{
    static readonly PerRun<TestHelper?> instance = new();
    static readonly SKColor glass = new(0xD9002B2B), red = new(0xFFE8443A);
    static readonly TextStyle words = new() { Size = 18, Colour = SKColors.White, BestFit = true };

    public static TestHelper? Instance => instance.Value.Alive() ? instance.Value : null;

    readonly StringBuilder errors = new();
    readonly Lock gate = new();
    int errorsCount;
    Label rate = null!, info = null!, count = null!, log = null!;
    Node open = null!;
    Vector2 grabbed;
    bool wasDragged;
    double nextUpdate, sceneSince;
    string scene = "";

    public int ErrorsCount { get { lock (gate) return errorsCount; } }

    public static void Show(bool on)
    {
        if (!on) Instance?.Node.Destroy();
        else if (Instance == null) instance.Value = ServiceContainer.canvas.AddFrame("TestHelper", 74, 36, 46, 0, anchor: new(0, 0.5f)).Add(new TestHelper());
    }

    protected override void OnWake()
    {
        Node.Add(new Image { Colour = glass, Round = 8 });
        rate = Node.AddText("", words, 4);
        open = Panel("open", 250, 130, 175, 50);
        info = open.AddFrame("info", 240, 70, 0, 26).Add(new Label("", words));
        var speed = open.AddFrame("speed", 220, 30, 0, -38);
        speed.Add(new Image { Colour = SKColors.White.WithAlpha(60), Round = 8 });
        var knob = speed.AddFrame("knob", 20, 26);
        knob.Add(new Image { Round = 6, TakesTouch = false });
        var slider = speed.Add(new Slider { Knob = knob, Most = 6, WholeNumbers = true });
        slider.Set(Time.Scale * 2);
        slider.Changed.Add(this, value => Time.Scale = value / 2);

        var list = Panel("errors", 150, 34, 38, -44);
        list.Need<Image>().Colour = red;
        count = list.AddText("", words, 4);
        var text = Panel("log", 640, 420, 370, 0);
        log = text.AddText("", words with { Size = 13, VerticalAlign = VerticalAlign.Top, Align = TextAlign.Left }, 8);
        text.Add(new Button(() => text.On = false));
        list.Add(new Button(() => text.On = true));
        list.On = text.On = false;
    }

    Node Panel(string name, float width, float height, float x, float y)
    {
        var panel = Node.AddFrame(name, width, height, x, y);
        panel.Add(new Image { Colour = glass, Round = 8 });
        return panel;
    }

    protected override void OnEnable() => Log.Written += Hear;
    protected override void OnDisable() => Log.Written -= Hear;

    /// <summary>Any thread may write an error: its message, and where it came from in three lines at most.</summary>
    void Hear(LogLevel level, string text)
    {
        if (level != LogLevel.Error) return;
        string[] lines = text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        lock (gate)
        {
            errorsCount++;
            errors.Append("-- ").AppendLine(lines.FirstOrDefault());
            foreach (string at in lines.Skip(1).Take(3)) errors.Append(" > ").AppendLine(at);
            errors.AppendLine();
        }
    }

    protected override void OnUpdate()
    {
        if (scene != SceneLoaderBase.GetCurrentSceneName()) (scene, sceneSince) = (SceneLoaderBase.GetCurrentSceneName(), Time.RealNow);
        if (Time.RealNow < nextUpdate) return;
        nextUpdate = Time.RealNow + 1;
        int frames = (int)MathF.Round(1 / Math.Max(Time.RealDelta, 0.001f));
        rate.Text = open.On ? "Hide" : frames.ToString();
        info.Text = $"{scene}: {(int)(Time.RealNow - sceneSince)} s\n{TimeSpan.FromSeconds(Time.RealNow):mm\\:ss}, {frames} FPS\nScale x{Time.Scale}";
        lock (gate)
        {
            count.Node.Parent!.On = errorsCount > 0;
            count.Text = $"ERRORS: {errorsCount}";
            log.Text = errors.ToString();
        }
    }

    public void OnPress(Touch touch) => (grabbed, wasDragged) = (Control.PointOn(Node.Parent!, touch.Screen), false);

    public void OnDrag(Touch touch)
    {
        var now = Control.PointOn(Node.Parent!, touch.Screen);
        wasDragged |= now != grabbed;
        Node.NeedFrame().Position += now - grabbed;
        grabbed = now;
    }

    public void OnClick(Touch touch)
    {
        if (wasDragged) return;
        open.On = !open.On;
        nextUpdate = 0;
    }
}
