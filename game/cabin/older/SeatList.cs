using Engine;

namespace Airport.Cabin;

/// <summary>Each seat gets the colour that was handed on. Who does not fly along stays away.</summary>
sealed class SeatList : Component
{
    public required CabinSeat[] seats;
    public required PersonBase[] passengers;

    protected override void OnWake()
    {
        var list = CroossSceneData.For(seats.Length);
        for (int i = 0; i < seats.Length; i++) passengers[i].Node.On = list.Any(d => d.id == i);
        foreach (var data in list)
            if (data.id < seats.Length) seats[data.id].Paint(data.color.Seen());
    }
}
