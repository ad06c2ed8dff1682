using AirportNew.CommonAbstractClasses;

namespace Airport.Seating;

/// <summary>Tells the map who plays, and goes back to it.</summary>
public sealed class PassengersSeatingMiniGameLoadNextLevelController : ABaseLoadNextLevelController
{
    static readonly GameCard card = SeatingScene.Card with { Finger = FingerRule.OneByOne, SetsHint = false };

    protected override void OnStart() => GameProgress.Begin(card);

    protected override float LoadingNextLevelLogic()
    {
        GameProgress.Finish(card);
        return 0;
    }
}
