using Airport.Classic;
using Game.FingerTutorials;
using static Airport.Classic.Cues;
using Button = Assets._Scripts.All.Button;

namespace Assets._Scripts.Game.G2InBag;

/// <summary>Leads through the packing game: bag after bag to the scanner, and back to the ticket hall.</summary>
public sealed class GameController1 : Component
{
    static readonly PerRun<int> countOfGames = new();

    public required XRay1 XRay;
    public required Convayor1 Convayor;
    public required Porter1 Porter;
    public required Choser1 Choser;
    public required Button ButtonLeft, ButtonRight;
    /// <summary>Where found things fly to: the lower half of the screen.</summary>
    public required Node bagOnScreen;

    public ArrowHelp help = null!;
    /// <summary>For bigger children; the youngest see things shake.</summary>
    ShowsNextStep? hand;
    readonly WrongAnswer wrong;
    Routine? asking;

    public GameController1() => wrong = new() { say = () => LetLoffaSpeak("TryOnceMore"), wish = ShowWanted };

    public bool isTwoPlusChosen { get; } = ChosenCountryAndGameModeContainer1.IsTwoPlusChosen;

    protected override void OnStart()
    {
        ButtonLeft.OnClick += () => TurnPage(Choser.MoveLeft);
        ButtonRight.OnClick += () => TurnPage(Choser.MoveRight);
        AudioControllerHelper.PlayRandomMainTheme(0.35f);
        AdsManager.HideSmallBanner();       // it would lie on the shelf
        if (!isTwoPlusChosen) hand = Node.Add(new ShowsNextStep { next = NextStep, patience = 10 });
        Run(Play());
    }

    void TurnPage(Action turn)
    {
        turn();
        SoundManager1.Instanse?.SoundPlay("ScanerList");
        (ButtonLeft.Node.On, ButtonRight.Node.On) = (Choser.CanLeft, Choser.CanRight);
    }

    // ---- the story

    IEnumerator Play()
    {
        yield return null;      // everybody is there
        After(LetLoffaSpeak("LetSeeWhatInside") + 0.1f, () => { if (IsSaid) LetLoffaSpeak("DragItemOnScanner"); });
        foreach (var bag in ChooseBags())
        {
            Porter.TakeBag();
            Convayor.InitBag(bag);
            XRay.QuestInit(bag);
            yield return 0.5f;      // so that one sees which bag comes
            yield return Porter.DropBag();
            yield return Convayor.BagOnConveyor();
            yield return Convayor.BagGoToXray(XRay.Node);
            yield return XRay.Scan();
            AskAgain();
            yield return Wait.While(() => XRay.Wanted.Any());
            if (isTwoPlusChosen) yield return 1.1f;     // the last thing flies into it
            XRay.XRayOff();
            yield return Convayor.ConveyorGo();
        }
        SoundManager1.Instanse?.SoundPlay("WinScaner");
        yield return LetLoffaSpeak(Chance.Of(["AllThingsCollected", "AllThingsCollected2", "WaitingWonderfulHoliday"]));
        // the next game has a bag more, but only once before the program ends
        if (countOfGames.Value++ == 0) PlayerSettings1.Instance.PlayedGameInGame2();
        GoToTicketHall();
    }

    /// <summary>Those of the bag drop, and as many others as are needed.</summary>
    IEnumerable<BagOnTrack1> ChooseBags()
    {
        int count = PlayerSettings1.Instance.GetCountOfPlayedGameInGame2();
        List<BagOnTrack1> bags = [.. GameOneServiceContainer1.ChosenBags];
        GameOneServiceContainer1.Nullable();
        while (bags.Count < count) bags.Add(new((ColorEnums1)Chance.Below(4), (TypeOfBagsEnum1)Chance.Below(5)));
        Chance.Shuffle(bags);
        foreach (var bag in bags.Take(count))
        {
            bag.SetRandomIndexes(Choser.items.Length);
            yield return bag;
        }
    }

    // ---- what the child brings

    /// <summary>For the youngest: a tap is enough.</summary>
    public void Tap(Item1 item)
    {
        if (!XRay.Wanted.Any() || Pack(item)) return;
        item.Node.PunchAngle(10, 0.5f, swings: 4);
        wrong.Give();
    }

    /// <returns>False: it does not belong there.</returns>
    public bool Drop(Item1 item, Touch touch)
    {
        if (XRay.Shadow.WorldBounds.Overlaps(item.Node.Need<Sprite>().WorldBounds) && Pack(item))
        {
            SoundManager1.Instanse?.SoundPlay("Right");
            return true;
        }
        bool isRight = XRay.Wanted.Contains(item.SpriteId);     // only not brought to the scanner
        if (!isRight || !OnlyTaps.IsTap(touch)) SoundManager1.Instanse?.SoundPlay("Wrong");
        if (isRight) hand?.ShowNow();
        else if (XRay.Wanted.Any()) wrong.Give();
        return false;
    }

    IEnumerator? NextStep(FingerSkeleton hand)
    {
        if (help.Way is { } arrow) return hand.Tap(arrow.Node);
        var inView = XRay.Wanted.Where(id => Choser1.PageOf(id) == Choser.Page).ToArray();
        return inView.Length == 0 ? null : hand.Drag(Choser.items[inView[0]].Node, XRay.Shadow.Node);
    }

    /// <summary>The youngest have no hand: while they wait, Loffa tells them twice more what to do.</summary>
    void AskAgain()
    {
        asking?.Stop();
        if (isTwoPlusChosen) asking = Run(AskingAgain.With(() => { if (XRay.Wanted.Any()) LetLoffaSpeak("DragItemOnScanner"); }));
    }

    /// <summary>The page with the next thing comes, or if it is in view, the thing shakes.</summary>
    void ShowWanted()
    {
        if (help.Way == null)
        {
            if (hand != null) hand.ShowNow(); else LetLoffaSpeak("DragItemOnScanner");
            foreach (int id in XRay.Wanted.Where(id => Choser1.PageOf(id) == Choser.Page)) Choser.items[id].Node.PunchSize(0.2f, 2.5f, swings: 8);
            return;
        }
        if (!isTwoPlusChosen) LetLoffaSpeak("UseTheAsrrows");
        help.ShowWay();
    }

    bool Pack(Item1 item)
    {
        if (!XRay.CompareWith(item.SpriteId)) return false;
        item.FlyTo(bagOnScreen.Place);
        AskAgain();
        LetLoffaSpeak(XRay.Wanted.Any() ? "KeepGoing" : Chance.OneIn(2) ? "Well Done" : "Excellent");
        return true;
    }
}
