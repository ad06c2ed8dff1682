using Airport.Story;

/// <summary>
/// The family shows its passports, one after another. In one visit the child finds the right passport on a tray, in
/// another the right stamp for it.
/// </summary>
public sealed class Scene10 : DragGame, IStoryChapter
{
    public enum GameType { drag, stamp }

    const string home = "Hawaii";
    const float hintPeriod = 3;
    static readonly GameCard card = GameCard.Of(Scenes.Scene10)! with { SetsHint = false };

    /// <summary>The backdrops behind the window, called like the places.</summary>
    public required Node[] cities;
    public required Animator passportsPanel;
    /// <summary>In the order of the turns: passports on the tray; open passports, and the ink in them.</summary>
    public required DragGame_Child[] PanelPassports;
    public required DragGame_Parent[] passports;
    public required Node[] inks;
    public required DragGame_Child[] stamps;
    public required Node table;
    /// <summary>The officer takes passports, too.</summary>
    public required DragGame_Parent desk;
    public required AudioSource Steps;

    public GameType gameType { get; private set; }
    public PlayerType currentPlayer { get; private set; }

    Family family = null!;
    PlayerController officer = null!;
    int turn;
    /// <summary>The officer tells that it was a wrong one, and nothing can be taken.</summary>
    bool isSay;
    Routine? greeting, asking, hint, giving;
    WrongAnswer wrong = null!;

    protected override void OnStart()
    {
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        gameType = (GameType)Chance.Below(2);
        Log.Info($"passport check: {gameType}");
        string city = World.Current.Saved.GetString(Destinations.NameKey) is { Length: > 0 } saved ? saved : home;
        foreach (var backdrop in cities) backdrop.On = backdrop.Name == city;

        OnDropCorrect.Add(this, drop => Drop(drop.Element));
        OnTapCorrect += Tap;
        family = new("Loffa", mama: "WumpoMama", papa: "WumpoPapa");
        family.Sort();
        officer = Helpers.Find<PlayerController>("Giraffe")!;
        wrong = new() { say = () => Correct("gf-3"), wish = () => Correct(Question), peace = 0 };      // she looks at each one
        Run(Process());
    }

    protected override void OnDestroy() => OnTapCorrect -= Tap;
    protected override void OnUpdate() => UpdateHard();

    // ---- the story

    IEnumerator Process()
    {
        var (lofa, kavuk, mama, papa) = (family.lofaController, family.kavukController, family.mamaController, family.papaController);
        yield return 0.5f;
        foreach (var child in family.Children) child.WalkSetWalkAnimType(WalkAnimType.SpecRun);
        PlaySteps(true);
        mama.Walk("TableWayPoint");
        yield return 1f;
        kavuk.Walk("KavukWayPoint");
        yield return 1f;
        lofa.Walk("LofaWayPoint");
        papa.Walk("PapaWayPoint");
        yield return Wait.While(lofa.WalkCheck);
        PlaySteps(false);

        LookAt(lofa, Camera.Main!.Node);      // she speaks to the child
        yield return lofa.Says("hp-16", pause: 0);
        Eyes(lofa).LookAtStop();
        greeting = Run(officer.Says("gf-1", pause: 0));
        yield return Wait.While(() => family.All.Any(who => who.walkNow));

        foreach (var (who, name, taking) in new[] { (mama, "Mama", 2.5f), (kavuk, "Kavuk", 1), (lofa, "Lofa", 1), (papa, "Papa", 2.25f) })
        {
            if (turn > 0) yield return ComeUp(who);
            currentPlayer = who.playerType;
            yield return Check();

            if (who == papa) yield return officer.Says("gf-4", pause: 0);
            who.animPlayer!.Play(name + "TakePassport");
            yield return taking;
            Eyes(who).LookAtStop();
            PlaySteps(true);
            who.Walk("FinishWayPoint");
            turn++;
        }
        World.Current.Saved.Set("PassportGameType", gameType == GameType.drag ? 1 : 0);
        yield return 4f;
        if (!MinigamesLoader.PlayIsRandomLevel) PlaySteps(false);
        GameProgress.Finish(card);
    }

    /// <summary>While the one before still leaves.</summary>
    IEnumerator ComeUp(PlayerController who)
    {
        who.Walk("TableWayPoint");
        LookAt(officer, who.Node);
        yield return Wait.While(who.WalkCheck);
        PlaySteps(false);
    }

    /// <summary>From the child's part to the officer's stamp.</summary>
    IEnumerator Check()
    {
        if (gameType == GameType.stamp)
        {
            foreach (var passport in passports) passport.Node.On = passport == passports[turn];
            table.On = true;
        }
        else
        {
            if (turn == 0) yield return BringTray();
            StartHint();
        }
        OverrideLevelParams(1, false, "", family.lofaController);
        StartGame();
        asking = Run(Ask());
        yield return Wait.While(() => game);
        yield return giving;
        yield return 0.5f;

        officer.animPlayer!.Trigger("Stamp");
        yield return 0.3f;
        AudioController.PlaySound("shtamp");
        yield return 1.5f;
        yield return asking;
    }

    /// <summary>A quick child need not wait until that is said.</summary>
    IEnumerator Ask()
    {
        yield return greeting;
        if (game) yield return officer.Says("gf-2", pause: 0);
        if (game && turn == 0 && gameType == GameType.stamp) yield return officer.Says(Question, pause: 0);     // nobody has spoken of stamps yet
    }

    IEnumerator BringTray()
    {
        passportsPanel.Play("PanelIn");
        AudioController.PlaySound("Zvyk zaleta");
        yield return 1.5f;
        foreach (var passport in PanelPassports) passport.SetDefaultPosition();
    }

    static EyesAdjuster Eyes(PlayerController who) => who.Node.Need<EyesAdjuster>();

    static void LookAt(PlayerController who, Node target)
    {
        Eyes(who).SetTarget(target);
        Eyes(who).LookAtStart();
    }

    void PlaySteps(bool on)
    {
        if (on) AudioController.PlaySound("story running steps", Steps, loop: true);
        else Steps.Stop();
    }

    // ---- what the child brings

    DragGame_Child[] Things => gameType == GameType.drag ? PanelPassports : stamps;

    /// <summary>The officer and an open passport take anything; whose it is comes out then.</summary>
    public override bool CheckIsDropCorrect(DragGame_Parent? hit2, Node? hit) =>
        hit2 != null && hit?.Get<DragGame_Child>() is { } thing && (hit2.type == thing.type || hit2.type == PlayerType.other);

    void Drop(DragGame_Child thing)
    {
        if (thing.type == currentPlayer)
        {
            TakeRight(thing);
            if (gameType == GameType.drag) thing.placed = false;        // back to the tray
            return;
        }
        partsLeft++;
        thing.placed = false;
        Refuse();
    }

    bool Tap(DragGame_Child thing)
    {
        if (!game) return false;
        if (thing.type != currentPlayer)
        {
            Refuse();
            return false;
        }
        TakeRight(thing);
        if (gameType == GameType.drag) Run(MoveBack(thing.Node));
        return true;
    }

    void TakeRight(DragGame_Child thing)
    {
        ShowHint = false;
        hint?.Stop();
        AudioController.PlaySound("right");
        if (gameType == GameType.drag) GivePassport();
        else giving = Run(Imprint(thing));
    }

    /// <summary>Down, up, and there is the sign.</summary>
    IEnumerator Imprint(DragGame_Child stamp)
    {
        stamp.isInMoveNow = true;
        yield return Glide(stamp.Node, () => inks[turn].Place, Home, pull: 14);
        AudioController.PlaySound("shtamp");
        inks[turn].On = true;
        yield return 0.3f;
        stamp.isInMoveNow = false;
        yield return MoveBack(stamp.Node);
        yield return 0.5f;
        GivePassport();
    }

    public void GivePassport()
    {
        foreach (var stamp in stamps)
        {
            stamp.Node.SetParent(stamp.parent);
            stamp.Node.LocalPosition = default;
        }
        table.Need<FadesIn>().Leave();
        var (who, name) = currentPlayer switch
        {
            PlayerType.lOfa => (family.lofaController, "Lofa"), PlayerType.kavuk => (family.kavukController, "Kavuk"),
            PlayerType.mama => (family.mamaController, "Mama"), _ => (family.papaController, "Papa"),
        };
        who.animPlayer!.Play(name + "GivePassport");
    }

    void Refuse()
    {
        if (!isSay) wrong.Give();
    }

    /// <summary>"That is not right!" Until that is said nothing can be taken.</summary>
    void Correct(string phrase)
    {
        isSay = true;
        SwitchPassportColliders(false);
        Run(Say(phrase));
    }

    IEnumerator Say(string phrase)
    {
        officer.StopTalking();
        yield return officer.Says(phrase, pause: 0);
        isSay = false;
        SwitchPassportColliders(true);
        StartHint();
    }

    void SwitchPassportColliders(bool on)
    {
        foreach (var thing in Things) Touchable(thing, on);
    }

    public override IEnumerator MoveBack(Node item)
    {
        yield return base.MoveBack(item);
        if (isSay) Touchable(item.Need<DragGame_Child>(), false);
    }

    // ---- help

    void StartHint()
    {
        hint?.Stop();
        ShowHint = true;
        hint = Run(ActivateCurrentHint());
    }

    IEnumerator ActivateCurrentHint()
    {
        while (ShowHint)
        {
            DragGame_Hint();
            yield return hintPeriod;
        }
    }

    /// <summary>The right one hops.</summary>
    void DragGame_Hint() => Wanted?.Get<Animator>()?.Trigger("hint");

    DragGame_Child? Wanted => Array.Find(Things, t => t.type == currentPlayer);

    public (DragGame_Child Thing, DragGame_Parent Goal)? Next() =>
        game && partsLeft > 0 && !isSay && Wanted is { } thing ? (thing, gameType == GameType.drag ? desk : passports[turn]) : null;

    /// <summary>What the hand shows. A child has time to think once the officer has asked.</summary>
    public (DragGame_Child Thing, DragGame_Parent Goal)? Help() => asking is { IsRunning: true } ? null : Next();

    public void AskAgain() => Run(officer.Says(Question, pause: 0));

    /// <summary>"Your passport, please!" or "Which stamp fits?"</summary>
    string Question => gameType == GameType.drag ? "gf-2" : "gf-5";
}
