using Game.FingerTutorials;

namespace Airport.CheckInBags;

/// <summary>
/// The story of the check-in bags: Loffa asks for some bags of a colour, the child taps them on the shelf, they are
/// counted on the belt, the belt rolls off, and everybody cheers.
/// </summary>
public sealed class GamePreflightBaggageController : Component
{
    const string put = "pp -  (18)", onConveyer = "pp -  (3)", notYet = "hp_sg-114";
    static readonly string[] howMany = ["pp -  (8)", "pp -  (9)", "pp -  (10)"], ofColor = ["pp -  (4)", "pp -  (5)", "pp -  (6)", "pp -  (7)", "pp -  (2)"];
    static readonly string[] count = ["pp -  (11)", "pp -  (12)", "pp -  (13)", "pp -  (14)"], cheers = ["pp -  (15)", "pp -  (16)"];
    static readonly string[] notThisOne = ["pp -  (1)", "pp -  (17)", "uv-hp-53"];

    public required PersonBase wumpo, kavuk;
    /// <summary>Places of the shelf; places of the belt, each with a dotted outline as its first child.</summary>
    public required Node[] slotsOnShelf, slotsOnConveyer;
    public required Picture[] blueBaggageSprites, greenBaggageSprites, redBaggageSprites, yellowBaggageSprites;
    public required Template<Baggage> baggageTemplate;
    public required Node baggageContainer;
    public required PreflightBaggageUIController uiController;
    public required Animator confirmationButtonAnimator, conveyerAnimator;
    public int totalStagesOfGame = 3;

    public readonly List<Baggage> bagsOnConveyer = [];
    public Baggage[] bagsOnShelf { get; private set; } = [];
    public readonly List<PreflightBaggageTask> preflightBaggageTasks = [];
    public BaggageColor taskColor => task.TaskColor;
    public int numberOfBags => task.NumberOfBags;
    public bool isPressButtonVoiceSaid { get; private set; }
    public bool isStageComplete { get; private set; }
    public bool isTaskPassed { get; private set; }
    public bool isFirstTaskInitialized { get; private set; }
    /// <summary>Places of the belt that are filled.</summary>
    public int offSet { get; private set; }

    PreflightBaggageTask task;
    bool isMoving;
    Routine? highlightingRoutine, askingAgain;
    WrongAnswer wrong = null!;

    protected override void OnStart()
    {
        GameProgress.Begin(CheckInBagsScene.Card);
        bool knowsAll = LocalizationManager.GetLanguage() is Languages.Language.Russian or Languages.Language.French;
        wrong = new() { say = () => wumpo.SayAtOnce(Wording.Of(knowsAll ? notThisOne : notThisOne[..2])), wish = PlayTaskPhraseSet };
        uiController.onTaskPanelHiding.Add(this, HandlePanelHiding);
        uiController.onTaskPanelShowing.Add(this, HandlePanelShowing);
        InitTask();
        HandlePanelShowing();       // nothing to tap before the first card has told what is wanted
        Run(GameRoutine());
        var saved = World.Current.Saved;
        if (saved.GetInt("FirstGame") == 1) saved.Set("FirstGame", 2);
    }

    IEnumerator GameRoutine()
    {
        yield return 0.5f;
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        yield return wumpo.Say("hp-16_M1");
        uiController.Node.On = true;
        Node.Add(new ShowsNextStep { next = TapNext });
        for (int i = 0; i < Math.Min(totalStagesOfGame, PreflightBaggageTask.Different); i++)
        {
            if (isFirstTaskInitialized) InitTask();
            isFirstTaskInitialized = true;
            uiController.ShowTaskPanel();
            yield return 1.5f;
            PlayTaskPhraseSet();
            highlightingRoutine = Run(HighlightingTaskColorBaggageRoutine());
            AskAgainLater();
            yield return Wait.Until(() => isStageComplete);
            yield return 2f;
        }
        foreach (var bag in bagsOnConveyer) bag.Node.On = false;
        ChangeStateOfAllBaggageColliders(false);
        yield return 1.5f;
        NextLevel();
    }

    // ---- a task and its bags

    void InitTask()
    {
        isStageComplete = isTaskPassed = isMoving = false;
        foreach (var bag in bagsOnShelf) bag.Node.Destroy();
        bagsOnConveyer.Clear();
        task = PreflightBaggageTask.Draw(preflightBaggageTasks);
        preflightBaggageTasks.Add(task);

        // the wanted ones first, then whatever colour comes
        var free = slotsOnShelf.ToList();
        free.ShuffleThis();
        bagsOnShelf = [.. free.Select((place, i) =>
            CreateBaggage(place, i < numberOfBags && taskColor != BaggageColor.Different ? taskColor : (BaggageColor)Chance.Below(4)))];
        uiController.InitPanel(taskColor, numberOfBags);
        for (int i = 0; i < slotsOnConveyer.Length; i++) slotsOnConveyer[i].Children[0].On = i < numberOfBags;
        offSet = 0;
    }

    Baggage CreateBaggage(Node place, BaggageColor color)
    {
        var bag = baggageTemplate.Copy(baggageContainer);
        bag.Node.Position = place.Position;
        Picture[][] looks = [blueBaggageSprites, greenBaggageSprites, redBaggageSprites, yellowBaggageSprites];
        bag.Init(color, Chance.Of(looks[(int)color]));
        bag.onBaggagePressed.Add(this, task.Accepts(color) ? PlaceBaggageOnConveyer : PlayWrongBaggageVoice);
        return bag;
    }

    public void HandlePanelShowing() => ChangeStateOfAllBaggageColliders(false);

    public void HandlePanelHiding()
    {
        if (isTaskPassed) return;
        ChangeStateOfAllBaggageColliders(true);
        uiController.EnableConfirmationButton(true);
    }

    void ChangeStateOfAllBaggageColliders(bool enabled)
    {
        foreach (var bag in bagsOnShelf) bag.ActivateCollider(enabled);
    }

    // ---- taps

    /// <summary>The belt fills from its last wanted place backwards.</summary>
    public void PlaceBaggageOnConveyer(Baggage bag)
    {
        if (isTaskPassed) return;
        bag.SetNewParent(slotsOnConveyer[bagsOnConveyer.Count]);
        bag.look.Order = CheckInBagsScene.OnBelt;
        bag.Node.MoveTo(slotsOnConveyer[numberOfBags - 1 - offSet].Place, 0.2f);
        bag.isOnConveyer = true;
        bag.ActivateCollider(false);        // on its way it must not catch a tap for the next one
        bagsOnConveyer.Add(bag);
        AudioController.PlaySound("bag");
        PlayNumberOfBagsOnConveyer();
        AskAgainLater();
        CheckBaggageTask();
    }

    void PlayNumberOfBagsOnConveyer()
    {
        PersonStories.SilenceEverybody();
        wumpo.StartSaying(AnimatorState.idle_talk, () =>
        {
            // after the first number of a visit nobody goes on talking
            if (isPressButtonVoiceSaid) return;
            PersonStories.SilenceEverybody();
            isPressButtonVoiceSaid = true;
        }, count[bagsOnConveyer.Count - 1]);
    }

    void CheckBaggageTask()
    {
        slotsOnConveyer[numberOfBags - 1 - offSet].Children[0].On = false;
        offSet++;
        if (bagsOnConveyer.Count != numberOfBags || !bagsOnConveyer.TrueForAll(b => task.Accepts(b.BaggageColor))) return;
        highlightingRoutine?.Stop();
        askingAgain?.Stop();
        isTaskPassed = true;
        ChangeStateOfAllBaggageColliders(false);
        ConfirmBaggage();
    }

    /// <summary>Friendly, and no word while somebody speaks.</summary>
    public void PlayWrongBaggageVoice(Baggage bag)
    {
        bag.ShakeHead();
        if (!AudioControllerHelper.IsVoiceSpeaking()) wrong.Give();
    }

    /// <summary>The round button, and the last bag by itself: a full belt rolls off.</summary>
    public void ConfirmBaggage()
    {
        if (!isTaskPassed || isStageComplete)
        {
            PersonStories.SilenceEverybody();
            wumpo.StartSaying(AnimatorState.idle_talk, PlayTaskPhraseSet, notYet);
            return;
        }
        if (isMoving) return;       // pressed again while the fanfare plays
        isMoving = true;
        uiController.EnableConfirmationButton(false);
        ChangeStateOfAllBaggageColliders(false);
        conveyerAnimator.Trigger("Move");
        Run(Cheer());
    }

    IEnumerator Cheer()
    {
        yield return AudioController.PlaySound("win_baggage").TimeLeft();
        isStageComplete = true;
        kavuk.Play(AnimatorState.joy);
        PersonStories.SilenceEverybody();
        wumpo.StartSaying(AnimatorState.joy_1, () => kavuk.Play(AnimatorState.Idle1), Wording.Of(cheers));
    }

    // ---- what is wanted

    void PlayTaskPhraseSet() => wumpo.StartSaying(put, howMany[numberOfBags - PreflightBaggageTask.Least], ofColor[(int)taskColor], onConveyer);

    /// <summary>Each bag begins the wait anew: a child that gets on knows what is wanted.</summary>
    void AskAgainLater()
    {
        askingAgain?.Stop();
        askingAgain = Run(AskingAgain.With(PlayTaskPhraseSet));
    }

    IEnumerator HighlightingTaskColorBaggageRoutine()
    {
        while (!isTaskPassed)
        {
            yield return 5f;
            foreach (var bag in bagsOnShelf.Where(b => task.Accepts(b.BaggageColor))) bag.HighlightBaggageOnShelf();
        }
    }

    /// <summary>The hand taps a bag that is wanted.</summary>
    IEnumerator? TapNext(FingerSkeleton hand)
    {
        var bag = Array.Find(bagsOnShelf, b => b.collider.Enabled && !b.isOnConveyer && task.Accepts(b.BaggageColor));
        return bag == null ? null : hand.Tap(bag.look.Node);
    }

    public void NextLevel()
    {
        var saved = World.Current.Saved;
        if (saved.GetInt("FirstGameTwo") <= 1) saved.Set("FirstGameTwo", 1);
        GameProgress.Finish(CheckInBagsScene.Card);
    }
}
