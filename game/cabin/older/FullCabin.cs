using AirportNew.AirportEnums;
using Engine;
using SkiaSharp;
using ZUB;

namespace Airport.Cabin;

/// <summary>The winter cabin of the older briefing and belts: eight travellers in four pairs of seats, and the stewardess at the right.</summary>
sealed class FullCabin
{
    /// <summary>A little smaller than elsewhere, or the fourth pair would not fit.</summary>
    const float size = 0.87f;
    const float stewardess = 12.2f;

    public CabinSet Cabin { get; }
    /// <summary>In the order of the seats.</summary>
    public Animator[] Travellers { get; }
    public Animator Stewardess { get; }

    /// <param name="far">The layers of the seats, as in <see cref="CabinSet"/>.</param>
    public FullCabin(Camera view, string far, string close)
    {
        // narrow windows see all eight, and more of the ceiling
        view.Node.Need<SmartAspectRatio>().aspects = [new(16, 9, 0), new(4, 3, 2)];
        view.Background = SKColors.White;
        Cabin = new(new(-4.05f, -0.75f), Winter.Windows, pairs: 4, far: far, close: close, kavuk: CabinSet.OlderKavuk);
        Cabin.Root.Size = size;
        Winter.Decorate(Cabin);
        Travellers = [.. Cabin.Seats.Select(Seat)];
        Stewardess = new Node("stewardess", Cabin.Root) { LocalPosition = new(stewardess, CabinSet.Aisle + 0.15f, 0), Turn = 180 }.ActStewardess();
    }

    static Animator Seat(CabinSeat seat, int i)
    {
        seat.Paint(((ColorsEnum)(i % 6)).Seen());
        string costume = CabinSet.OlderTravellers[i];
        return new Node(costume, seat.SitPoint)
            .Act(costume, CabinSeat.Passenger, seat.Layer, CabinSet.PeopleSize, ("idle_sit", "idel_sit"), ("look_up", "look_up_idel"))
            .Once("needFastenBelts", "fasten_belt", 1.5f, next: "idle_sit");
    }
}
