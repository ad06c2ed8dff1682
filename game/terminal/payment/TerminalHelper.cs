namespace Airport;

/// <summary>Shows what to do with the card, and then which key to press.</summary>
public sealed class TerminalHelper : Component
{
    /// <summary>The hint over the card; the hand at the key.</summary>
    public required Node cardTutor, finger;
    /// <summary>The hand brings the card here, well onto the machine. Over the keys it would seem to press one.</summary>
    public required Node screen;
    public SkeletonFinger? _cardFinger;
    public float _cardTutorialDelay = 3, _cardAnimationTime = 1;
    Routine? _cardTipRoutine;

    protected override void OnStart() => ShowCardTip();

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
        var card = cardTutor.Place;
        while (_cardFinger != null)
        {
            cardTutor.Place = card;
            _cardFinger.SetAnimation(SkeletonFingerAnimation.Tap_Down, false);
            cardTutor.MoveTo(PointingHand.PlaceOf(screen), _cardAnimationTime).With(Eases.InOutQuad);
            yield return _cardAnimationTime;
            _cardFinger.SetAnimation(SkeletonFingerAnimation.Tap_Up, false);
            yield return 0.5f;
        }
    }

    void ShowKey()
    {
        _cardTipRoutine?.Stop();
        cardTutor.On = false;
        finger.On = true;
    }

    void Finish()
    {
        StopRoutines();
        finger.On = false;
    }
}
