using System.Globalization;

namespace Airport.VehicleService;

/// <summary>Closes and opens the curtain for somebody, who hears by name that the moment has come.</summary>
public sealed class FadeScreen : Component
{
    public required Renderer blackScreen;
    /// <summary>Seconds of the fade.</summary>
    public float time = 0.5f;

    public readonly Signal<string> ScreenIsBlack = new(), FadeComplite = new();

    protected override void OnStart() => blackScreen.Enabled = false;

    public void Fade_Screen(string supplicant) => SceneLoader.SimulateTransition(() =>
    {
        ScreenIsBlack.Raise(supplicant);
        FadeComplite.Raise(supplicant);
    }, show_ads: false, time);

    public void Fade_Screen_2(string supplicant) => Fade_Screen(supplicant);
}

/// <summary>A picture that fades in and out as long as it is switched on.</summary>
public sealed class Blinking : Component
{
    /// <summary>Seconds of one fade.</summary>
    public float speedBlinking;

    Tween? tween;
    Renderer currentRenderer = null!;

    protected override void OnStart()
    {
        if (speedBlinking <= 0) speedBlinking = 0.5f;
        currentRenderer = Node.Need<Renderer>();
        currentRenderer.Alpha = 0;
    }

    public void TurnOn()
    {
        tween?.Kill();
        tween = currentRenderer.FadeTo(1, speedBlinking).Loop(-1, LoopKind.BackAndForth);
    }

    public void TurnOff()
    {
        tween?.Kill();
        if (currentRenderer.Alpha > 0) tween = currentRenderer.FadeTo(0, speedBlinking);
    }
}

public static class MyUtils
{
    /// <summary>-1: the text is no whole number.</summary>
    public static int ParseString(string s) => int.TryParse(s, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number) ? number : -1;
}
