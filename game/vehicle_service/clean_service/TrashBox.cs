/*
 * Shows, hides and animates a bin, and passes each tap on it to CleanManager. DelayedShow slides
 * the bins in and sets IsReady only on arrival, while Hide clears it before they slide out. Both
 * reactions tween the same node, so each first kills what is still running there.
 */
using Game.GUI;
using Game.Hints;

namespace CleanService;

/// <summary>A bin for one kind of rubbish. All three come and go together.</summary>
public sealed class TrashBox : TrashBase
{
    /// <summary>Where rubbish lands.</summary>
    public required Node pointForTrash;
    /// <summary>Slides all bins.</summary>
    public required MovableTransform _mover;
    public required Node happy, no;

    public Node PointForTrash => pointForTrash;
    public Hint Hint { get; set; } = null!;
    /// <summary>The bins are in place.</summary>
    public bool IsReady { get; set; }

    protected override void OnWake() => Hint = Node.Need<Hint>();

    public override void OnPress(Touch touch) => CleanManager.Instance?.ChoiceTrashBox(this);

    public void DelayedShow(float delay, Action? shown = null) => After(MathF.Max(0, delay), () => _mover.MoveToTarget(() =>
    {
        IsReady = true;
        shown?.Invoke();
    }));

    public void Hide()
    {
        IsReady = false;
        _mover.MoveToDefault(Eases.OutQuint, Eases.InQuint, null);
    }

    /// <summary>"Not for me!"</summary>
    public void AnimationNotThisBox()
    {
        Tween.Kill(Node);
        // A punch killed halfway leaves the bin tilted, and the next one would swing around that
        // angle.
        Node.LocalAngle = 0;
        Look(happyNow: false);
        Node.PunchAngle(12, 1, swings: 6).OnDone(() => Look(happyNow: true));
    }

    /// <summary>Swallows.</summary>
    public void AnimationTrashInBoxDone()
    {
        Tween.Kill(Node);
        (Node.LocalAngle, Node.Size) = (0, 1);
        Look(happyNow: true);
        // Two legs of 0.2 s, from 1 up to 7/6 and back, hence the size of 1 set above.
        Node.SizeTo(7 / 6f, 0.2f).Loop(2, LoopKind.BackAndForth);
    }

    void Look(bool happyNow) => (happy.On, no.On) = (happyNow, !happyNow);
}
