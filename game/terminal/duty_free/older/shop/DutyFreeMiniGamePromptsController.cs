using AirportNew.CommonAbstractClasses;
using AirportNew.CommonInterfaces;

namespace AirportNew.DutyFreeMiniGame;

/// <summary>Helps the youngest to find the thing.</summary>
public sealed class DutyFreeMiniGamePromptsController : ABasePromptsController, IDutyFreeMiniGamePromptsController
{
    readonly IPromptsHandler _promptsHadler = new PromptsHandlerDutyFreeMiniGameInShop();

    public void SetItemToPrompt(AInteractingElement element) => _promptsHadler.SetCloudToHandle(element);
    public void StartShowPromptsInLevel() { if (_isTwoPlusChosen) _promptsHadler.StartShowPrompts(); }
    public void StopShowPromptsInLevel() { if (_isTwoPlusChosen) _promptsHadler.StopShowPrompts(); }
}

/// <summary>"It is me!" The thing grows and shrinks until it is bought.</summary>
public sealed class PromptsHandlerDutyFreeMiniGameInShop : ABasePromptsHandler
{
    const float seconds = 0.5f;

    public PromptsHandlerDutyFreeMiniGameInShop() => endScaleValue = new(0.8f);

    public override void StartShowPrompts() => _tweener = _item?.Node.ScaleTo(endScaleValue, seconds).Loop(-1, LoopKind.BackAndForth);

    public override void StopShowPrompts()
    {
        if (_item == null) return;
        Tween.Kill(_item.Node);         // the tap, too: both change its size
        _item.Node.ScaleTo(_originalScale, seconds).With(Eases.Linear);
    }
}
