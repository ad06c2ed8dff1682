namespace Airport;

/// <summary>Shows what to do with the card, and then which key to press.</summary>
public sealed class TerminalHelper : Component
{
    /// <summary>The hint over the card; the hand at the key.</summary>
    public required Node cardTutor, finger;
    /// <summary>The hand brings the card here, well onto the machine. Over the keys it would seem to press one.</summary>
    public required Node screen;
    /// <summary>Who carries it needs no hand.</summary>
    public required UIElementDragger card;
    public SkeletonFinger? _cardFinger;
    public float _cardTutorialDelay = 3, _cardAnimationTime = 1;
    Routine? _cardTipRoutine;
    Vector2 home;

    protected override void OnStart()
    {
        home = cardTutor.Place;
        card.Dragged.Add(this, _ => { if (card.Dragging) StopCardTip(); });      // one that flies home stays out of the hand
        card.dropEvent.Add(this, () => { if (!finger.On && _cardTipRoutine is not { IsRunning: true }) ShowCardTip(); });
        ShowCardTip();
    }

    protected override void OnEnable()
    {
        TerminalController.OnCardSucces.Add(this, ShowKey);
        TerminalController.OnFinishPayment.Add(this, Finish);
    }

    protected override void OnDisable()
    {
        TerminalController.OnCardSucces.Remove(ShowKey);
        TerminalController.OnFinishPayment.Remove(Finish);
    }

    public void ShowCardTip() => _cardTipRoutine = Run(CardTipRoutine());

    IEnumerator CardTipRoutine()
    {
        yield return _cardTutorialDelay;
        cardTutor.On = true;
        while (_cardFinger != null)
        {
            cardTutor.Place = home;
            _cardFinger.SetAnimation(SkeletonFingerAnimation.Tap_Down, false);
            cardTutor.MoveTo(PointingHand.PlaceOf(screen), _cardAnimationTime).With(Eases.InOutQuad);
            yield return _cardAnimationTime;
            _cardFinger.SetAnimation(SkeletonFingerAnimation.Tap_Up, false);
            yield return 0.5f;
        }
    }

    void StopCardTip()
    {
        _cardTipRoutine?.Stop();
        cardTutor.On = false;
    }

    void ShowKey()
    {
        StopCardTip();
        finger.On = true;
    }

    void Finish()
    {
        StopRoutines();
        finger.On = false;
    }
}
