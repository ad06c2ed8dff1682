using Airport.Cabin;
using AirportNew.AirportEnums;
using AirportNew.Character;

namespace Assets.Game._Airport_New.Scripts._Munto;

/// <summary>Prepares what a game needs before the hub opens it: its second-visit flags are cleared, tickets are dealt out.</summary>
public sealed class ParametersLoader : Component
{
    static readonly string[] secondVisits =
    [
        Fleximo4Parameters.SM_SCENE_ENTERED_SECOND_TIME, Fleximo4Parameters.PREFLIGHT_SCENE_ENTERED_SECOND_TIME,
        Fleximo4Parameters.IS_SECURITY_SECOND_SCENE, Fleximo4Parameters.IS_PREFLIGHT_INSPECTION_SECOND_SCENE,
    ];

    /// <summary>Who sits in the plane at lunch, six at most.</summary>
    public required IReadOnlyList<PassengerInPlane?> Passengers;

    // whoever is on the field has left those games, perhaps by closing the window in the middle
    protected override void OnStart() { foreach (string key in secondVisits) World.Current.Saved.Set(key, 0); }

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
