using System.Diagnostics;
using System.Text;
using ZUB.ADS.Core;
using ZUB.SceneManagement;
using ZUB.Utility;

namespace ZUB;

/// <summary>
/// Stays over every scene while somebody tests: a small button with the frame rate that can be dragged out of the way.
/// It opens scene, time and a slider for the speed of the game, and collects errors to read and to copy.
/// </summary>
public sealed partial class TestHelper : Component, IPress, IDrag, IClick
{
    const int linesOfTrace = 3;

    static readonly PerRun<TestHelper?> instance = new();

    public static TestHelper? Instance => instance.Value.Alive() ? instance.Value : null;

    readonly StringBuilder errorsList = new();
    readonly Lock gate = new();
    int errorsCount, interShownCount;
    Vector2 grabbed;
    bool wasDragged, firstChange = true;
    double nextUpdateTime, sceneSince;
    string scene = "";
    float shownSpeed;
    long counted = Stopwatch.GetTimestamp();
    int seen = Seen, frameRate = 60;

    public int ErrorsCount { get { lock (gate) return errorsCount; } }

    public static void Show(bool on)
    {
        if (!on) Instance?.Node.Destroy();
        else if (Instance == null) instance.Value = ServiceContainer.canvas.AddFrame("TestHelper", 68, 34, 46, 0, anchor: new(0, 0.5f)).Add(new TestHelper());
    }

    protected override void OnEnable()
    {
        Log.Written += Hear;
        AdsInterop.OnFullscreenAdVisibilityChanged += CountAds;
    }

    protected override void OnDisable()
    {
        Log.Written -= Hear;
        AdsInterop.OnFullscreenAdVisibilityChanged -= CountAds;
    }

    protected override void OnDestroy() => log.Destroy();

    void CountAds(bool visible) { if (visible) interShownCount++; }

    /// <summary>Any thread may write an error: its message, and where it came from in three lines at most.</summary>
    void Hear(LogLevel level, string text)
    {
        if (level != LogLevel.Error) return;
        string[] lines = text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        lock (gate)
        {
            errorsCount++;
            errorsList.Append("-- ").Append(lines.FirstOrDefault()).Append('\n');
            foreach (string at in lines.Skip(1).Take(linesOfTrace)) errorsList.Append(" > ").Append(at).Append('\n');
            errorsList.Append('\n');
        }
    }

    protected override void OnUpdate()
    {
        if (scene != SceneLoaderBase.GetCurrentSceneName()) (scene, sceneSince) = (SceneLoaderBase.GetCurrentSceneName(), Time.RealNow);
        if (Time.Scale != shownSpeed) ShowSpeed();      // a pause or another scene has changed it
        if (Time.RealNow < nextUpdateTime) return;
        nextUpdateTime = Time.RealNow + 1;
        CountFrames();
        string rate = $"FPS: {frameRate}";
        if (frameRate < 50) rate = $"<color={(frameRate < 15 ? "red" : "orange")}>{rate}</color>";
        toggle.Text = open.On ? "Hide" : frameRate.ToString();
        info.Text = $"Scene: <b>{scene}</b> : {(int)(Time.RealNow - sceneSince)} sec\nInter count {interShownCount}\nTime: {TimeSpan.FromSeconds(Time.RealNow):mm\\:ss} {rate}";
        int count = ErrorsCount;
        errors.Node.Parent!.On = copy.On = count > 0;
        errors.Text = $"ERRORS: {count}";
    }

    static int Seen => Time.Frame - World.Current.Missed;

    /// <summary>By the clock on the wall: the game's own ticks evenly, however slow the machine is.</summary>
    void CountFrames()
    {
        double seconds = Stopwatch.GetElapsedTime(counted).TotalSeconds;
        if (seconds < 0.4) return;
        frameRate = (int)Math.Round(Math.Min(60, (Seen - seen) / seconds));
        (counted, seen) = (Stopwatch.GetTimestamp(), Seen);
    }

    /// <summary>0 to 6: twice the speed of the game. From the first change on sounds follow it.</summary>
    void ChangeSpeed(float value)
    {
        Time.Scale = value / 2;
        ShowSpeed();
        if (firstChange) AudioCoreBridge.ChangeHandleTimeScaleForAudio(true);
        firstChange = false;
    }

    string Errors { get { lock (gate) return errorsList.ToString(); } }

    // ---- the button, which a finger can drag away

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
        nextUpdateTime = 0;
    }
}
