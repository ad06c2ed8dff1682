using AirportNew.CommonAbstractClasses;
using Korvo.DutyFree;

namespace AirportNew.DutyFreeCharacterBoughtItem;

/// <summary>Ends the visit: back to the map, where the coins wait.</summary>
public sealed class DutyFreeCharacterBoughtItemLoadNextLevelController : ABaseLoadNextLevelController
{
    /// <summary>This visit counts as a flight also when the game has chosen it by chance.</summary>
    static readonly GameCard card = DutyFreeEntryScene.Card with { CountsAvtoPlane = false };

    protected override void OnStart() => GameProgress.Begin(card);

    protected override float LoadingNextLevelLogic()
    {
        if (GoToMenuController.IsLeaving || SceneLoader.IsLoadingLevel()) return 0;       // a flight that never was
        var saved = World.Current.Saved;
        if (saved.GetInt("AvtoPlane") <= 1) saved.Set("AvtoPlane", saved.GetInt("AvtoPlane") + 1);
        GameProgress.Finish(card);
        return 0;
    }
}
