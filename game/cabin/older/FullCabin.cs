using AirportNew.GamesInsidePlane.SecurityMeasures;
using SkiaSharp;

namespace Airport.Cabin;

/// <summary>The winter cabin of the older briefing and belts: eight travellers in four pairs of seats, and the stewardess at the right.</summary>
sealed class FullCabin
{
    public const float WholeView = 4.5f;
    /// <summary>A little smaller than elsewhere, or the fourth pair would not fit.</summary>
    const float size = 0.87f;

    public CabinSet Cabin { get; }
    /// <summary>In the order of the seats.</summary>
    public PersonBase[] Travellers { get; }
    public PersonBase Stewardess { get; }

    /// <param name="far">The layers of the seats, as in <see cref="CabinSet"/>.</param>
    /// <param name="told">Who sits where, if an earlier scene has told it.</param>
    public FullCabin(Camera view, string far, string close, ParamsBetween_PassSeat_And_SecMeas? told = null)
    {
        // narrow windows see all eight, and more of the ceiling
        view.Node.Need<SmartAspectRatio>().aspects = [new(16, 9, 0), new(4, 3, 2)];
        view.Background = SKColors.White;
        Cabin = new(new(-4.05f, -0.75f), Winter.Windows, pairs: 4, far: far, close: close, kavuk: CabinSet.OlderKavuk);
        Cabin.Root.Size = size;
        Winter.Decorate(Cabin);
        Travellers = Cabin.SeatAsTold(told);
        Stewardess = Cabin.AddStewardess(12.2f, facesLeft: true);
    }
}
