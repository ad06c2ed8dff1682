using Airport.Story;

/// <summary>The child packs everything into the bag of its owner. Loffa tells whose it is.</summary>
public sealed class Scene3 : DragGame, IStoryChapter
{
    /// <summary>What Loffa says about each thing, in the order of <see cref="Items"/>.</summary>
    static readonly IReadOnlyList<string> phrases =
    [
        "Put the sunglasses in dad's bag", "This is dad's newspaper", "Camera takes dad", "This is dad's alarm clock",
        "Put the suit in dad's bag", "Passports takes dad", "This is dad's flashlight", "Put the flip-flops in dad's bag",
        "This is mother's dress", "This is mother's hat", "Put the shoes in mother's bag", "Put the necklace in mother's bag",
        "This is mother's handbag", "Put the towel in mother's bag", "Binoculars takes mom", "Laptop takes mom",
        "It is Loffa's umbrella", "Put the bear in Loffa's bag", "Put swimsuit in Loffa's bag", "Rubber ring takes Loffa",
        "It is Loffa's panama", "Ball takes Loffa", "This is Loffa's phone", "Put the coloring pens in Loffa's bag",
        "This is Kavi's ship", "This is Kavi's notebook", "Put the bucket in Kavi's bag", "Put the shovel in Kavi's bag",
        "This is Kavi's Dinosaur", "Watering can takes Kavi", "Shorts takes Kavi", "Put the toy car in Kavi's bag",
    ];

    /// <summary>Above a bag, where a thing is seen before it sinks; and in it.</summary>
    static readonly Vector2 over = new(0, 2.1f), inside = new(0, 0.5f);

    public required DragGame_Parent[] bags;
    /// <summary>Where things lie on the bed.</summary>
    public required Node[] places;
    Family family = null!;
    WrongAnswer wrong = null!;
    /// <summary>What Loffa says right now.</summary>
    Routine? line;
    /// <summary>The one that the hand shows, until something is packed.</summary>
    DragGame_Child? next;

    protected override void OnStart()
    {
        OnItemTaken.Add(this, Take);
        OnDropCorrect.Add(this, drop =>
        {
            next = null;
            Run(Sink(drop.Element, drop.Parent));
        });
        OnHelperFirst.Add(this, Hint);
        family = new();
        family.Sort();
        Scatter();
        wrong = new() { say = () => Speak("Not right"), wish = AskAgain };
        Run(Process());
    }

    protected override void OnUpdate() => UpdateHard();
    protected override void OnDestroy() => ItemSpawn.Hide();

    void IStoryChapter.DestroyItemsDelayed()
    {
        SoundMusicController.End();
        ItemSpawn.Forget();
    }

    void Scatter()
    {
        var things = ItemSpawn.items.ToArray();
        Chance.Shuffle(things);
        foreach (var (thing, place) in things.Zip(places))
        {
            thing.Node.Place = place.Place;
            thing.SetDefaultPosition();
        }
    }

    IEnumerator Process()
    {
        var lofa = family.lofaController;
        foreach (var child in family.Children) child.Sit();
        OverrideLevelParams(ItemSpawn.items.Count(), false, "", lofa);
        StartGame();
        yield return 0.5f;
        if (line == null) Speak("At first, it is necessary");       // a quick child has taken something already
        yield return Wait.While(() => game);
        yield return 1f;
        yield return Wait.Until(() => ItemSpawn.items.All(t => !t.Node.On));        // the last one may have a long way into its bag

        yield return line;
        var cheer = Run(lofa.SaysOneOf("All things collected", "It is so funny to prepare to travel", "The great adventure is waiting for us"));
        foreach (var child in family.Children) child.GetUp();
        foreach (var (who, name) in family.All.Zip(["Lofa", "Kavuk", "Mama", "Papa"])) who.animPlayer!.Play("leaving_the_room_" + name);
        yield return 2.5f;
        yield return cheer;
        StoryWay.GoOn(Scenes.Scene4);
    }

    // ---- things

    void Take(DragGame_Child thing)
    {
        AudioController.PlaySound("click4");
        foreach (var who in family.All) who.Node.Need<FigureRenderer>().Watched = thing.Node;
        TellWhose(thing);
    }

    void TellWhose(DragGame_Child thing)
    {
        if ((int)thing.item < phrases.Count) Speak(phrases[(int)thing.item]);
    }

    void Speak(string words)
    {
        line?.Stop();
        SoundEffectsController.StopAll();
        line = Run(family.lofaController.Says(words, pause: 0));
    }

    /// <summary>In a wrong bag it does not stay, and the right one answers.</summary>
    public override bool CheckIsDropCorrect(DragGame_Parent? hit2, Node? hit)
    {
        bool right = base.CheckIsDropCorrect(hit2, hit);
        if (!right && hit?.Get<DragGame_Child>() is { } thing)
        {
            next = thing;
            PlaceOf(thing)?.Shake();
            wrong.Give();
        }
        return right;
    }

    /// <summary>Over the opening first, then down between the two halves of the bag.</summary>
    IEnumerator Sink(DragGame_Child thing, DragGame_Parent bag)
    {
        (thing.isInMoveNow, thing.isNeedChangeSize) = (true, false);
        yield return thing.Node.MoveAtSpeed(bag.Node.Place + over, 9);
        thing.isNeedChangeSize = true;      // only now it gets smaller
        thing.Land();
        yield return thing.Node.MoveTo(bag.Node.Place + inside, 0.35f).With(Eases.InQuad);
        thing.Node.On = false;
        bag.Shake();
        AudioController.PlaySound("right");
    }

    // ---- help

    protected override DragGame_Parent? PlaceOf(DragGame_Child thing) => Array.Find(bags, b => b.type == thing.type);

    /// <summary>Something that still lies on the bed, and its bag.</summary>
    public (DragGame_Child Thing, DragGame_Parent Goal)? Next()
    {
        if (!game) return null;
        if (next == null && ItemSpawn.items.Where(t => !t.placed).ToArray() is { Length: > 0 } rest) next = Chance.Of(rest);
        return next != null && PlaceOf(next) is { } bag ? (next, bag) : null;
    }

    public void AskAgain()
    {
        if (Next() is var (thing, _)) TellWhose(thing);
    }

    void Hint()
    {
        if (Next() is not var (thing, bag)) return;
        thing.Shake();
        bag.Shake();
    }
}
