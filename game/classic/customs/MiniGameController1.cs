using Game.FingerTutorials;
using static Airport.Classic.Cues;

namespace Airport.Classic.Customs;

/// <summary>How things get to their places. The check plays the first way; a scene may choose one of the two older ones.</summary>
public enum UnpackingWay
{
    Drag,
    /// <summary>A tap is enough: they fly.</summary>
    Tap,
    /// <summary>For bigger hands: things hang farther from the finger, and their places only pulse.</summary>
    DragWide,
}

/// <summary>
/// The unpacking. Nine things and a find lie in the suitcase, and each has a shadow around it. When eight things are in
/// their places the find may be taken too; whichever comes next ends the game.
/// </summary>
public sealed class MiniGameController1 : Component
{
    const int last = 9;
    /// <summary>Things that were only tapped or brought elsewhere, until the hand shows how.</summary>
    const int triesToHand = 2;

    /// <summary>The tenth lies there as the find.</summary>
    public required DragableElementMiniGameXRayTwoPlus1[] imagesInsideBag;
    /// <summary>Places around the suitcase; no thing belongs to the tenth.</summary>
    public required SlotMiniGameXRay1[] commonPanelImages;
    /// <summary>Places of pet, bottle, pistol and sword.</summary>
    public required SlotMiniGameXRay1[] imagesOfForbiddendItems;
    /// <summary>The finds of this visit: none comes twice while there are others.</summary>
    public readonly List<CustomsThing> listOfForbiddenThings = [];
    public UnpackingWay way;
    /// <summary>null: all things have the same scale.</summary>
    public ISizeSetter1? sizes;
    public ShowsNextStep help = null!;
    int count, missed;
    bool isDrawn;
    CustomsThing[] finds = [];
    Routine? asking;

    public CustomsThing Find { get; private set; } = CustomsThing.Bottle;
    public bool IsOver { get; private set; }

    public IEnumerable<SlotMiniGameXRay1> Places => commonPanelImages.Concat(imagesOfForbiddendItems);

    /// <summary>What a child could take next.</summary>
    public DragableElementMiniGameXRayTwoPlus1? Next => Array.Find(imagesInsideBag, t => t.canTouch);

    /// <summary>The hand brings it to its place.</summary>
    public IEnumerator? ShowNext(FingerSkeleton hand) =>
        Next is not { } next ? null : way == UnpackingWay.Tap ? hand.Tap(next.Node) : hand.Drag(next.Node, next.Place);

    protected override void OnEnable() => AskForNext();

    /// <summary>A child that waits hears what the next thing is.</summary>
    void AskForNext()
    {
        asking?.Stop();
        asking = Run(AskingAgain.With(() => { if (Next is { } next) Speak(next.Thing.Name); }));
    }

    /// <summary>A thing was let go, but not over its place.</summary>
    /// <returns>True: this child only taps, and the thing flies by itself.</returns>
    public bool Missed(Touch touch)
    {
        if (++missed >= triesToHand) help.ShowNow();
        return OnlyTaps.CountDrag(touch);
    }

    /// <summary>The scale in which a thing is shown.</summary>
    public float SizeOf(CustomsThing thing)
    {
        if (sizes == null) return 0.68f;
        var (room, its) = (sizes.GetSizeOfCommonItem(thing.Name), Pictures.Bounds(thing.Picture));
        return Math.Min(room.X / its.Width, room.Y / its.Height);
    }

    /// <param name="seen">What the x-ray has shown: it lies in the suitcase, too.</param>
    public void SetGame(params CustomsThing[] seen)
    {
        if (!isDrawn) DrawFind();
        isDrawn = false;
        if (way == UnpackingWay.Tap) sizes ??= new NewVersionSizeSetter1();
        (count, IsOver) = (0, false);
        CustomsThing[] things = [.. CustomsThing.Common];
        Chance.Shuffle(things);
        things = [.. things.OrderByDescending(seen.Contains)];
        foreach (var (place, thing) in Places.Zip(things[..(last + 1)].Concat(finds))) place.WaitFor(thing, SizeOf(thing));
        foreach (var (thing, place) in imagesInsideBag.Zip(commonPanelImages[..last])) thing.GetReady(place);
        imagesInsideBag[last].GetReady(imagesOfForbiddendItems[Array.IndexOf(finds, Find)], isLocked: true);
    }

    /// <summary>Thinks of the next find. A pet comes twice as often as each of the others.</summary>
    public CustomsThing DrawFind()
    {
        finds = [Chance.OneIn(2) ? CustomsThing.Lizard : CustomsThing.Parrot, CustomsThing.Bottle, CustomsThing.Pistol, CustomsThing.Sword];
        if (way == UnpackingWay.Tap) listOfForbiddenThings.Clear();     // there it may come again
        if (finds.All(listOfForbiddenThings.Contains)) listOfForbiddenThings.RemoveAll(f => f != Find);
        CustomsThing[] unused = [.. finds.Prepend(finds[0]).Where(f => !listOfForbiddenThings.Contains(f))];
        Find = Chance.Of(unused);
        listOfForbiddenThings.Add(Find);
        isDrawn = true;
        return Find;
    }

    /// <summary>A thing lies in its place.</summary>
    public void Count()
    {
        count++;
        missed = 0;
        AskForNext();
        if (count == last - 1) imagesInsideBag[last].Unlock();
        if (count == last) After(1, () => IsOver = true);
    }
}
