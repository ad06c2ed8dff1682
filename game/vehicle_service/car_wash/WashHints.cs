/// <summary>The hand that drags the hose, and later the wash brush.</summary>
public sealed class FingerWash : Component
{
    public required Pistol pistol;
    public required WashCloth washCloth;
    public required PointingHand finger;

    protected override void OnEnable()
    {
        pistol.onShowFinger.Add(this, FingerShowPistol);
        washCloth.onShowFinger.Add(this, FingerShowWashCloth);
        pistol.onHideFinger.Add(this, HideFinger);
        washCloth.onHideFinger.Add(this, HideFinger);
    }

    protected override void OnDisable()
    {
        foreach (var tool in new WashTool[] { pistol, washCloth })
        {
            tool.onShowFinger.RemoveAll(this);
            tool.onHideFinger.RemoveAll(this);
        }
    }

    public void FingerShowPistol() => Drag(new(6.3f, -0.66f), Goal(pistol, b => !b.isBubbleActive, new(0, -1.15f)));
    public void FingerShowWashCloth() => Drag(new(-6.59f, -0.33f), Goal(washCloth, b => b.isBubbleActive, new(1.3f, -0.33f)));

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

/// <summary>Points at the tool of a stage, where that has no hand of its own.</summary>
public sealed class WashTutorial : Component
{
    const string Seen = "firstMode";

    public required WashController controller;
    /// <summary>One for each stage; null: the tool shows by itself what to do.</summary>
    public required Node?[] Positions;
    public required PointingHand pointer;

    protected override void OnEnable()
    {
        // it comes with the tool, not before it, and goes when the child has understood
        controller._brushFinal.onShowFinger.Add(this, ShowStage);
        controller._brushFinal.onHideFinger.Add(this, Hide);
    }

    protected override void OnDisable()
    {
        controller._brushFinal.onShowFinger.Remove(ShowStage);
        controller._brushFinal.onHideFinger.Remove(Hide);
    }

    protected override void OnStart()
    {
        if (World.Current.Saved.Has(Seen)) return;
        World.Current.Saved.Set(Seen, 1);
        ShowCurrentPoint(0);
    }

    void ShowStage() => ShowCurrentPoint(controller.Stage);

    public void ShowCurrentPoint(int stage)
    {
        pointer.Node.On = Positions[stage] != null;
        if (Positions[stage] is not { } place) return;
        pointer.Node.Place = place.Place;
        pointer.Play(stage is 1 or 2 ? "Swipe_Right" : "Tap", loop: true);
    }

    void Hide() => pointer.Node.On = false;
}
