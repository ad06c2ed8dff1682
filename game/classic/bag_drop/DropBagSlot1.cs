using Game.FingerTutorials;
using static Airport.Classic.Cues;

namespace Airport.Classic.BagDrop;

/// <summary>The four places of the belt. Loffa counts the bags on them, and when there are enough she asks for the button.</summary>
public sealed class DropBagSlot1 : Component
{
    /// <summary>Seconds until somebody helps a child that waits.</summary>
    public const float HintAfter = 6;
    const float laterReminders = 14;

    public required Node[] slots;
    public required BagColorAndSizeInstaller1 task;
    public required ControllerOfSounds1 voice;
    public required LuggageCompartmentMain hall;

    readonly List<BagItem1> bags = [];
    WrongAnswer wrong = null!;
    float timer, reminder = 1;
    Routine? asking;

    public bool IsTwoPlus { get; } = ChosenCountryAndGameModeContainer1.IsTwoPlusChosen;
    /// <summary>The task was shown, and the belt stands.</summary>
    public bool IsTouchable;
    public bool IsOpen => IsTouchable && !hall.Pause;
    public int Count => bags.Count;
    public bool Holds(BagItem1 bag) => bags.Contains(bag);
    public bool IsRight => Count == task.NumberOfBagsToCollect && bags.All(task.IsRight);

    protected override void OnWake() => wrong = new() { say = () => LetLoffaSpeak("TryOnceMore"), wish = voice.AdvertOfBags };

    /// <summary>From a little above the belt down to the edge of the window; higher up stand the bags of the lowest shelf.</summary>
    public bool Catches(Vector2 finger) => finger.Y < Node.Place.Y + 1.1f;

    /// <summary>A child that waits may have forgotten what was wanted.</summary>
    public void AskAgain()
    {
        asking?.Stop();
        asking = Run(AskingAgain.With(() => { if (IsOpen && !IsRight) voice.AdvertOfBags(); }));
    }

    /// <summary>The child plays: nobody needs to remind it.</summary>
    public void Touched()
    {
        timer = 0;
        voice.ChildPlays();
        AskAgain();
    }

    public void OnTap(BagItem1 bag)
    {
        if (Holds(bag) || Count == task.NumberOfBagsToCollect) return;
        if (task.IsRight(bag))
        {
            Touched();
            AudioController.PlaySound("Bagaj na eskalator");
            Take(bag);
            return;
        }
        bag.Node.PunchAngle(10, 0.5f, swings: 4);
        wrong.Give();
    }

    public void OnDrop(BagItem1 bag, Touch touch)
    {
        Touched();
        bool hops = OnlyTaps.CountDrag(touch) && WantsToHop(bag);
        int place = bags.IndexOf(bag);
        if (place >= 0 && hops)
        {
            DecrementCurrChildrenCounter(bag);
            bag.GoHome();
        }
        else if (place >= 0) bag.GoTo(slots[place]);        // it was not pulled off, wherever the finger is
        else if ((hops || !touch.Lost && Catches(touch.World)) && Count < slots.Length)
        {
            SoundManager1.Instanse?.SoundPlay("Bag");
            Take(bag);
        }
        else bag.GoHome();
    }

    /// <summary>Whoever only taps gets on, too: right bags hop onto the belt by themselves, and back what is too much there.</summary>
    bool WantsToHop(BagItem1 bag)
    {
        int missing = task.NumberOfBagsToCollect - Count;
        return Holds(bag) ? missing < 0 || !task.IsRight(bag) : missing > 0 && task.IsRight(bag);
    }

    /// <summary>A bag was taken off again: the others close the gap.</summary>
    public void DecrementCurrChildrenCounter(BagItem1 bag)
    {
        int place = bags.IndexOf(bag);
        bags.Remove(bag);
        for (int i = place; i < Count; i++) bags[i].GoTo(slots[i], 1);
        if (Count > 0) LetLoffaSpeak(Count.ToString());
    }

    void Take(BagItem1 bag)
    {
        bag.GoTo(slots[Count]);
        bags.Add(bag);
        GameOneServiceContainer1.AddCollorAndTypeOfBag(bag.currentCollor, bag.typeOfBag);
        LetLoffaSpeak(Count.ToString());
    }

    public void Clear()
    {
        foreach (var bag in bags) bag.GoHome(0);
        bags.Clear();
        timer = 0;
    }

    /// <summary>The hand brings a bag, takes a wrong one away, or presses the button.</summary>
    public IEnumerator? ShowNext(FingerSkeleton hand)
    {
        if (!IsOpen) return null;
        if (IsRight) return hand.Tap(voice.button.Node);
        if ((bags.Find(b => !task.IsRight(b)) ?? bags.ElementAtOrDefault(task.NumberOfBagsToCollect)) is { } tooMuch)
            return hand.Drag(tooMuch.Node, PointingHand.PlaceOf(tooMuch.Node) + tooMuch.Home - tooMuch.Node.Place);        // it stands on its 0/0, and is held in the middle
        return hand.Drag(task.bags.First(b => task.IsRight(b) && !Holds(b)).Node, slots[Count]);
    }

    protected override void OnUpdate()
    {
        if (!IsOpen || !IsSaid) return;
        timer += Time.Delta;
        if (IsRight)
        {
            if (timer < reminder) return;
            (timer, reminder) = (0, laterReminders);
            LetLoffaSpeak("NowCheck");
        }
        else if (timer >= HintAfter)
        {
            timer = 0;
            foreach (var bag in task.bags.Where(b => IsTwoPlus && task.IsRight(b) && !Holds(b))) bag.Shake();
        }
    }
}
