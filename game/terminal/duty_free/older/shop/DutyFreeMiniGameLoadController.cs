using AirportNew.CommonAbstractClasses;

namespace AirportNew.DutyFreeMiniGame;

/// <summary>Out of the shop: to a till, for a card or for cash by chance, and after the last one to the plane.</summary>
public sealed class DutyFreeMiniGameLoadController : ABaseLoadNextLevelController
{
    const int all = 4;

    int _counOfEntersOnScene;

    public void SetCounOfEntersOnScene(int count) => _counOfEntersOnScene = count;

    protected override float LoadingNextLevelLogic()
    {
        bool cash = Chance.Below(2) == 1;
        GameProgress.GoOn((_counOfEntersOnScene >= all, _isTwoPlusChosen, cash) switch
        {
            (true, _, _) => Scenes.DutyFreeCharacterBoughtItem,
            (_, true, true) => Scenes.DutyFreePayMoneyMiniGameTwoPlus,
            (_, true, false) => Scenes.DutyFreePayCardMiniGameTwoPlus,
            (_, false, true) => Scenes.DutyFreePayMoneyMiniGameFivePlus,
            (_, false, false) => Scenes.DutyFreePayCardMiniGameFivePlus,
        });
        return 0;
    }
}
