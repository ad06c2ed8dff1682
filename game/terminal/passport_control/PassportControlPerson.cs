namespace Airport.PassportControl;

/// <summary>One of the family, with its passport.</summary>
public sealed class PassportControlPerson : Component
{
    const float close = 0.1f, reach = 0.3f, flight = 0.1f;

    public required PersonBase personBase;
    /// <summary>In the hand; it lies on the desk while the officer has it.</summary>
    public required Node passport, passportPlace;
    /// <summary>The member's passport in the tray.</summary>
    public required UIElementDragger uiPassport;
    /// <summary>The same, opened at its face.</summary>
    public required Picture openPassport;
    public readonly Signal OnPersonWalkOnItsPlace = new();

    public bool isApproachedToTable, isPassChecked;
    public bool IsApproachedToTable => isApproachedToTable;
    public bool IsPassChecked => isPassChecked;

    Vector3 initialPosition;
    Node initialParent = null!;

    protected override void OnStart()
    {
        (initialPosition, initialParent) = (passport.LocalPosition, passport.Parent!);
        passport.On = false;        // it stays in the pocket until it is asked for
    }

    /// <summary>Somebody who is there already does not walk, and raises nothing.</summary>
    public void MoveToWalkPointByX(Node walkPoint, Action? OnMoveComplete = null, bool isMovingToTable = false)
    {
        if (IsAt(walkPoint))
        {
            isApproachedToTable |= isMovingToTable;
            return;
        }
        personBase.GetPersonMovement().MoveTo(new(walkPoint.Place.X, Node.Place.Y, 0), () =>
        {
            isApproachedToTable |= isMovingToTable;
            OnPersonWalkOnItsPlace.Raise();
            OnMoveComplete?.Invoke();
        }, personBase.GetWalkAnimatorState(), AnimatorState.Idle1);
    }

    public bool IsAt(Node point) => Vector3.DistanceSquared(Node.Position, point.Position) <= close;

    public IEnumerator GivePassport() => HandOver(() => PutOnDesk(flight));

    /// <summary>The child has done it: the passport glides from where it was let go to its place on the desk.</summary>
    public IEnumerator LayPassportDown()
    {
        passport.On = true;
        passport.Place = uiPassport.Node.Place;
        PutOnDesk(0.3f);
        yield return 0.6f;
    }

    void PutOnDesk(float seconds)
    {
        passport.SetParent(passportPlace);
        passport.Get<Sprite>()!.Order = 5;
        passport.LocalMoveTo(Vector3.Zero, seconds).With(Eases.Linear);
        passport.LocalAngle = 0;
    }

    public IEnumerator TakePassport() => HandOver(() =>
    {
        passport.SetParent(initialParent);
        passport.LocalMoveTo(initialPosition, flight).With(Eases.Linear).OnDone(() => passport.Get<Sprite>()!.Order = 0);
        passport.LocalAngle = 0;
    });

    // the hand is far out after a third of the movement: then the passport changes hands
    IEnumerator HandOver(Action change)
    {
        if (!passport.On) PopsUp.Swell(passport, passport.Size, 0.2f);      // out of the pocket
        passport.On = true;
        var animator = personBase.GetPersonAnimator();
        animator.SwitchAnimation(AnimatorState.take_passport, false);
        float length = animator.GetCurrentAnimationDuration();
        yield return length * reach;
        change();
        yield return length * (1 - reach);
        animator.SwitchAnimation(AnimatorState.Idle1);
    }
}
