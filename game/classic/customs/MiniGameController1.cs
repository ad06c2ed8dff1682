using Game.FingerTutorials;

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
    int count;

    public CustomsThing Find { get; private set; } = CustomsThing.Bottle;
    public bool IsOver { get; private set; }

    public IEnumerable<SlotMiniGameXRay1> Places => commonPanelImages.Concat(imagesOfForbiddendItems);

    /// <summary>What a child could take now.</summary>
    public DragableElementMiniGameXRayTwoPlus1? Next => Array.Find(imagesInsideBag, t => t.canTouch && t.canDrag);

    /// <summary>The hand brings it to its place, and Loffa tells what it is.</summary>
    public IEnumerator? ShowNext(FingerSkeleton hand)
    {
        return Next is { } next ? Show(next) : null;

        IEnumerator Show(DragableElementMiniGameXRayTwoPlus1 next)
        {
            Cues.Speak(next.Thing.Name);
            yield return way == UnpackingWay.Tap ? hand.Tap(next.Node) : hand.Drag(next.Node, next.Place);
        }
    }

    /// <summary>The scale in which a thing is shown.</summary>
    public float SizeOf(CustomsThing thing)
    {
        if (sizes == null) return 0.68f;
        var (room, its) = (sizes.GetSizeOfCommonItem(thing.Name), Pictures.Bounds(thing.Picture));
        return Math.Min(room.X / its.Width, room.Y / its.Height);
    }

    public void SetGame()
    {
        if (way == UnpackingWay.Tap) sizes ??= new NewVersionSizeSetter1();
        (count, IsOver) = (0, false);
        CustomsThing[] things = [.. CustomsThing.Common];
        CustomsThing[] finds = [Chance.OneIn(2) ? CustomsThing.Lizard : CustomsThing.Parrot, CustomsThing.Bottle, CustomsThing.Pistol, CustomsThing.Sword];
        Chance.Shuffle(things);
        foreach (var (place, thing) in Places.Zip(things[..(last + 1)].Concat(finds))) place.WaitFor(thing, SizeOf(thing));
        foreach (var (thing, place) in imagesInsideBag.Zip(commonPanelImages[..last])) thing.GetReady(place);
        Find = Draw(finds);
        listOfForbiddenThings.Add(Find);
        imagesInsideBag[last].GetReady(imagesOfForbiddendItems[Array.IndexOf(finds, Find)], isLocked: true);
    }

    /// <summary>A pet comes twice as often as each of the others.</summary>
    CustomsThing Draw(CustomsThing[] finds)
    {
        if (way == UnpackingWay.Tap) listOfForbiddenThings.Clear();     // there it may come again
        if (finds.All(listOfForbiddenThings.Contains)) listOfForbiddenThings.RemoveAll(f => f != Find);
        CustomsThing[] unused = [.. finds.Prepend(finds[0]).Where(f => !listOfForbiddenThings.Contains(f))];
        return Chance.Of(unused);
    }

    /// <summary>A thing lies in its place.</summary>
    public void Count()
    {
        count++;
        if (count == last - 1) imagesInsideBag[last].Unlock();
        if (count == last) After(1, () => IsOver = true);
    }
}
