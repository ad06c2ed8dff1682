using static Airport.Classic.Cues;

namespace Airport.Classic.Customs;

/// <summary>What the officer and Loffa say to each other: whether a bag is clean, and what becomes of each find.</summary>
public sealed class DialogController1 : Component
{
    const float offset = 0.3f;

    public required BagsController1 bags;
    public required FigureRenderer loffa;
    public required Node dog, bottleOnTable;
    public required Template<Character1> templateOfLizard, templateOfParrot;
    /// <summary>With the officer.</summary>
    public required Node lizardHouse, birdHouse;

    static IEnumerator Tell(string who, string line)
    {
        float seconds = Speak(line);
        Raise(who, "IdleTalkState");
        yield return seconds + offset;
    }

    static IEnumerator Officer(string line) => Tell("DogChangeState", line);
    static IEnumerator Loffa(string line) => Tell("LoffaChangeState", line);

    // ---- at the machine

    public IEnumerator Greet()
    {
        yield return Loffa("StartPhraseProfession");
        yield return 0.7f;
        loffa.Watched = dog;
    }

    public IEnumerator Announce() => Officer("BeReadyToGetCustomscontrol");

    /// <summary>The next one comes.</summary>
    public void WatchBelt() => LetOfficerWatch(bags.currentImgOfBag.Node);

    public IEnumerator EverythingIsFine() => Officer("EverythingAllRightHere");

    public IEnumerator Suspicious()
    {
        yield return Officer("LuggageSeemsToBeSuspicious");
        loffa.Watched = null;       // she looks at the child
        Run(Loffa("LetUnpackOurThings"));       // while the suitcase is laid on the table
    }

    public IEnumerator Farewell()
    {
        yield return Officer("CustomControlIsDone");
        yield return Loffa("ThankYouUncleOfficer");
    }

    // ---- the finds

    void LetOfficerWatch(Node thing) => dog.Need<FigureRenderer>().Watched = thing;

    /// <summary>The bag stands open on the table; in the end the officer puts it back on the belt.</summary>
    public IEnumerator TellAbout(CustomsThing find)
    {
        var bag = bags.CreateBagOnTable();
        LetOfficerWatch(bag.Node);
        loffa.Watched = dog;
        if (find == CustomsThing.Sword) yield return Sword(bag);
        else if (find == CustomsThing.Pistol) yield return Pistol(bag);
        else if (find == CustomsThing.Bottle) yield return Bottle(bag);
        else yield return Pet(bag, find);
        Raise("DogChangeState", "TakeState");
        yield return DogTakeBagEvents1.Seconds + offset;
    }

    static IEnumerator Sword(BagOnTable1 bag)
    {
        bag.SetCommonItem("game/classic/customs/art/sword_in_bag");
        yield return Officer("PirateSwordInHere");
        yield return Loffa("OurSwordIsnotReal");
        yield return bag.FadeCommonItem();
        bag.Close();
        yield return Officer("AllRight");
    }

    static IEnumerator Pistol(BagOnTable1 bag)
    {
        bag.SetCommonItem("game/classic/customs/art/pistol_in_bag");
        yield return Officer("IsItGun");
        yield return Loffa("JiIsAPirate");
        yield return Officer("RealPirateHere");
        yield return Loffa("AlmostReal");
        yield return bag.FadeCommonItem();
        bag.Close();
        yield return Officer("EverythingAllRightLaught");
    }

    /// <summary>She drinks it up at once, and throws the bottle away.</summary>
    IEnumerator Bottle(BagOnTable1 bag)
    {
        bag.Close();
        bottleOnTable.On = true;
        yield return Officer("BottleOfWater");
        yield return Loffa("YesOfficer");
        yield return Officer("YouCanHaveWaterOnPlane");
        yield return Loffa("SorryOfficer");
        yield return Loffa("IDrinkItHere");
        Raise("LoffaChangeState", "DrinkState");
        yield return offset;
        yield return Officer("AllRight");
    }

    /// <summary>It would rather live with the officer.</summary>
    IEnumerator Pet(BagOnTable1 bag, CustomsThing find)
    {
        bool isLizard = find == CustomsThing.Lizard;
        string cue = isLizard ? "LizardChangeState" : "ParrotChangeState";
        var pet = (isLizard ? templateOfLizard : templateOfParrot).Copy().Node;
        LetOfficerWatch(pet);
        yield return Officer("WhatIsIt");
        Raise(cue, "JumpState");
        pet.MoveTo(isLizard ? new Vector2(-0.7f, -2.58f) : new(-0.8f, -2.49f), 0.28f).After(isLizard ? 0.5f : 1.5f);
        yield return isLizard ? 0.8f : 1.8f;
        yield return Loffa("ThisIs");
        yield return Loffa(find.Name);
        yield return Officer("ItCantFlyWithYou");
        yield return Loffa("WhatAPity");
        yield return isLizard ? RunToOfficer(pet, bag) : FlyToOfficer(pet, bag);
        yield return Loffa("OurPetLikesYou");
        yield return Officer("ItCanLiveWithMe");
    }

    /// <summary>From now on it looks over its own roof.</summary>
    static void MoveIn(Node pet, Node house, float roof)
    {
        pet.SetParent(house);
        pet.LocalMoveTo(new Vector2(0, roof), 0.5f);
        pet.Need<Character1>().ChangeStateBehaviour("IdleState");
        house.PunchSize(0.1f, 0.6f, swings: 3);
    }

    IEnumerator RunToOfficer(Node lizard, BagOnTable1 bag)
    {
        Raise("LizardChangeState", "JumpFromTableState");
        Raise("DogChangeState", "AfraidState");
        lizard.MoveTo(new Vector2(1.58f, -4.28f), 0.4f).After(0.2f);
        yield return 0.7f;
        bag.Close();
        yield return offset;
        Raise("LizardChangeState", "JumpToOfficerState");
        lizard.MoveTo(lizardHouse.Place + new Vector2(0, 0.4f), 1.5f).After(0.5f).OnDone(() => MoveIn(lizard, lizardHouse, 1.5f));
        yield return 0.5f;      // she sees it run
    }

    IEnumerator FlyToOfficer(Node parrot, BagOnTable1 bag)
    {
        Raise("ParrotChangeState", "JumpFromTableState");
        parrot.MoveTo(birdHouse.Place + new Vector2(0, 0.1f), 2.7f).After(0.6f).OnStart(() => Raise("DogChangeState", "AfraidSecondState")).OnDone(() => MoveIn(parrot, birdHouse, 1.2f));
        yield return 0.9f;
        bag.Close();
        yield return offset;
    }
}
