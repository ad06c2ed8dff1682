using Timer = Core.Gameplay.Timer;

namespace Airport;

/// <summary>The treasure chest: rocks until it is tapped, gives its coins, and sleeps until the next present is due.</summary>
public sealed class AwardController : Component, ITimerListener, IClick
{
    internal const string rocks = "WaitForOpenChestn", sleeps = "Idle";

    static readonly Living<AwardController> living = new();
    public static AwardController? instance => living.Value;

    /// <summary>The chest on the field, and the one on the album.</summary>
    public required Animator box, boxTwo;
    public required StoreController store;
    public required TimersActivator timers;
    public required TimerControllerTwo countdown;
    /// <summary>It cannot be opened now.</summary>
    public bool trigerClisk;
    public readonly Signal Opened = new();

    protected override void OnWake()
    {
        living.Value = this;
        store.BonusShown.Add(this, () =>
        {
            timers.StartBonus();
            StartBonus();
        });
    }

    protected override void OnStart()
    {
        if (Timer.TimeRemains(TimersActivator.chest) > TimeSpan.Zero) StartBonus();
        else OnTimerFinished();
    }

    public void OnClick(Touch touch) => ClickBox();

    public void ClickBox()
    {
        var saved = World.Current.Saved;
        saved.Set("FirstGameTwo", 2);
        if (trigerClisk) return;
        trigerClisk = true;
        // all of it is kept now: the child may be on the way into a game
        saved.Set("TrigerBonus", 1);
        saved.Set("Bonus", 1);
        timers.StartBonus();
        AudioControllerHelper.StopAllVoicesIfAnySpeaking();     // Loffa does not go on inviting a child that plays
        AudioController.PlayVoice(Wording.Of("sphp-17", "sphp-18"));
        Play(sleeps);
        store.SearchNotPurchased();
        Remind();
        Opened.Raise();
    }

    public void ClickBoxTwo() { if (!trigerClisk) ClickBox(); }

    void Play(string movement)
    {
        box.Play(movement);
        boxTwo.Play(movement);
    }

    /// <summary>Sleeps, with the countdown before it.</summary>
    public void StartBonus()
    {
        trigerClisk = true;
        Play(sleeps);
        countdown.Activate(TimersActivator.chest, this);
    }

    public void OnTimerFinished()
    {
        trigerClisk = false;
        Play(rocks);
    }

    static void Remind()
    {
        string text = Languages.GetLanguage() == Languages.Language.Russian ? "Поиграй со мной" : "Play with me", margin = new(' ', 6);
        new NativeNotifications.Builder((text[0] == 'P' ? margin : margin + "  ") + text, margin + text)
            .TargetTime(Time.OnTheWall.AddHours(24)).StyleType(1).VisibleIcon(false).Background("notifybg24394").Build();
    }
}
