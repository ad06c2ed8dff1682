/*
 * Checks how a person walks, talks and changes animation, and above all when the callbacks and
 * waiting routines go on. Stage gives each test a running RoomA and one person at the origin; the
 * test then gives orders and lets the Finger advance time. Walks and talks can be ordered with a
 * callback or yielded inside a routine, and the two differ when they are cut short: a stopped
 * MoveTo drops its callback, whereas a routine that waits for WalkTo or Say goes on. Once the
 * person is destroyed, callbacks still pending must not come.
 */
namespace Tests;

public class PersonKitTests
{
    /// <summary>
    /// The room has to be active before the person is added, so loading is waited for first, up to
    /// 2 s. The fixed seed makes random choices repeatable.
    /// </summary>
    static (World, Finger, PersonBase) Stage(PersonType type = PersonType.Wumpo)
    {
        var world = GameRun.Start(new() { Draws = false, Seed = 1, Scene = "RoomA" });
        var finger = new Finger(world);
        finger.Until(() => world.Scenes.Active.Name == "RoomA", 2);
        finger.Wait(0.1);
        return (world, finger, PersonBase.Add(new Node("loffa"), "loffa", type));
    }

    [Fact]
    public void Walks_arrive_in_their_time_and_face_their_way()
    {
        var (_, finger, loffa) = Stage();
        var walk = loffa.GetPersonMovement();
        var (done, start) = (0.0, Time.Now);
        // Depth neither counts for the length nor is taken over: 5 units at 2.5 a second are 2 s,
        // and z stays 0. With the 7 included it would take about 3.4 s.
        walk.MoveTo(new(-5, 0, 7), () => done = Time.Now - start);      // 2.5 units a second
        // Turn and animation are set by the call itself, before a frame has passed. 180 is facing
        // left.
        Assert.Equal((180f, AnimatorState.walk), (loffa.Node.Turn, loffa.GetPersonAnimator().GetState()));
        finger.Wait(2.2);
        Assert.Equal(2, done, 0.05);
        Assert.Equal((new Vector3(-5, 0, 0), AnimatorState.Idle), (loffa.Node.Position, loffa.GetPersonAnimator().GetState()));

        start = Time.Now;
        walk.MoveTo(new(-5, 0, 0), () => done = Time.Now - start);      // already there
        finger.Wait(0.1);
        Assert.Equal(AnimatorState.Idle, loffa.GetPersonAnimator().GetState());

        var turns = new List<float>();
        walk._scalePerUnit = 0.1f;
        // The way has two legs, right and then left, so the first turn seen is 0 and the last 180.
        // It is about 5.1 + 2.5 units long, some 3 s, and fits into the wait of 4.
        walk.MovePath([new(0, -1, 0), new(-2.5f, -1, 0)], () => done = -1, OnMoveUpdate: () => turns.Add(loffa.Node.Turn));
        walk.Stop();                                                    // does not end a way
        finger.Wait(4);
        Assert.Equal((-1.0, 0f, 180f), (done, turns[0], turns[^1]));
        // Going down by 1 with 0.1 per unit makes the size 1 + 0.1.
        Assert.Equal(1.1f, loffa.Node.Size, 0.001f);

        // From -2.5 to 9 are 11.5 units or 4.6 s. The 5.5 s waited in all would be enough to
        // arrive, so an unchanged value proves that Stop dropped the callback.
        walk.MoveTo(new(9, 0, 0), () => done = -2);
        finger.Wait(0.5);
        walk.Stop();
        finger.Wait(5);
        Assert.Equal(-1, done);
    }

    [Fact]
    public void Whoever_is_stopped_or_sent_elsewhere_does_not_hold_the_story_up()
    {
        var (_, finger, loffa) = Stage();
        var walk = loffa.GetPersonMovement();
        var told = new List<string>();
        IEnumerator Go(string name, float x)
        {
            yield return loffa.WalkTo(new(x, 0));
            told.Add($"{name} at {loffa.Node.Place.X:0}");
        }
        loffa.Run(Go("far", 10));
        finger.Wait(0.5);
        // A second WalkTo replaces the first and also releases the routine that waited for it.
        // After 0.5 s the person is at 1.25, which is told as 1; without the release "far" would
        // never be told.
        loffa.Run(Go("near", 0));
        finger.Wait(5);
        Assert.Equal(["far at 1", "near at 0"], told);

        var shade = loffa.Node.Add(new AlphaGroup());
        loffa.Run(Go("stopped", 10));
        // The fade belongs to the same node as the walk, so it shows whether Stop ends more than
        // the walk.
        shade.FadeTo(0, 1);
        finger.Wait(0.5);
        walk.Stop();
        finger.Wait(1);
        Assert.Equal(("stopped at 1", 0f), (told[^1], shade.Alpha));       // it fades on
    }

    [Fact]
    public void Who_speaks_at_once_silences_everybody()
    {
        var (_, finger, loffa) = Stage();
        var papa = PersonBase.Add(new Node("papa"), "father", PersonType.Papa);
        bool goesOn = false;
        IEnumerator Talk()
        {
            yield return papa.Say("hp-1", "hp-6");
            goesOn = true;
        }
        papa.Run(Talk());
        finger.Wait(0.3);
        // Cutting in releases papa's routine though his second line was still to come, and puts
        // him back to his idle state.
        loffa.SayAtOnce("hp-16");
        int most = 0;
        // Voices are counted in each frame from here on. If papa's lines went on beside the new
        // one, the highest count would be 2.
        finger.OnFrame = () => most = Math.Max(most, AudioController.GetGroup(StreamGroup.VOICE).GetAllPlaying().Count());
        finger.Wait(0.1);
        Assert.Equal((true, AnimatorState.Idle1, AnimatorState.idle_talk), (goesOn, papa.GetPersonAnimator().GetState(), loffa.GetPersonAnimator().GetState()));
        finger.Wait(10);
        Assert.Equal(1, most);
    }

    [Fact]
    public void Strange_walks_end_and_those_of_somebody_gone_say_nothing()
    {
        var (_, finger, loffa) = Stage();
        var walk = loffa.GetPersonMovement();
        var done = new List<string>();
        // Ways without length still have to call back, or a story that waits for them would hang.
        walk.MovePath([], () => done.Add("no way"));
        finger.Wait(0.2);
        walk.MovePath([loffa.Node.Position], () => done.Add("one point"));
        finger.Wait(0.2);
        walk._speed = 0;                                                // counts as 1
        walk.MoveTo(new(1, 0, 0), () => done.Add("no speed"));
        finger.Wait(1.1);
        Assert.Equal(["no way", "one point", "no speed"], done);
        Assert.Equal(AnimatorState.Idle, loffa.GetPersonAnimator().GetState());

        // The bare routine goes from 1 to 1.5 at the speed that counts as 1, so 0.5 s are enough.
        walk.Run(walk._Move(new(1.5f, 0, 0), () => done.Add("steps")));
        finger.Wait(0.6);
        Assert.Equal("steps", done[^1]);

        // This walk runs on another node, so destroying the person does not stop its routine; the
        // walk itself has to notice. The other two are ordered from the person. 7.5 units at speed
        // 1 would be over well within the 12 s.
        new Node("friend").Add(new Animator()).Run(walk._Move(new(9, 0, 0), () => done.Add("ghost")));
        walk.MoveTo(new(9, 0, 0), () => done.Add("ghost"));
        walk.MovePath([new(9, 0, 0)], () => done.Add("ghost"));
        loffa.Node.Destroy();
        finger.Wait(12);
        Assert.DoesNotContain("ghost", done);
    }

    [Fact]
    public void Nobody_breathes_in_step()
    {
        var (_, finger, loffa) = Stage();
        var crowd = Enumerable.Range(0, 8).Select(i => PersonBase.Add(new Node($"{i}"), "fox", PersonType.Fox)).ToArray();
        // Reads where in its animation each figure is and counts the different moments. No frame
        // passes between the calls below, so these are the moments at which the animations were
        // started.
        int Moments() => crowd.Select(p => p.GetPersonAnimator().GetSkeletonAnimation().Figure.Track.Current!.Time).Distinct().Count();
        Assert.Equal(8, Moments());
        foreach (var person in crowd) person.Play(AnimatorState.idle_talk);
        // Talking starts at the same moment for everybody; idling is spread again each time it is
        // played.
        Assert.Equal(1, Moments());
        foreach (var person in crowd) person.Play(AnimatorState.Idle);
        Assert.Equal(8, Moments());
    }

    [Fact]
    public void Figures_with_an_animator_talk_too()
    {
        var (_, finger, _) = Stage();
        var node = new Node("parrot");
        var shown = new List<string>();
        AnimatedState State(string name) => new() { Seconds = 0.4f, OnEnter = () => shown.Add(name) };
        // This figure has an Animator with named states instead of a skeleton. Entering a state
        // writes its name down, so the list shows the order of states and callbacks together.
        node.Add(new Animator { States = new() { ["talk"] = State("talk"), ["Idle"] = State("Idle") } }).On("talk", "talk").On("Idle", "Idle");
        var animator = node.Add(new PersonAnimator());
        node.Add(new PersonTalker()).TalkPhrases(new([new("no such line", 0.3f)], AnimatorState.Idle, AnimatorState.talk), () => shown.Add("said"));
        // The waiter is started while "talk" is still on, so its first callback has to wait until
        // "Idle" is entered. The second comes within that state, before the talker reports the
        // end.
        animator.Run(animator._Waiter("Idle", () => shown.Add("begins"), () => shown.Add("half way")));
        finger.Wait(1);
        Assert.Equal(["talk", "Idle", "begins", "half way", "said"], shown);
    }

    [Fact]
    public void Movements_call_back_after_a_pause_and_until_the_person_is_gone()
    {
        var (world, finger, loffa) = Stage();
        var animator = loffa.GetPersonAnimator();
        var calls = new List<string>();
        // Callbacks hang on the order that was given, not on what is shown later. They keep game
        // time: 3 s of pause bring nothing, then "half" comes in the first second and "end" in the
        // next.
        animator.SwitchAnimation(AnimatorState.take_passport, false, () => calls.Add("end"), [new(0.5f, () => calls.Add("half"))]);
        animator.SwitchAnimation(AnimatorState.Idle);                   // does not cancel them
        PauseManager.SetPause(true);
        finger.Wait(3);
        Assert.Empty(calls);
        PauseManager.SetPause(false);
        finger.Wait(1);
        Assert.Equal(["half"], calls);
        finger.Wait(1);
        Assert.Equal(["half", "end"], calls);
        // Asking for idel_sit picks one of several variants. The range check relies on these
        // having neighbouring numbers in the enum, and fifty tries make it likely that a wrong one
        // would be seen.
        for (int i = 0; i < 50; i++)
        {
            animator.SwitchAnimation(AnimatorState.idel_sit);
            Assert.InRange(animator.GetState(), AnimatorState.idel_sit, AnimatorState.idel_sit_5);
        }
        // A movement without a member in AnimatorState can be played by its name and calls back
        // like the others.
        animator.SwitchAnimation("show_tickets", false, () => calls.Add("shown"));      // has no number
        finger.Wait(2.1);
        Assert.Equal("shown", calls[^1]);
        animator.SwitchAnimation(AnimatorState.joy, false, () => calls.Add("ghost"));
        loffa.Node.Destroy();
        finger.Wait(3);
        Assert.DoesNotContain("ghost", calls);
    }

    [Fact]
    public void Lines_are_spoken_one_after_another()
    {
        var (world, finger, loffa) = Stage();
        var states = new List<AnimatorState>();
        var lines = new PhraseSetController([new("hp-16", 0.5f), new("no such line", 0.2f)], AnimatorState.Idle1, AnimatorState.idle_talk);
        lines.OnStartPhrase += (s, _, _, _) => states.Add(s);
        lines.OnEndPhrase += (s, _, _, _) => states.Add(s);
        bool done = false;
        double start = Time.Now;
        loffa.GetPersonTalker().TalkPhrases(lines, () => done = true);
        Assert.Equal(AnimatorState.idle_talk, loffa.GetPersonAnimator().GetState());
        Assert.True(finger.Until(() => done, 60));
        // The time is the length of the sound, 0.1 more, and 0.5 + 0.2 = 0.7 from the two phrases.
        // A line without a sound must neither hang nor throw.
        Assert.Equal(LocalizationExt.GetSoundLength("hp-16") + 0.1 + 0.7, Time.Now - start, 0.1);
        Assert.Equal([AnimatorState.idle_talk, AnimatorState.Idle1, AnimatorState.idle_talk, AnimatorState.Idle1], states);
        done = false;
        // The set remembers that its phrases are used up. Playing it again calls back inside the
        // call, which is why no time passes before the next check.
        loffa.GetPersonTalker().TalkPhrases(lines, () => done = true);      // all said already
        Assert.True(done);
    }

    [Theory]
    [InlineData(PersonType.Kavuk, AnimatorState.Walk4, AnimatorState.Happy, AnimatorState.sad, AnimatorState.Idle_2, AnimatorState.Idle_3)]
    [InlineData(PersonType.Mama, AnimatorState.Walk3, AnimatorState.Happy2, AnimatorState.sad_1, AnimatorState.Idle_1, AnimatorState.Idle_2)]
    public void Who_somebody_is_decides_how_they_move(PersonType type, AnimatorState walk, AnimatorState happy, AnimatorState sad, params AnimatorState[] idles)
    {
        var (_, _, person) = Stage(type);
        Assert.Equal((walk, happy, sad), (person.GetWalkAnimatorState(), person.GetHappyAnimatorState(), person.GetSadAnimatorState()));
        // Fifty draws have to show all idle states of the type and no other. They are sorted, so
        // the expected ones must be listed in the order of the enum.
        var seen = Enumerable.Range(0, 50).Select(_ => person.GetRandomIdleState()).Distinct().Order();
        Assert.Equal(idles, seen);
    }
}
