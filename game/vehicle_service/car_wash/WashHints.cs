/// <summary>The hand that drags the hose, and later the brushes.</summary>
public sealed class FingerWash : Component
{
    public required Pistol pistol;
    public required WashCloth washCloth;
    public required BrushFinal brushFinal;
    public required PointingHand finger;

    protected override void OnEnable()
    {
        pistol.onShowFinger.Add(this, FingerShowPistol);
        washCloth.onShowFinger.Add(this, FingerShowWashCloth);
        brushFinal.onShowFinger.Add(this, FingerShowBrushFinal);
        foreach (var tool in Tools) tool.onHideFinger.Add(this, HideFinger);
    }

    protected override void OnDisable()
    {
        foreach (var tool in Tools)
        {
            tool.onShowFinger.RemoveAll(this);
            tool.onHideFinger.RemoveAll(this);
        }
    }

    WashTool[] Tools => [pistol, washCloth, brushFinal];

    public void FingerShowPistol() => Drag(new(6.3f, -0.66f), Goal(pistol, b => !b.isBubbleActive, new(0, -1.15f)));
    public void FingerShowWashCloth() => ShowBrush(washCloth, b => b.isBubbleActive);
    public void FingerShowBrushFinal() => ShowBrush(brushFinal, b => b.isWaterActive);
    void ShowBrush(WashTool brush, Func<BubbleWash, bool> isLeft) => Drag(new(-6.59f, -0.33f), Goal(brush, isLeft, new(1.3f, -0.33f)));

    /// <summary>The middle of the truck; later a finger's place from which the tool reaches what was missed.</summary>
    static Vector2 Goal(WashTool tool, Func<BubbleWash, bool> isLeft, Vector2 middle)
    {
        var all = WashController.Instance?.bubbles ?? [];
        return all.All(isLeft) ? middle : all.First(isLeft).Node.Place + tool.Node.Place - tool.head.Place;
    }

    void Drag(Vector2 from, Vector2 to)
    {
        HideFinger();
        finger.Node.Place = from;
        finger.Node.On = true;
        finger.Play("tap_hold", loop: true);
        finger.Node.MoveTo(to, 1.2f).Loop(100);
    }

    public void HideFinger()
    {
        Tween.Kill(finger.Node);
        finger.Node.On = false;
    }
}
