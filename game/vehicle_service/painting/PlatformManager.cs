using ZUB.Audio;

namespace Airport.VehicleService.Painting;

/// <summary>The lift. It moves as long as a button is held, and stops by itself at both ends.</summary>
public sealed class PlatformManager : Component
{
    /// <summary>As high as the bellows are drawn.</summary>
    const float bellowsHeight = 1.8f;

    public required ControlPanel controlPanel;
    public required Node platform, bellows, car, lowestPoint, highestPoint;
    /// <summary>Units a second.</summary>
    public float speed = 0.8f;

    PlayingSound _platformSound = PlayingSound.Empty;
    /// <summary>1: up, -1: down, 0: it rests.</summary>
    int way;

    public readonly Signal PlatformHighestPosition = new(), PlatformLowestPosition = new();

    protected override void OnWake()
    {
        controlPanel.ButtonPress.Add(this, ButtonPress);
        controlPanel.ButtonUp.Add(this, ButtonUp);
    }

    public void TurnOnPlatform() => controlPanel.ActivateControlPanel();
    public void TurnOffPlatform() => controlPanel.TurnOffAndHideControlPanel();

    protected override void OnStart() => StretchBellows();

    /// <summary>From the ground up to the platform.</summary>
    void StretchBellows() => bellows.Scale = new(1, (platform.Place.Y - bellows.Place.Y) / bellowsHeight);

    void ButtonPress(string button)
    {
        ButtonUp();
        way = button == "up" ? 1 : -1;
        _platformSound = AudioController.Play("Platform").Loop(true).Start();
    }

    void ButtonUp()
    {
        way = 0;
        _platformSound.Stop();
    }

    protected override void OnUpdate()
    {
        if (way == 0) return;
        float end = (way > 0 ? highestPoint : lowestPoint).Place.Y, missing = MathF.Abs(end - platform.Place.Y), step = Math.Min(missing, speed * Time.Delta);
        platform.Place += new System.Numerics.Vector2(0, way * step);
        car.Place += new System.Numerics.Vector2(0, way * step);
        StretchBellows();
        if (step < missing) return;
        var arrived = way > 0 ? PlatformHighestPosition : PlatformLowestPosition;
        ButtonUp();
        AudioController.PlaySound("PlatformStop");
        arrived.Raise();
    }
}
