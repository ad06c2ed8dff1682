namespace Airport.PassportControl;

/// <summary>The tray: only the passport of whoever stands at the desk can be taken, and it may be dropped anywhere.</summary>
public sealed class PassportPanelController : Component
{
    public required UIElementDragger[] passports;
    /// <summary>To there the hand drags a passport for a child that waits.</summary>
    public required Node desk;
    public readonly Signal OnPassportDrop = new(), onWrongPassportChoice = new();
    UIElementDragger? activePassport;
    int taken;

    protected override void OnEnable() => AudioController.PlaySound("Zvyk zaleta");

    protected override void OnStart()
    {
        foreach (var passport in passports)
        {
            passport.canTouch = passport == activePassport;
            passport.InitPositionOnClick = true;
            passport.dropEvent.Add(this, DroppingPassport);
            passport.Refused.Add(this, () => Refuse(passport));
        }
        Node.Add(new ShowsNextStep { next = hand => activePassport == null ? null : hand.Drag(activePassport.Node, desk) });
    }

    public void ActivatePassport(UIElementDragger passport)
    {
        if (!passports.Contains(passport)) return;
        activePassport = passport;
        passport.canTouch = true;
        passport.Get<Animator>()?.Trigger("ShowHint");
    }

    void Refuse(UIElementDragger passport)
    {
        if (activePassport == null) return;     // nobody is asked yet
        passport.Node.PunchSize(-0.12f, 0.25f, 2);
        onWrongPassportChoice.Raise();
    }

    public void DroppingPassport()
    {
        if (activePassport == null) return;
        AudioController.PlaySound("Pasport");
        activePassport.canTouch = false;
        // it lies on the desk from now on: here it goes no way back, and its place in the tray stays empty
        Tween.Kill(activePassport.Node);
        activePassport.Node.SizeTo(0, 0.2f).With(Eases.InQuad);
        activePassport = null;
        if (++taken == passports.Length) After(0.4f, () => Node.MoveYTo(Node.Place.Y + 4, 0.5f).With(Eases.InBack));       // nobody needs an empty tray
        OnPassportDrop.Raise();
    }
}
