/*
 * Walks a figure through its base class, changes the pace on waking for the type other alone, and
 * passes the walking state on to the animator, if there is one.
 */
namespace ScanerController;

public enum PlayerTypeNew { lOfa, kavuk, mama, pApa, other, nonWumpoCharacter }

/// <summary>Walks with a cart.</summary>
public sealed class PlayerControllerNew : PointWalker
{
    public PlayerTypeNew playerType;

    protected override void OnWake()
    {
        base.OnWake();
        if (playerType == PlayerTypeNew.other) ChangePace();
    }

    protected override void ShowWalk(bool walks)
    {
        base.ShowWalk(walks);
        animPlayer?.Set("Walking", walks);
    }
}
