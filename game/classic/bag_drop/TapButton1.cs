using static Airport.Classic.Cues;

namespace Airport.Classic.BagDrop;

/// <summary>The red button: the right bags ride away, and for others Loffa tells the task again.</summary>
public sealed class TapButton1 : Component, IPress
{
    const float away = 14, ride = 2;

    public required Node up, down, tape;
    public required DropBagSlot1 belt;
    public required BagColorAndSizeInstaller1 task;

    float tapeStart, beltStart;
    bool isBusy;

    /// <summary>How often the belt has carried bags away.</summary>
    public int countOfGamesPlayed { get; private set; }
    /// <summary>The task was told.</summary>
    public bool isCanTap;

    protected override void OnWake()
    {
        (tapeStart, beltStart) = (tape.Place.X, belt.Node.Place.X);
        Listen("AButtonLogicController->ChangeGameSettings", NextTask, this);
    }

    protected override void OnStart() => Run(ShowWhenRight());

    /// <summary>"Press me!"</summary>
    IEnumerator ShowWhenRight()
    {
        while (true)
        {
            yield return 0.5f;
            if (isBusy || !belt.IsOpen || !belt.IsRight) continue;
            Node.PunchSize(0.3f, 2, swings: 4, elastic: 0);
            yield return DropBagSlot1.HintAfter;
        }
    }

    public void OnPress(Touch touch)
    {
        if (belt.hall.Pause) return;
        SoundManager1.Instanse?.SoundPlay("OtherButton");
        ShowPressed(true);
        After(0.2f, () => ShowPressed(false));
        if (isBusy || !isCanTap && !belt.IsRight || !belt.IsOpen || belt.Count == 0 && !belt.IsTwoPlus) return;
        isBusy = true;
        if (belt.IsRight) MoveTape();
        else
        {
            // her talk ends with the task, told once more
            After(LetLoffaSpeak("NotRight"), () => isBusy = false);
        }
    }

    void ShowPressed(bool on) => (up.On, down.On) = (!on, on);

    void MoveTape()
    {
        belt.IsTouchable = false;
        countOfGamesPlayed++;
        SoundManager1.Instanse?.SoundPlay("WinBaggage");
        tape.MoveXTo(away, ride);
        belt.Node.MoveXTo(away, ride).OnDone(() =>
        {
            Speak(Chance.Range(0, 2) == 1 ? "Hooray" : "Ahoy");
            Raise("LoffaChangeState", "Joy");
            Raise("KavukChangeState", "Joy");
        });
    }

    void NextTask()
    {
        tape.Place = tape.Place with { X = tapeStart };
        belt.Node.Place = belt.Node.Place with { X = beltStart };
        belt.Clear();
        task.SetBagValues();
        foreach (var bag in task.bags) PopsUp.Swell(bag.Node);
        (isBusy, isCanTap) = (false, false);
    }
}
