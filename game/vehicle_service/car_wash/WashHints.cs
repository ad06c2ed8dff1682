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

    public void FingerShowPistol() => Lead(pistol, b => !b.isBubbleActive, new(6.3f, -0.66f), new(0, -1.15f));
    public void FingerShowWashCloth() => Lead(washCloth, b => b.isBubbleActive, new(-6.59f, -0.33f), new(1.3f, -0.33f));

    /// <param name="middle">Of the truck; later the hand goes to a finger's place from which the tool reaches the farthest that was missed.</param>
    internal void Lead(WashTool tool, Func<BubbleWash, bool> isLeft, Vector2 from, Vector2 middle)
    {
        var all = WashController.Instance?.bubbles ?? [];
        var left = all.Where(isLeft).ToArray();
        var goal = middle;
        if (left.Length < all.Length - WashController.Rest)     // so many are dry before the water brush begins
            goal = left.MaxBy(b => Vector2.Distance(b.Node.Place, from))!.Node.Place + tool.Node.Place - tool.head.Place;
        HideFinger();
        finger.Node.Place = from;
        finger.Node.On = true;
        finger.Play("tap_hold", loop: true);
        finger.Node.MoveTo(goal, 1.2f).Loop(100);
    }

    public void HideFinger()
    {
        Tween.Kill(finger.Node);
        finger.Node.On = false;
    }
}

/// <summary>Lets the hand show the tool of a stage that does not ask for it by itself.</summary>
public sealed class WashTutorial : Component
{
    const string Seen = "firstMode";

    public required WashController controller;
    /// <summary>Where the hand sets out, one for each stage; null: the tool shows by itself what to do.</summary>
    public required Node?[] Positions;
    public required FingerWash pointer;

    protected override void OnEnable()
    {
        // it comes with the tool, not before it, and goes when the child has understood
        controller._brushFinal.onShowFinger.Add(this, ShowStage);
        controller._brushFinal.onHideFinger.Add(this, pointer.HideFinger);
    }

    protected override void OnDisable()
    {
        controller._brushFinal.onShowFinger.RemoveAll(this);
        controller._brushFinal.onHideFinger.RemoveAll(this);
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
        if (Positions[stage] is { } place) pointer.Lead(controller._brushFinal, b => b.isWaterActive, place.Place, new(1.3f, -0.33f));
    }
}
