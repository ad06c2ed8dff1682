using Airport.VehicleService;

/// <summary>Leads through the car wash: foam, scrub, rinse, dry. It counts the bubbles on the truck.</summary>
public sealed class WashController : Component
{
    /// <summary>The last few of a stage vanish by themselves, so that nobody has to search for them.</summary>
    internal const int Rest = 5;

    static readonly Living<WashController> living = new();
    public static WashController? Instance => living.Value;

    public required BubbleWash[] bubbles;
    /// <summary>A curtain of drops while it is scrubbed and rinsed.</summary>
    public required Node _rain;
    public required Pistol _pistol;
    public required WashCloth _washCloth;
    public required BrushFinal _brushFinal;
    public required Flow _flow;
    /// <summary>Celebrates the clean truck.</summary>
    public required Node _explotion;
    /// <summary>At so many the truck counts as full of foam, or of water, and the others come by themselves. How long a wash takes is up to <see cref="BubbleWash.Passes"/>.</summary>
    public int MaxBubblesActive = 26;

    int _stage, tempActive, tempActiveWater;

    public readonly Signal OnAllBubbleActive = new(), OnAllWaterActive = new();
    /// <summary>0: foam, 1: scrub, 2: rinse, 3: dry.</summary>
    public readonly Signal<int> OnChangeStage = new();

    public int Stage => _stage;

    protected override void OnWake()
    {
        living.Value = this;
        foreach (var bubble in bubbles)
        {
            bubble.OnBubbleActive.Add(this, CheckActivesBubbles);
            bubble.OnBubbleDeActive.Add(this, CheckDeActivesBubbles);
            bubble.OnWaterAcvive.Add(this, CheckAvtiveWater);
            bubble.OnWaterDeActive.Add(this, CheckDeActivesWater);
        }
        OnAllBubbleActive.Add(this, _washCloth.StartStage);
        OnAllWaterActive.Add(this, _brushFinal.StartStage);
        _flow.OnWashComplite.Add(this, Explotion);
    }

    protected override void OnStart() => AudioControllerHelper.PlayRandomMainTheme(0.4f);

    void GoOn(int stage)
    {
        Narrator.Done();
        _stage = stage;
        OnChangeStage.Raise(stage);
    }

    // ---- foam

    public void CheckActivesBubbles()
    {
        if (++tempActive != MaxBubblesActive || _stage != 0) return;
        ActiveAllBubbles();
        _pistol.IsOut = false;
        _pistol.onHideFinger.Raise();
        _pistol.Node.MoveYTo(9, 0.6f).With(Eases.InSine).OnDone(() => _pistol.Node.On = false);
        AudioController.StopSound("hose water");
        OnAllBubbleActive.Raise();
    }

    public void ActiveAllBubbles()
    {
        foreach (var bubble in bubbles) bubble.ActiveBubble();
        _rain.On = true;
        GoOn(1);
    }

    // ---- scrub

    public void CheckDeActivesBubbles()
    {
        if (--tempActive != Rest || _stage != 1) return;
        DeActiveAllBuubbles();
        After(0.5f, () =>
        {
            AudioController.StopSound("03_X-ray_loop");
            AudioController.StopSound("BubblesWash");
            AudioController.PlaySound("03_X-ray_Off", volume_override: 0.8f);
        });
        _washCloth.Leave();
        OnAllWaterActive.Raise();
    }

    public void DeActiveAllBuubbles()
    {
        foreach (var bubble in bubbles) bubble.DeActiveBubble();
        GoOn(2);
    }

    public void CheckAvtiveWater()
    {
        if (++tempActiveWater == MaxBubblesActive) ActiveAllWater();
    }

    public void ActiveAllWater()
    {
        foreach (var bubble in bubbles) bubble.ActiveWater();
    }

    // ---- rinse

    public void CheckDeActivesWater()
    {
        if (--tempActiveWater != Rest || _stage != 2) return;
        DeActiveAllWater();
        AudioController.StopSound("carWash_2_middle");
        AudioController.PlaySound("carWash_2_final", volume_override: 0.4f);
        _brushFinal.Leave();
    }

    public void DeActiveAllWater()
    {
        foreach (var bubble in bubbles) bubble.DeActiveWater();
        GoOn(3);
        After(1, _flow.MoveAndStart);
    }

    public void Explotion() => _explotion.On = true;
}
