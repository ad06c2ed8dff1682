/*
 * Supplies the curves that shape a tween, most of them built from a slow start: Turned makes the
 * matching slow end, and Both joins the two. The fields are filled from top to bottom, and these
 * helpers take the curve as it is at that moment, so a field must stand below the ones it uses.
 */
namespace Engine;

/// <summary>How a tween goes from 0 to 1.</summary>
public delegate float Ease(float t);

public static class Eases
{
    public static readonly Ease Linear = t => t;
    public static readonly Ease InSine = t => 1 - MathF.Cos(t * MathF.PI / 2);
    public static readonly Ease OutSine = t => MathF.Sin(t * MathF.PI / 2);
    public static readonly Ease InOutSine = t => (1 - MathF.Cos(t * MathF.PI)) / 2;
    public static readonly Ease InQuad = In(2), OutQuad = Out(2), InOutQuad = InOut(2);
    public static readonly Ease InCubic = In(3), OutCubic = Out(3), InOutCubic = InOut(3);
    public static readonly Ease InQuart = In(4), OutQuart = Out(4), InOutQuart = InOut(4);
    public static readonly Ease InQuint = In(5), OutQuint = Out(5), InOutQuint = InOut(5);
    /// <summary>
    /// The power alone would start at 2^-10, about 0.001, so 0 is set by hand.
    /// </summary>
    public static readonly Ease InExpo = t => t <= 0 ? 0 : MathF.Pow(2, 10 * t - 10);
    public static readonly Ease OutExpo = Turned(InExpo), InOutExpo = Both(InExpo);
    /// <summary>
    /// Keeps the root from giving NaN when t lies a little outside 0 to 1.
    /// </summary>
    public static readonly Ease InCirc = t => 1 - MathF.Sqrt(Math.Max(0, 1 - t * t));
    public static readonly Ease OutCirc = Turned(InCirc), InOutCirc = Both(InCirc);
    /// <summary>
    /// 1.70158 dips about 0.1 below the start. Both halves the height, so InOutBack takes 2.5949,
    /// which dips about 0.2, to arrive at 0.1 again.
    /// </summary>
    public static readonly Ease InBack = InBackBy(1.70158f), OutBack = Turned(InBack), InOutBack = Both(InBackBy(2.5949f));
    public static readonly Ease InElastic = InElasticBy(.3f), OutElastic = Turned(InElastic), InOutElastic = Both(InElasticBy(.45f));
    public static readonly Ease OutBounce = Bounce;
    public static readonly Ease InBounce = Turned(Bounce), InOutBounce = Both(InBounce);

    /// <summary>Goes this much past the goal and comes back; 1.7 is a friendly amount.</summary>
    public static Ease OutBackBy(float overshoot) => Turned(InBackBy(overshoot));
    public static Ease InBackBy(float s) => t => t * t * ((s + 1) * t - s);

    /// <param name="swing">How long one swing lasts, as a share of the whole.</param>
    static Ease InElasticBy(float swing) => t =>
        t is <= 0 or >= 1 ? Math.Clamp(t, 0, 1) : -MathF.Pow(2, 10 * t - 10) * MathF.Sin((t - 1 - swing / 4) * 2 * MathF.PI / swing);

    static Ease In(int power) => t => MathF.Pow(t, power);
    static Ease Out(int power) => Turned(In(power));
    static Ease InOut(int power) => Both(In(power));
    /// <summary>
    /// Runs the curve backwards and upside down: Out(2) at 0.25 is 1 - 0.75² = 0.4375.
    /// </summary>
    static Ease Turned(Ease f) => t => 1 - f(1 - t);
    /// <summary>
    /// InOut(2) gives 0.125 at 0.25 and 0.875 at 0.75. The halves meet at 0.5 because f(1) is 1.
    /// </summary>
    static Ease Both(Ease f) => t => t < .5f ? f(2 * t) / 2 : 1 - f(2 - 2 * t) / 2;

    static float Bounce(float t)
    {
        // n is d squared, so the first arc reaches 1 just at t = 1 / d. Each later arc is moved to
        // its middle and lifted to touch 1 at both ends: in the second, 0.5² + 0.75 = 1.
        const float n = 7.5625f, d = 2.75f;
        if (t < 1 / d) return n * t * t;
        if (t < 2 / d) { t -= 1.5f / d; return n * t * t + .75f; }
        if (t < 2.5f / d) { t -= 2.25f / d; return n * t * t + .9375f; }
        t -= 2.625f / d;
        return n * t * t + .984375f;
    }
}
