using SkiaSharp;

namespace Airport.FamilyXray;

/// <summary>An x-ray machine: it flickers while it looks into a bag, then a lamp and the frame of its screen tell what it thinks.</summary>
public abstract class XRayMachine : Component
{
    static readonly SKColor alarm = new(0xFFFF5B52);

    /// <summary>How bright it flickers, for a chance from 0 to 1.</summary>
    public Func<float, float> Curve = chance => 0.25f + 0.75f * chance;
    public required Sprite XRayScreen1, Shadow1;
    public required Picture WrongFrame, CorrectFrame;
    public required Node _greenLamp, _redLamp;
    Picture quiet = null!;

    protected override void OnWake() => quiet = XRayScreen1.Picture!;

    protected IEnumerator LookThrough(bool isClean)
    {
        if (isClean) XRayScreen1.Picture = CorrectFrame;
        ShowLamp(isClean);
        yield return Flicker(Curve, Shadow1);
        Shadow1.Alpha = 0;
        if (!isClean) XRayScreen1.Picture = WrongFrame;
    }

    /// <summary>What every x-ray does for a second while it looks.</summary>
    public static IEnumerator Flicker(Func<float, float> curve, params Sprite[] lights)
    {
        for (float time = 0; time < 1; time += Time.Delta)
        {
            float alpha = curve(Chance.Value);
            foreach (var light in lights) light.Alpha = alpha;
            do yield return null; while (Time.Delta == 0);      // paused
        }
    }

    /// <summary>Alarm: the screen blinks for two seconds, and stays red.</summary>
    protected IEnumerator Blink()
    {
        yield return 0.3f;
        for (int i = 0; i < 9; i++)
        {
            XRayScreen1.Colour = i % 2 == 0 ? alarm : SKColors.White;
            yield return 0.2f;
        }
    }

    /// <summary>The screen as it was before the bag.</summary>
    protected void Rest() => (XRayScreen1.Picture, XRayScreen1.Colour) = (quiet, SKColors.White);

    /// <summary>Nothing is forbidden any more.</summary>
    public void CalmDown() => ShowLamp(isGreen: true);

    void ShowLamp(bool isGreen)
    {
        (_greenLamp.On, _redLamp.On) = (isGreen, !isGreen);
        (isGreen ? _greenLamp : _redLamp).Need<Animator>().Trigger("lampOn");
    }
}
