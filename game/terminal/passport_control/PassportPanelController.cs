using Game.FingerTutorials;

namespace Airport.PassportControl;

/// <summary>The tray: only the passport of whoever stands at the desk can be taken, and it may be dropped anywhere.</summary>
public sealed class PassportPanelController : Component
{
    /// <summary>After so many seconds the hand shows which passport to take.</summary>
    const float patience = 6;

    public required UIElementDragger[] passports;
    public readonly Signal OnPassportDrop = new();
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
        }
    }

    public void ActivatePassport(UIElementDragger passport)
    {
        if (!passports.Contains(passport)) return;
        activePassport = passport;
        passport.canTouch = true;
        passport.Get<Animator>()?.Trigger("ShowHint");
        passport.Node.Need<FingerTutorial>().DelayedShowAndRepeat(patience);
    }

    public void DroppingPassport()
    {
        if (activePassport == null) return;
        AudioController.PlaySound("Pasport");
        activePassport.canTouch = false;
        activePassport.Node.Need<FingerTutorial>().Hide();
        // its owner has it in the hand now: the place in the tray stays empty
        activePassport.Node.SizeTo(0, 0.2f).With(Eases.InQuad);
        activePassport = null;
        if (++taken == passports.Length) After(0.4f, () => Node.MoveYTo(Node.Place.Y + 4, 0.5f).With(Eases.InBack));       // nobody needs an empty tray
        OnPassportDrop.Raise();
    }
}
