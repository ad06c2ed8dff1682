namespace Airport.Cabin;

/// <summary>
/// What the rounds of the stewardess share in every build where the child taps things: a cloud shows a wish, and the child
/// looks for it among what she offers. A wrong thing gets a friendly answer.
/// </summary>
public abstract class ServiceGame : Component
{
    public required Camera view;
    public required PersonBase stewardess;
    public required TrolleyThing[] things;

    /// <summary>Who is being served.</summary>
    public WishingPassenger? Current { get; private set; }
    bool isCurrentPassengerSatisfied;
    WrongAnswer wrong = null!;

    /// <summary>What the child should tap now.</summary>
    protected virtual Node? Next => Current is { Wish: { } wish } && !isCurrentPassengerSatisfied ? wish.Node : null;

    protected override void OnStart()
    {
        foreach (var thing in things) thing.OnTap.Add(this, CheckWish);
    }

    /// <summary>Everybody wishes for something else, as long as there are enough things.</summary>
    protected static void DealWishes(IReadOnlyList<WishingPassenger> passengers, IEnumerable<TrolleyThing> from)
    {
        TrolleyThing[] wishes = [.. from];
        Chance.Shuffle(wishes);
        for (int i = 0; i < passengers.Count; i++) passengers[i].SetWishUp(wishes[i % wishes.Length]);
    }

    /// <summary>The passenger mumbles, and dreams of the wish until the child has found it.</summary>
    protected IEnumerator Find(WishingPassenger passenger)
    {
        Current = passenger;
        isCurrentPassengerSatisfied = false;
        passenger.SetActiveWishCloud(true);
        LetThingsBeTapped(true);
        wrong = new() { say = () => Say("sds-35"), wish = passenger.WishAgain };
        var asking = Run(Ask(passenger));
        yield return Wait.Until(() => isCurrentPassengerSatisfied);
        asking.Stop();
    }

    /// <summary>Nobody mumbles into what the stewardess says.</summary>
    static IEnumerator Ask(WishingPassenger passenger)
    {
        yield return Wait.While(AudioControllerHelper.IsVoiceSpeaking);
        passenger.Mumble();
        yield return AskingAgain.With(passenger.WishAgain);
    }

    void CheckWish(TrolleyThing thing)
    {
        if (Current == null || isCurrentPassengerSatisfied) return;
        AudioController.PlaySound("knopka 1");
        if (thing != Current.Wish)
        {
            Current.Do(AnimatorState.sadness);
            wrong.Give();
            return;
        }
        isCurrentPassengerSatisfied = true;
        LetThingsBeTapped(false);
    }

    protected virtual void Say(string line) => stewardess.StartSaying(line);

    void LetThingsBeTapped(bool on)
    {
        foreach (var thing in things) thing.Node.Need<Collider>().Enabled = on;
    }
}
