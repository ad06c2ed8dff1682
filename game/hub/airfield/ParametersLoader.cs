using Airport.Cabin;
using AirportNew.AirportEnums;
using AirportNew.Character;

namespace Assets.Game._Airport_New.Scripts._Munto;

/// <summary>Prepares what a game needs before the hub opens it: its second-visit flags are cleared, tickets are dealt out.</summary>
public sealed class ParametersLoader : Component
{
    /// <summary>Who sits in the plane at lunch, six at most.</summary>
    public required IReadOnlyList<PassengerInPlane?> Passengers;

    protected override void OnStart() => SecondVisit.ForgetAll();

    public void SetParameters(Scenes scene)
    {
        if (scene == Scenes.FeedPassengers) ColorAndRowsSetOperations();
    }

    /// <summary>Everybody gets a ticket of another colour.</summary>
    public void ColorAndRowsSetOperations() => SetColors(SeatColorHelper.Deal());

    public void SetColors(ColorsEnum[] colors)
    {
        for (int i = 0; i < Math.Min(colors.Length, Passengers.Count); i++) Passengers[i]?.SetColorOfTicket(colors[i]);
    }
}
