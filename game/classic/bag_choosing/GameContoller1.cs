using Airport.Classic;
using Airport.Classic.BagDrop;
using static Airport.Classic.Cues;
using Assets._Scripts.All;
using Game.FingerTutorials;
using Button = Assets._Scripts.All.Button;

namespace Assets._Scripts.Game.G1ChooseBag;

/// <summary>Leads through the quests: the right bags on the belt, then the button, and they ride away.</summary>
public sealed class GameContoller1 : Component
{
    static readonly PerRun<int> currentQuest = new();
    /// <summary>Its number in <see cref="CrossSettings1.Quest"/>.</summary>
    public static int CurrentQuest { get => currentQuest.Value; private set => currentQuest.Value = value; }

    public required Button SubmitButton, ShowQuestButton;
    public required Conveyor1 Conveyor;
    public required Choser1 Choser;
    public required QuestPanel1 QuestPanel;
    public int QuestCount = 3;

    /// <summary>Those still to play, the present one first.</summary>
    public List<Quest1> Quests { get; private set; } = [];
    Quest1 _curentQuest = null!;
    Routine? _help, _telling, _asking;
    readonly WrongAnswer _wrong;

    public GameContoller1() => _wrong = new() { say = () => LetLoffaSpeak("NotRight"), wish = TellQuest };

    // before the pause wakes: here Escape leads to the ticket hall
    protected override int WakeOrder => -1;
    protected override void OnWake() { foreach (var pause in Node.Scene.All<PausePanel>()) pause.show_on_esc = false; }

    protected override void OnStart()
    {
        AudioControllerHelper.PlayRandomMainTheme(0.35f);
        CurrentQuest = 0;
        Quests = [.. Enumerable.Range(0, QuestCount).Select(_ => Quest1.Draw())];
        CrossSettings1.Quest = [.. Quests.Select(quest => quest.Clone())];
        _curentQuest = Quests[0];

        ShowQuestButton.OnClick += QuestPanel.Show;
        ShowQuestButton.OnClick += TellQuest;
        QuestPanel.Node.Need<Button>().OnClick += QuestPanel.Hide;
        SubmitButton.OnClick += Submit;
        Conveyor.OnStopConveyor += ShowNextQuest;
        foreach (var item in Choser.Items) (item.ObjTouchStart, item.ObjTouchUp, item.Belongs) = (_ => Take(item), _ => Drop(item), () => PlaceOf(item));
        Choser.InitItems(_curentQuest);
        QuestPanel.Init(_curentQuest);
        Node.Add(new ShowsNextStep { next = NextStep });
        After(0.5f, Ask);
    }

    // ---- Loffa tells what the board wants

    /// <summary>Now, and twice more for a child that waits.</summary>
    void Ask()
    {
        TellQuest();
        AskAgain();
    }

    void AskAgain()
    {
        _asking?.Stop();
        _asking = Run(AskingAgain.With(() => { if (!IsRight) TellQuest(); }));
    }

    void TellQuest()
    {
        _telling?.Stop();
        _telling = Run(Tell());

        IEnumerator Tell()
        {
            foreach (string line in ControllerOfSounds1.Task(_curentQuest.Count, _curentQuest.Color == Colors.None ? "Any" : _curentQuest.Color.ToString()))
            {
                LetLoffaSpeak(line);
                yield return Wait.Until(() => IsSaid);
            }
        }
    }

    protected override void OnUpdate()
    {
        if (World.Current.Input.Pressed(Key.Escape)) SceneLoader.SwitchToScene(Scenes.Menu);
    }

    // ---- the bags

    void Take(Item1 item)
    {
        LetAllLookAt(item.Node);
        item.Node.PunchSize(0.08f, 0.6f, swings: 3);
    }

    void Drop(Item1 item)
    {
        LetAllLookAt(null);
        if (!Conveyor.AddItem(item)) return;
        Help();
        AskAgain();
    }

    /// <summary>On the belt, or back on the shelf what is too much there; null: it is where it belongs.</summary>
    Vector2? PlaceOf(Item1 item)
    {
        int missing = _curentQuest.Count - Choser.Items.Count(other => Conveyor.Items.Contains(other) != other.IsSent);      // some are still on their way
        if (Conveyor.Items.Contains(item)) return missing < 0 || !item.IsCorrectItem ? item.PosInBug : null;
        return missing > 0 && item.IsCorrectItem ? OnBelt(item) : null;
    }

    Vector2 OnBelt(Item1 item) => item.Node.Place with { Y = Conveyor.Node.Place.Y };

    void LetAllLookAt(Node? thing) { foreach (var person in Node.Scene.All<FigureRenderer>()) person.Watched = thing; }

    bool IsRight => Conveyor.Items.Count == _curentQuest.Count && Conveyor.Items.All(item => item.IsCorrectItem);

    // ---- the button

    /// <summary>When the right bags are on the belt, the button pulses.</summary>
    void Help()
    {
        StopHelp();
        if (IsRight) _help = Run(Pulse());
    }

    IEnumerator Pulse()
    {
        while (true)
        {
            yield return 2f;
            SubmitButton.Node.Need<Animator>().Enabled = true;
            yield return 2f;
            SubmitButton.Node.Need<Animator>().Enabled = false;
        }
    }

    /// <summary>The hand closes the board, drags a bag there or back, or presses the button.</summary>
    IEnumerator? NextStep(FingerSkeleton hand)
    {
        if (Quests.Count == 0 || !SubmitButton.Node.Need<Collider>().Enabled) return null;
        if (QuestPanel.Node.On) return hand.Tap(QuestPanel.Node);

        var (belt, count) = (Conveyor.Items, Quests[0].Count);
        if ((belt.FirstOrDefault(bag => !bag.IsCorrectItem) ?? belt.ElementAtOrDefault(count)) is { } tooMuch) return hand.Drag(tooMuch.Node, tooMuch.PosInBug);
        if (belt.Count == count) return hand.Tap(SubmitButton.Node);
        var next = Choser.Items.First(bag => bag.IsCorrectItem && !belt.Contains(bag));
        return hand.Drag(next.Node, OnBelt(next));
    }

    void StopHelp()
    {
        _help?.Stop();
        SubmitButton.Node.Need<Animator>().Enabled = false;
        SubmitButton.Node.Size = 1;
    }

    void Submit()
    {
        if (Quests.Count == 0) return;
        if (!IsRight)
        {
            ShowWhatIsWrong();
            return;
        }
        _telling?.Stop();
        _asking?.Stop();
        Speak("Hooray");
        foreach (var loffa in Node.Scene.All<Loffa1>()) loffa.ChangeStateBehaviour("Joy");
        SubmitButton.Node.Need<Collider>().Enabled = false;
        StopHelp();
        Conveyor.ConveyorGo();
        Quests.RemoveAt(0);
        if (Quests.Count > 0)
        {
            _curentQuest = Quests[0];
            CurrentQuest++;
            return;
        }
        var chosen = CrossSettings1.Quest[CurrentQuest].Bags;
        for (int i = 0; i < chosen.Count; i++) chosen[i] = Conveyor.Items[i].Bag;
        After(1, () => SceneLoader.SwitchToScene(Scenes.Menu));
    }

    /// <summary>Bags that nobody asked for shake their heads; if there are none, the question mark calls: look at the board again.</summary>
    void ShowWhatIsWrong()
    {
        Item1[] wrong = [.. Conveyor.Items.Where(item => !item.IsCorrectItem)];
        foreach (var item in wrong) item.Node.PunchAngle(12, 0.5f);
        _wrong.Give();
        if (wrong.Length == 0) ShowQuestButton.Node.PunchSize(0.3f, 0.5f);
    }

    void ShowNextQuest()
    {
        Choser.InitItems(_curentQuest);
        foreach (var item in Choser.Items) PopsUp.Swell(item.Node);
        SubmitButton.Node.Need<Collider>().Enabled = true;
        QuestPanel.Init(_curentQuest);
        QuestPanel.Show();
        Ask();
    }
}
