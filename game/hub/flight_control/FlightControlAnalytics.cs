/*
 * Logs the scene name with the map's index when GameManager raises OnLevelLoaded; subscribing in
 * OnWake comes before that raise in OnStart.
 */
using FlightControl;

namespace Wumpo.Aerodrama.FlightControl;

/// <summary>Counts which maps are played.</summary>
public sealed class FlightControlAnalytics : Component
{
    public required GameManager game;

    protected override void OnWake() => game.OnLevelLoaded.Add(this, map => AnalyticsManager.Log("LogScreen", $"{SceneLoader.GetCurrentScene()}_{map}"));
}
