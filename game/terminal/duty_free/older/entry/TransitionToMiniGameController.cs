using AirportNew.CommonAbstractClasses;
using AirportNew.CommonInterfaces;
using AirportNew.TransitionToMiniGameHandler;

namespace AirportNew.DutyFreeGoToShop;

/// <summary>From the film into the shop.</summary>
public sealed class TransitionToMiniGameController : ABaseController, ITransitionToMiniGameController
{
    public required ITransitional _transitional;

    public void TransitionToMiniGame() => _transitional.MakeTransition();
}

/// <summary>Through the curtain between all scenes.</summary>
public sealed class FadeHandler : ATransitionToMiniGameHandler
{
    public override void MakeTransition() => GameProgress.GoOn(Scenes.DutyFreeMiniGame);
}
