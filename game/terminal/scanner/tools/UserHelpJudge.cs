using Brask.Extenders;

namespace Brask;

/// <summary>Decides when a child gets help. The game tells it of every right and wrong action.</summary>
public abstract class UserHelpJudge : Component
{
    readonly List<IUserHepler> _userHeplers = [];

    public PopUpStatus HelpStatus { get; private set; } = PopUpStatus.Hiden;
    public readonly Signal OnGiveUserHelp = new(), OnTakeHelpBackFromUser = new();
    /// <summary>Whatever the game and its helpers want to happen then.</summary>
    public TransferableProp<Action?> UserDidRightAction = new(() => { }), UserDidWrongAction = new(() => { });

    public void NotifyUserDidRightAction() => UserDidRightAction.Value.InvokeSafe();
    public void NotifyUserDidWrongAction() => UserDidWrongAction.Value.InvokeSafe();

    public virtual void GiveUserHelp()
    {
        foreach (var helper in _userHeplers) helper.GiveHelpToUser();
        HelpStatus = PopUpStatus.Opened;
        OnGiveUserHelp.Raise();
    }

    public virtual void TakeUserHelpBack()
    {
        foreach (var helper in _userHeplers) helper.TakeAwayHelpFromUser();
        HelpStatus = PopUpStatus.Hiden;
        OnTakeHelpBackFromUser.Raise();
    }

    /// <summary>Up to the first one that is there already.</summary>
    public void AddUserHelpers(params IUserHepler[] helpers)
    {
        foreach (var helper in helpers.TakeWhile(h => !_userHeplers.Contains(h))) _userHeplers.Add(helper);
    }

    /// <summary>Up to the first one that is not there.</summary>
    public void RemoveUserHelpers(params IUserHepler[] helpers) => _ = helpers.TakeWhile(_userHeplers.Remove).Count();
}
