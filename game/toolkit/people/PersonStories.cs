namespace Airport;

/// <summary>
/// What people do, as steps of a story. All of them wait in game time, so a pause holds them:
/// <code>yield return officer.Say("gf-2");   yield return officer.Do(AnimatorState.to_seal);   yield return loffa.WalkTo(desk);</code>
/// </summary>
public static class PersonStories
{
    /// <summary>Speaks lines one after another and stands still afterwards.</summary>
    public static IEnumerator Say(this PersonBase person, params string[] phrases) => person.Say(AnimatorState.idle_talk, phrases);

    public static IEnumerator Say(this PersonBase person, AnimatorState talk, params string[] phrases)
    {
        bool said = false;
        var lines = person.StartSaying(talk, () => said = true, phrases);
        // whoever is switched off or silenced in the middle of a line does not hold the story up
        while (!said && !lines.IsBrokenOff && person.Alive() && person.IsActive) yield return null;
    }

    /// <summary>Speaks while the story goes on.</summary>
    public static void StartSaying(this PersonBase person, params string[] phrases) => person.StartSaying(AnimatorState.idle_talk, null, phrases);

    /// <summary>The same with a movement of its own, and with something to do afterwards.</summary>
    public static PhraseSetController StartSaying(this PersonBase person, AnimatorState talk, Action? said, params string[] phrases)
    {
        var lines = new PhraseSetController([.. phrases.Select(p => new PhraseSet(p, 0))], After(talk), talk);
        person.GetPersonTalker().TalkPhrases(lines, said);
        return lines;
    }

    /// <summary>Speaks a line without pausing in what it does: only its mouth moves.</summary>
    public static void SayMeanwhile(this PersonBase person, string phrase)
    {
        var figure = person.GetPersonAnimator().GetSkeletonAnimation().Figure;
        AudioController.Play(phrase).AllowDuplicate(false).StartPhrase(talking => figure.IsTalking = talking);
    }

    /// <summary>Speaks while the story goes on; whoever speaks right now breaks off.</summary>
    public static void SayAtOnce(this PersonBase person, params string[] phrases)
    {
        SilenceEverybody();
        person.StartSaying(phrases);
    }

    /// <summary>Everybody falls silent, and nobody says any more of what was begun.</summary>
    public static void SilenceEverybody()
    {
        foreach (var talker in World.Current.Scenes.Loaded.SelectMany(s => s.All<PhraseTalker>())) talker.FallSilent();
        AudioControllerHelper.StopAllVoicesIfAnySpeaking();
    }

    /// <summary>Who talks on a chair stays there.</summary>
    static AnimatorState After(AnimatorState talk) => talk == AnimatorState.idel_sit_talk ? AnimatorState.idel_sit : AnimatorState.Idle1;

    /// <summary>Plays a movement once, to its end.</summary>
    public static IEnumerator Do(this PersonBase person, AnimatorState movement)
    {
        person.GetPersonAnimator().SwitchAnimation(movement, false);
        yield return person.GetPersonAnimator().GetCurrentAnimationDuration();
    }

    /// <summary>The same, and then another movement; not if it does something else by now, as to speak.</summary>
    public static IEnumerator Do(this PersonBase person, AnimatorState movement, AnimatorState afterwards)
    {
        yield return person.Do(movement);
        if (person.GetPersonAnimator().GetState() == movement) person.Play(afterwards);
    }

    /// <summary>Plays a movement that has no number, once, to its end.</summary>
    public static IEnumerator Do(this PersonBase person, string movement)
    {
        person.GetPersonAnimator().SwitchAnimation(movement, false);
        yield return Movements.People.SecondsOf(movement);
    }

    /// <summary>Walks in its own way to a place, or until somebody stops it or sends it elsewhere.</summary>
    public static IEnumerator WalkTo(this PersonBase person, Vector2 place, AnimatorState afterwards = AnimatorState.Idle1)
    {
        var way = person.GetPersonMovement().MoveTo(new(place, 0), null, person.GetWalkAnimatorState(), afterwards);
        while (way.IsActive && person.Alive() && person.IsActive) yield return null;
    }

    /// <summary>Steps are heard until a way ends: <c>yield return officer.GetPersonMovement().MoveTo(desk).WithSteps();</c></summary>
    public static IEnumerator WithSteps(this Tween way)
    {
        const string steps = "shagi";
        AudioController.PlaySound(steps, loop: true);
        yield return way;
        AudioController.StopSound(steps);
    }

    public static void Play(this PersonBase person, AnimatorState movement, bool loop = true) => person.GetPersonAnimator().SwitchAnimation(movement, loop);
}
