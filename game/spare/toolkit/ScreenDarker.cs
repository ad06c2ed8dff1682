using Brask.Extenders;
using SkiaSharp;

namespace Brask;

/// <summary>Lets the whole screen go dark, or come back. As long as it works no touch goes through.</summary>
public sealed class ScreenDarker
{
    const int Order = 10000;

    static readonly PerRun<ScreenDarker?> _instance = new();

    readonly Node _source = new(nameof(ScreenDarker), on: false);
    readonly Image _darkImage;

    /// <summary>Made anew when the scene that had it is gone.</summary>
    public static ScreenDarker Instance => _instance.Value is { } darker && darker._source.Alive() ? darker : _instance.Value = new();

    ScreenDarker()
    {
        _source.Add(new Canvas { Order = Order });
        var dark = _source.AddFrame("dark");
        dark.NeedFrame().Fill();
        _darkImage = dark.Add(new Image { Colour = SKColors.Black.WithAlpha(0) });
    }

    public static void FadeScreen(float seconds) => RoutineHandler.StartOnScene(FadeScreenCor(seconds));
    public static void RiseScreen(float seconds) => RoutineHandler.StartOnScene(RiseScreenCor(seconds));
    public static IEnumerator FadeScreenCor(float seconds) => Instance.Turn(1, seconds);
    public static IEnumerator RiseScreenCor(float seconds) => Instance.Turn(0, seconds);

    IEnumerator Turn(float darkness, float seconds)
    {
        _source.On = true;
        yield return _darkImage.TransparencyOverSeconds(darkness, seconds);
        if (_source.Alive()) _source.On = false;
    }
}
