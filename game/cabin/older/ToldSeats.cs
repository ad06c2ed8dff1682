using AirportNew.AirportEnums;
using AirportNew.GamesInsidePlane.SecurityMeasures;

namespace Airport.Cabin;

static class ToldSeats
{
    /// <summary>Everybody sits as an earlier scene has told it; if none did, in the usual order and in the colours of the flight.</summary>
    public static PersonBase[] SeatAsTold(this CabinSet cabin, ParamsBetween_PassSeat_And_SecMeas? told)
    {
        ColorsEnum[] colors = told?.GetColors() is { Count: > 0 } list ? [.. list] : [.. CroossSceneData.For(6).OrderBy(d => d.id).Select(d => d.color)];
        for (int i = 0; i < cabin.Seats.Length; i++) cabin.Seats[i].Paint(colors[i % colors.Length].Seen());
        return cabin.SeatOlderTravellers(told?.GetNames());
    }
}
