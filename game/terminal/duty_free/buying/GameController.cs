/*
 * Plays one customer's turn, or the last one's way out. OnStart reads the turn from the shared
 * DutyFreeInfo, puts out the goods and starts one of two routines. GameRoutine sees the previous
 * customer out, brings in the next, has the wish spoken and only then lets goods be tapped.
 * HandleThingClick judges the taps, and after the right one the cashier's line sets the flag
 * GameRoutine waits for. The routine then moves the shared index on and leaves for a payment
 * scene.
 */
namespace Korvo.DutyFree.Buying;

/// <summary>
/// In the shop: the one who has paid walks out, the next one wishes for a thing, the child finds it, and off to the till.
/// The scene opens anew for each of the family, and once more for the last one's way out.
/// </summary>
public sealed class GameController : Component
{
    const string steps = "shagi";

    public required Thing[] things, _clothes;
    public required Node[] placesForThings, _placesForClothes;
    /// <summary>In the order in which they buy.</summary>
    public required PersonBase[] wumpoFamily;
    public required PersonBase cashier;
    public required Node[] bags;
    public required DutyFreeInfo dutyFreeInfo;
    public required Node entryWalkPoint, exitWalkPoint, till;
    public required WantItem[] helperCloud;
    /// <summary>Seconds until the wished thing hops, and from then until the hand comes.</summary>
    public float _showHintDelay = 4, _showfingerDelay = 4;

    /// <summary>
    /// Stays null when the scene opens only for the last way out.
    /// </summary>
    public Thing? currentWishThing { get; private set; }
    /// <summary>
    /// Later than the customer's IsThingBought: that one blocks further taps at once, this one lets
    /// the story go on when the cashier calls back.
    /// </summary>
    public bool isAppropriateItemBought { get; private set; }
    Routine? asking, reaction;
    WrongAnswer wrong = null!;

    /// <summary>Stays as it is for a child on the way out, when the shop is ready for the next visit already.</summary>
    int Turn { get; set; }
    /// <summary>
    /// Only for a real turn: after the last customer, Turn equals the length of the family and this
    /// would be out of range.
    /// </summary>
    PersonBase Current => wumpoFamily[Turn];
    IEnumerable<Thing> AllThings => things.Concat(_clothes);

    protected override void OnStart()
    {
        GameProgress.Begin(Scenes.DutyFreeMiniGame);
        Turn = dutyFreeInfo.currentPersonIndex;
        InitDutyFreeBuyingScene();
        if (Turn == 0) AudioControllerHelper.PlayRandomMainTheme(0.5f);
        // With four in the family, turns 0 to 3 are customers and 4 is the last one's way out.
        Run(Turn == wumpoFamily.Length ? AfterLastPersonGameRoutine() : GameRoutine());
    }

    void InitDutyFreeBuyingScene()
    {
        // A visit broken off for the menu does not leave the next one in the middle of the family.
        GoToMenuController.OnGoToMenu.Add(this, dutyFreeInfo.StartAfresh);
        // Wishes are drawn once per visit and kept in the shared info, so later turns find their
        // own there.
        if (Turn == 0) DrawWishes();
        else ShowWhoHasPaid(Turn - 1);
        PutOut(_clothes, _placesForClothes);
        PutOut(things, placesForThings);
        EnableAllThingColliders(false);         // nothing is sold before the wish is spoken
        // There is no wish left to read: the index would be past the end.
        if (Turn == wumpoFamily.Length) return;

        currentWishThing = GetThing(dutyFreeInfo.wumpoFamilyWishThingTypes[Turn])!;
        // The shuffle may have left the wished thing without a place, and then the child could not
        // find it.
        if (!currentWishThing.Node.On) ReplaceOneOnTheShelves(currentWishThing);
        foreach (var thing in AllThings) thing.onThingClicked.Add(this, HandleThingClick);
        wrong = new() { say = () => cashier.StartSaying("csh-8"), wish = AskAgain };
    }

    /// <summary>Nobody wishes for the same as somebody else.</summary>
    void DrawWishes()
    {
        var pool = AllThings.Select(t => t.Type).ToArray();
        Chance.Shuffle(pool);
        dutyFreeInfo.wumpoFamilyWishThingTypes = pool[..wumpoFamily.Length];
    }

    void ShowWhoHasPaid(int index)
    {
        var person = wumpoFamily[index];
        bags[index].Find("bought")!.Need<Sprite>().Picture = dutyFreeInfo.Bought(index);
        bags[index].On = true;
        person.Node.Place = AtTheCounter(person);
        person.Node.On = true;
    }

    static void PutOut(Thing[] goods, Node[] places)
    {
        Chance.Shuffle(goods);
        // Zip stops at the shorter list: of ten things for eight places, the last two after the
        // shuffle stay off.
        foreach (var (thing, place) in goods.Zip(places)) (thing.Node.Place, thing.Node.On) = (place.Place, true);
    }

    void ReplaceOneOnTheShelves(Thing wished)
    {
        // Drawn from the goods on the boards. The wished thing takes this one's place and this one
        // goes off, so the number on show stays the same.
        var other = Chance.Of(things.Where(t => t.Node.On).ToArray());
        (wished.Node.Place, other.Node.Place) = (other.Node.Place, wished.Node.Place);
        (wished.Node.On, other.Node.On) = (true, false);
        // It was still off when the colliders were disabled, and that step skips what is off.
        wished.EnableCollider(false);
    }

    public Thing? GetThing(ThingType type) => AllThings.FirstOrDefault(t => t.Type == type);

    public void EnableAllThingColliders(bool enabled)
    {
        foreach (var thing in AllThings.Where(t => t.Node.On)) thing.EnableCollider(enabled);
    }

    /// <summary>Grown-ups stand nearer and the little brother further away: so all heads are below their clouds.</summary>
    Vector2 AtTheCounter(PersonBase person) => entryWalkPoint.Place + new Vector2(0, person.type switch
    {
        PersonType.Mama or PersonType.Papa => -0.7f,
        PersonType.Kavuk => 0.7f,
        _ => 0,
    });

    // ---- the story

    IEnumerator GameRoutine()
    {
        yield return 0.3f;
        var person = Current;
        AudioController.PlaySound(steps, loop: true);
        // Waits until the previous customer is gone, as both use the same spot at the counter.
        if (Turn > 0) yield return WalkOut(wumpoFamily[Turn - 1], 0.5f);
        person.Node.On = true;
        Run(person.PlayLaughRoutine(1));
        yield return person.WalkTo(AtTheCounter(person), person.GetRandomIdleState());
        AudioController.StopSound(steps);
        yield return SayTaskRoutine();

        EnableAllThingColliders(true);
        asking = Run(AskingAgain.With(AskAgain));
        var customer = person.Node.Need<Person>();
        // The thing hops four seconds after the goods open, unless the choice has been made by
        // then.
        After(_showHintDelay, () => { if (!customer.IsThingBought) currentWishThing!.PlayHint(); });
        // The hand's patience is the sum of both delays, eight seconds as set here. Once the thing
        // is bought there is no next step to show.
        Node.Add(new ShowsNextStep { next = hand => customer.IsThingBought ? null : hand.Tap(currentWishThing!.Node.Children[0]), patience = _showHintDelay + _showfingerDelay });
        yield return Wait.Until(() => isAppropriateItemBought);
        yield return 0.5f;
        // Whoever is leaving for the menu must not use up a turn or be sent on to a payment.
        if (GoToMenuController.IsLeaving || SceneLoader.IsLoadingLevel()) yield break;
        // Counted before the payment, so when the shop opens again it shows this customer with the
        // bag and calls the next.
        dutyFreeInfo.currentPersonIndex++;
        GameProgress.GoOn(Chance.Below(2) == 1 ? Scenes.DutyFreePayMoneyMiniGameTwoPlus : Scenes.DutyFreePayCardMiniGameTwoPlus);
    }

    IEnumerator AfterLastPersonGameRoutine()
    {
        yield return 0.3f;
        AudioController.PlaySound(steps, loop: true);
        yield return WalkOut(wumpoFamily[^1], 1);
        AudioController.StopSound(steps);
        // The shared index goes back to zero, while Turn keeps its own value for the rest of this
        // scene.
        dutyFreeInfo.StartAfresh();
        GameProgress.GoOn(Scenes.DutyFreeCharacterBoughtItem);
    }

    IEnumerator WalkOut(PersonBase person, float laughsAfter)
    {
        // Runs beside the walk, so the laugh is heard on the way and does not delay it.
        Run(person.PlayLaughRoutine(laughsAfter));
        yield return person.WalkTo(exitWalkPoint.Place, AnimatorState.Idle);
        person.Node.On = false;
    }

    /// <summary>Loffa speaks for all of them. The cloud opens with the word.</summary>
    IEnumerator SayTaskRoutine()
    {
        var (person, wish) = (Current, currentWishThing!);
        if (person.type == PersonType.Wumpo) person.Play(AnimatorState.idle_talk);
        yield return AudioController.PlayVoice(WouldLike(person));
        helperCloud[Turn].TurnOnHelpCloud(wish.Sprite);
        yield return AudioController.PlayVoice(wish.Type.Word());
        person.Play(person.GetRandomIdleState());
    }

    static string WouldLike(PersonBase person) =>
        person.type switch { PersonType.Kavuk => "hp-43", PersonType.Mama => "hp-41", PersonType.Papa => "hp-42", _ => "hp-40" };

    /// <summary>
    /// Serves both the timed reminder and the answer to a wrong tap. Only Wumpo goes through
    /// StartSaying; for the others the same two sounds are played as a voice.
    /// </summary>
    void AskAgain()
    {
        string[] wish = [WouldLike(Current), currentWishThing!.Type.Word()];
        if (Current.type == PersonType.Wumpo) Current.StartSaying(wish);
        else AudioController.Play(wish).LikeVoice().Start();
    }

    public void HandleThingClick(Thing thing)
    {
        var customer = Current.Node.Need<Person>();
        // The cashier is still talking after the right tap, and a second one must not start the
        // sale again.
        if (customer.IsThingBought) return;
        customer.IsThingBought = thing == currentWishThing;
        if (!customer.IsThingBought)
        {
            // Quick wrong taps do not restart a sad reaction that is still running, but each of
            // them is passed to the wrong answer.
            if (reaction is not { IsRunning: true }) reaction = Run(Current.Do(Current.GetSadAnimatorState(), Current.GetRandomIdleState()));
            wrong.Give();
            return;
        }
        PersonStories.SilenceEverybody();
        // A sad reaction that went on would end in an idle state in the middle of the happy one.
        reaction?.Stop();
        Run(Current.Do(Current.GetHappyAnimatorState(), Current.GetRandomIdleState()));
        EnableAllThingColliders(false);
        asking?.Stop();
        helperCloud[Turn].TurnOffHelpCloud();
        After(0.4f, () => thing.BringTo(till.Place));       // once it has answered the tap
        cashier.StartSaying(AnimatorState.idle_talk, () => isAppropriateItemBought = true, "csh-9");
    }
}
