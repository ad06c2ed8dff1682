using Airport.SafetyBriefing;

namespace Airport.Belts;

/// <summary>Red buttons only: up to two passengers have remembered their belts, and have none.</summary>
public sealed class GamePassengerBeltsController() : BeltsGame(SafetyBriefingScene.Card)
{
    const int mostFastened = 2;

    protected override void OnStart()
    {
        base.OnStart();
        int fastened = 0;
        foreach (var person in passengerBeltsPeople)
            if (Chance.OneIn(2) && fastened < mostFastened && person.FastenBelt()) fastened++;
    }
}
