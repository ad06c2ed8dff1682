namespace Airport.Classic.PassportDesk;

/// <summary>Somebody's passport in the tray, or the stamp with a face. The youngest tap it, bigger children drag it to its place.</summary>
public sealed class AUIInteactiveObj1 : UIElementDragger, IDrag
{
    const float shake = 1.7f;

    public required string Owner;
    public required ASlot1 slot;
    readonly bool isTwoPlus = ChosenCountryAndGameModeContainer1.IsTwoPlusChosen;
    Tween? shaking;

    public AUIInteactiveObj1() => takenSound = null;

    public override void OnPress(Touch touch)
    {
        if (CanvasController1.Instance is not { IsOpen: true }) return;
        SoundManager1.Instanse?.SoundPlay(isTwoPlus ? "Tap-2" : "Tap");
        if (!isTwoPlus)
        {
            base.OnPress(touch);
            return;
        }
        if (shaking is { IsActive: true }) return;
        Tween.Kill(Node, complete: true);       // hammered, it would get smaller and smaller
        Node.PunchSize(-0.12f, 0.25f, swings: 2);
        slot.Put(this);
    }

    public void OnDragEnd(Touch touch) { if (!isTwoPlus) CanvasController1.Instance?.LetGo(this, touch); }

    /// <summary>"Take me!"</summary>
    public void Shake()
    {
        Tween.Kill(Node, complete: true);
        shaking = Node.PunchSize(0.2f, shake, swings: 8);
    }
}
