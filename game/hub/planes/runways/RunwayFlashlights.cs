/*
 * Flashes the bright lamps of one track in a running chase, or pulses them all together. Enabling
 * makes the lamps transparent and starts one of the two; PlaneRunway later calls SwitcherLight as
 * planes come and go. Turning off hides the lamp nodes, while disabling ends their fades as well.
 */
using SkiaSharp;

namespace Airport;

/// <summary>
/// Only Pulsing is told apart; the other two values both start the chase.
/// </summary>
public enum TypeFlashing { None, Pulsing, Flashing }

/// <summary>Two lamps, one on each edge of a track.</summary>
public sealed record FlashLight(Sprite LeftLight, Sprite RightLight)
{
    public Sprite[] Both { get; } = [LeftLight, RightLight];
}

/// <summary>The lamps along a track: one pair after another flashes, again and again.</summary>
public sealed class RunwayFlashlights : Component
{
    public required IReadOnlyList<FlashLight> flashLights;
    public TypeFlashing typeFlashing = TypeFlashing.Flashing;
    public SKColor leftLightColor_onDown = SKColors.White, rightLightColor_onDown = SKColors.White;
    Routine? chase;

    /// <summary>The lamps are lit.</summary>
    public new bool IsActive { get; private set; }

    protected override void OnEnable()
    {
        foreach (var (left, right) in flashLights) (left.Colour, right.Colour) = (leftLightColor_onDown.WithAlpha(0), rightLightColor_onDown.WithAlpha(0));
        if (typeFlashing == TypeFlashing.Pulsing) StartPulsing();
        else SwitcherLight(true);
    }

    protected override void OnDisable() => StopLights();

    public void SwitcherLight(bool on)
    {
        IsActive = on;
        if (on) TurnOnLight(); else TurnOffLight();
    }

    public void TurnOnLight()
    {
        Show(true);
        // Without this a second call would leave two chases running over the same lamps.
        chase?.Stop();
        chase = Run(Chase());
    }

    public void TurnOffLight()
    {
        chase?.Stop();
        Show(false);
    }

    public void StartPulsing()
    {
        StopLights();
        foreach (var lamp in Lamps) lamp.FadeTo(1, 3).Loop(-1, LoopKind.BackAndForth);
    }

    IEnumerator Chase()
    {
        // Only the first pass starts at a random pair. With 8 pairs a full pass takes 8 × 0.3 +
        // 0.5 = 2.9 seconds, longer than the 2.3 a lamp needs to flash and fade; fewer than six
        // pairs would make flashes overlap.
        for (int first = Chance.Below(flashLights.Count); ; first = 0)
        {
            for (int i = first; i < flashLights.Count; i++)
            {
                foreach (var lamp in flashLights[i].Both) new Sequence(lamp.Node).Append(lamp.FadeTo(1, 0.3f)).Append(lamp.FadeTo(0, 2));
                yield return 0.3f;
            }
            yield return 0.5f;
        }
    }

    IEnumerable<Sprite> Lamps => flashLights.SelectMany(f => f.Both);

    void Show(bool on)
    {
        foreach (var lamp in Lamps) lamp.Node.On = on;
    }

    void StopLights()
    {
        chase?.Stop();
        foreach (var lamp in Lamps)
        {
            // Killed before the alpha is reset, as a live fade would raise it again.
            Tween.Kill(lamp.Node);
            lamp.Alpha = 0;
        }
    }
}
