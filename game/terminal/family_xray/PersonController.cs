namespace Airport.FamilyXray;

/// <summary>What Loffa and the customs officer say and do, from the greeting to the story of what must not fly.</summary>
public sealed class PersonController : Component
{
    const float breath = 0.5f;

    static readonly Living<PersonController> living = new();
    public static PersonController? instance => living.Value;

    public required PersonBase _wumpo, _dog;
    /// <summary>Where Loffa stands when a suitcase is unpacked. Until then she leaves the belt free.</summary>
    public required Node atTable;
    /// <summary>One story for each forbidden thing: bottle, lizard, sword, parrot.</summary>
    public required Node woterCase, vaiper, sablya, morgan;

    protected override void OnWake() => living.Value = this;

    static IEnumerator Say(PersonBase who, params string[] lines)
    {
        foreach (string line in lines)
        {
            yield return who.Say(AnimatorState.Idle_talk, line);
            yield return breath;
        }
    }

    // ---- at the belt

    public void WumpoStartTalke() => Run(Greeting());

    IEnumerator Greeting()
    {
        yield return Say(_wumpo, "hp-9");
        yield return Say(_dog, "co-1");
        Bagaj.instance!.StartEvent();
    }

    public void DogYes() => Run(Say(_dog, "co-2"));
    public void DogNo() => Run(Say(_dog, "co-3"));

    public AnimatorState GetRandomHappy() => Chance.Value > 0.5f ? AnimatorState.Happy_0 : AnimatorState.Happy_1;
    public void HappyReaction() => Run(_wumpo.Do(GetRandomHappy(), AnimatorState.Idle1));

    public void ReactionOnAlarm()
    {
        Run(_wumpo.Do(AnimatorState.React_4, AnimatorState.Idle1));
        Run(_dog.Do(AnimatorState.React_3, AnimatorState.Idle));
    }

    public void ComeToTable()
    {
        _wumpo.Node.Need<KeepsInSight>().Enabled = false;
        Run(_wumpo.GetPersonMovement().MoveTo(atTable.Position, null, _wumpo.GetWalkAnimatorState(), AnimatorState.Idle1, speed: 2).WithSteps());
    }

    // ---- how it ends

    /// <summary>The story of a forbidden thing, by its number. One without a story is the end at once.</summary>
    public void StartCutScene(int index)
    {
        _wumpo.Play(AnimatorState.Idle1);
        Run(index switch
        {
            1 => Sably(),
            3 => Pet(morgan, "hp-25"),
            4 => Pet(vaiper, "hp-24"),
            5 => ButelWoter(),
            _ => Farewell(null),
        });
    }

    /// <summary>"It is only a toy!"</summary>
    IEnumerator Sably()
    {
        PredmetController.instance!.Active(sablya);
        yield return Say(_dog, "co-4");
        yield return Say(_wumpo, "hp-26");
        yield return Say(_dog, "co-5");
        yield return Farewell(sablya);
    }

    /// <summary>She drinks it up, and throws the bottle into the bin.</summary>
    IEnumerator ButelWoter()
    {
        PredmetController.instance!.Active(woterCase);
        yield return Say(_dog, "co-9");
        yield return Say(_wumpo, "hp-29");
        yield return Say(_dog, "co-10");
        yield return Say(_wumpo, "hp-30", "hp-31");
        yield return _wumpo.Do(AnimatorState.take_bottle);
        yield return _wumpo.Do(AnimatorState.drink);
        yield return _wumpo.Do(AnimatorState.throw_bottle);
        _wumpo.Play(AnimatorState.Idle1);
        yield return Say(_dog, "co-5");
        yield return Farewell(woterCase);
    }

    /// <summary>"Could our little friend live with you?"</summary>
    IEnumerator Pet(Node pet, string name)
    {
        PredmetController.instance!.Active(pet);
        yield return Say(_dog, "co-12");
        yield return Say(_wumpo, "hp-20", name);
        yield return Say(_dog, "co-13");
        yield return Say(_wumpo, "hp-34");
        yield return Say(_dog, "co-14");
        yield return Say(_wumpo, "hp-35", "hp-36");
        if (pet == vaiper) PredmetController.instance.Vyper(pet);
        else PredmetController.instance.Vyper2(pet);
        yield return _dog.Do(AnimatorState.fright, AnimatorState.Idle1);
        yield return Say(_wumpo, "hp-37");
        ConveyorController.instance!.CalmDown();
        yield return Say(_dog, "co-15", "co-5");
        if (pet == vaiper) yield return Farewell(pet);
        else NextLevel();       // the parrot has the last word
    }

    IEnumerator Farewell(Node? story)
    {
        if (story != null) PredmetController.instance!.CloseCase(story);
        ConveyorController.instance!.CalmDown();
        HappyReaction();
        yield return Say(_dog, "co-18");
        NextLevel();
    }

    public void NextLevel() => GameProgress.Finish(FamilyXrayScene.Card);
}
