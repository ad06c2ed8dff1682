namespace Tests;

/// <summary>The order in which things live, frame by frame.</summary>
public class LifeTests
{
    static readonly List<string> none = [];

    sealed class Diary(string name, List<string> lines) : Component
    {
        protected override void OnWake() => lines.Add(name + " wakes");
        protected override void OnEnable() => lines.Add(name + " on");
        protected override void OnStart() => lines.Add(name + " starts");
        protected override void OnUpdate() => lines.Add(name + " updates");
        protected override void OnLateUpdate() => lines.Add(name + " late");
        protected override void OnDisable() => lines.Add(name + " off");
        protected override void OnDestroy() => lines.Add(name + " ends");
    }

    static World NewWorld() => new(new() { Draws = false });

    [Fact]
    public void A_frame_runs_in_its_order()
    {
        var world = NewWorld();
        var lines = new List<string>();
        var node = new Node("a", null, false);
        var a = node.Add(new Diary("a", lines));
        node.AddChild("b").Add(new Diary("b", lines));
        Assert.Empty(lines);
        node.On = true;
        world.NextFrame(() => lines.Add("queue"));
        a.After(0, () => lines.Add("delayed"));
        Tween.Share(node, _ => { if (!lines.Contains("tween")) lines.Add("tween"); }, 1);
        world.Frame();
        node.Destroy();
        Assert.True(node.Alive());
        world.Frame();
        Assert.False(node.Alive());
        Assert.Equal(["a wakes", "b wakes", "a on", "b on", "a starts", "b starts", "queue", "a updates", "b updates", "delayed", "tween", "a late", "b late",
            "a updates", "b updates", "a late", "b late", "a off", "b off", "a ends", "b ends"], lines);
    }

    [Fact]
    public void Routines_follow_their_rules()
    {
        var world = NewWorld();
        var lines = new List<string>();
        var host = new Node("host").Add(new Diary("h", none));
        IEnumerator Inner() { lines.Add("inner"); yield return null; lines.Add("inner end"); }
        IEnumerator Outer()
        {
            lines.Add("start");
            yield return Inner();
            lines.Add("outer goes on in frame " + Time.Frame);
            yield return 0.03f;
            yield return 0.01;                          // any number will do
            lines.Add("waited");
            yield return Wait.EndOfFrame;
            lines.Add("end of frame");
        }
        var routine = host.Run(Outer());
        Assert.Equal(["start", "inner"], lines);        // the first stretch runs at once
        world.Frame();
        Assert.Equal(["start", "inner", "inner end", "outer goes on in frame 1"], lines);
        host.Enabled = false;                           // does not touch the routine
        for (int i = 0; i < 3; i++) world.Frame();
        Assert.Equal("end of frame", lines[^1]);
        Assert.True(routine.IsOver);

        routine = host.Run(Outer());
        host.Node.On = false;                           // ends it for good
        host.Node.On = true;
        Assert.True(routine.IsOver);
    }

    [Fact]
    public void Scaled_time_stands_still_in_a_pause_and_real_time_does_not()
    {
        var world = NewWorld();
        var node = new Node("n");
        var host = node.Add(new Diary("h", none));
        int scaled = 0, real = 0;
        node.MoveTo(new Vector2(1, 0), .1f);
        new Node("m").MoveTo(new Vector2(1, 0), .1f).Real().OnDone(() => real++);
        host.After(.1f, () => scaled++);
        host.After(.1f, () => real++, real: true);
        Time.Scale = 0;
        for (int i = 0; i < 20; i++) world.Frame();
        Assert.Equal((0, 2, 0f), (scaled, real, node.Place.X));
        Time.Scale = 1;
        for (int i = 0; i < 20; i++) world.Frame();
        Assert.Equal((1, 1f), (scaled, node.Place.X));
    }

    [Fact]
    public void An_animated_thing_is_free_once_its_state_has_ended()
    {
        var world = NewWorld();
        var door = new Node("door");
        var animator = door.Add(new Animator { First = "open", States = new() { ["open"] = new() { Seconds = 0.1f, Show = t => door.Place = new(t, 0) } } });
        for (int i = 0; i < 10; i++) world.Frame();
        Assert.Equal(1, door.Place.X);
        door.Place = new(5, 0);
        world.Frame();
        Assert.Equal(5, door.Place.X);
        animator.Play("open");
        Assert.Equal(0, door.Place.X);
    }

    [Fact]
    public void Tweens_end_later_than_their_call_and_the_later_of_two_wins()
    {
        var world = NewWorld();
        var node = new Node("n");
        int done = 0;
        node.MoveTo(new Vector2(5, 0), 0).OnDone(() => done++);
        Assert.Equal(0, done);
        world.Frame();
        Assert.Equal((1, 5f), (done, node.Place.X));

        node.MoveXTo(10, .2f);
        node.MoveXTo(-10, .2f);
        for (int i = 0; i < 20; i++) world.Frame();
        Assert.Equal(-10, node.Place.X);

        node.MoveXTo(0, 1).OnDone(() => done++);
        Tween.Kill(node);
        for (int i = 0; i < 90; i++) world.Frame();
        Assert.Equal((1, -10f), (done, node.Place.X));

        var calls = new List<string>();
        new Sequence(node).Append(node.MoveXTo(1, .1f)).Call(() => calls.Add("there " + node.Place.X)).Wait(.1f).Append(node.MoveXTo(2, .1f)).Loop(2).OnDone(() => calls.Add("done " + node.Place.X));
        for (int i = 0; i < 60; i++) world.Frame();
        Assert.Equal(["there 1", "there 1", "done 2"], calls);
    }

    [Fact]
    public void A_thing_that_is_pushed_again_and_again_stands_straight_in_the_end()
    {
        var world = new World(new() { Draws = false });
        var thing = new Node("thing") { Size = 2 };
        for (int frame = 0; frame < 100; frame++)
        {
            if (frame is 0 or 5 or 12)
            {
                thing.PunchAngle(10, 0.5f, swings: 3);
                thing.PunchSize(0.2f, 0.5f, swings: 3);
            }
            world.Frame();
        }
        Assert.Equal((0f, 2f), (thing.LocalAngle, thing.Size));
    }

    [Fact]
    public void A_listener_that_throws_neither_ends_the_game_nor_silences_the_rest()
    {
        var world = NewWorld();
        int heard = 0;
        void Throw() => throw new InvalidOperationException("a wire is loose");
        world.Ticked += _ => Throw();
        world.Ticked += _ => heard++;
        world.Closing += Throw;
        world.Closing += () => heard++;
        world.Frame();
        world.Close();
        Assert.Equal(2, heard);
    }

    [Fact]
    public void Places_hold_below_turned_and_scaled_parents()
    {
        NewWorld();
        var parent = new Node("p") { Position = new(2, 1, 0), Turn = 180, Scale = new(2) };
        var child = parent.AddChild("c");
        child.LocalPosition = new(1, 0, 0);
        Assert.Equal(new Vector2(0, 1), child.Place);       // mirrored and twice as far
        child.Place = new(4, 3);
        Assert.Equal(new Vector3(-1, 1, 0), child.LocalPosition);
        child.Angle = 30;
        Assert.Equal(30, child.Angle, .001);
        child.SetParent(null);
        Assert.Equal(new Vector2(4, 3), child.Place);
        Assert.True(child.IsMirrored);
        Assert.Equal(30, child.Angle, .001);
        Assert.Equal(2, child.WorldScale.X, .001);
    }

    sealed class Source : ISceneSource
    {
        public string First => "one";
        public bool Has(string name) => name is "one" or "two" or "broken";
        public List<string> Lines = [];
        public void Build(string name, Scene scene)
        {
            if (name == "broken") throw new InvalidOperationException("a wire is loose");
            new Node(name + " thing").Add(new Diary(name, Lines));
        }
    }

    [Fact]
    public void The_old_scene_is_gone_before_the_new_one_wakes()
    {
        var source = new Source();
        var world = new World(new() { Draws = false, Scenes = source });
        world.Scenes.Load("one");
        for (int i = 0; i < 5; i++) world.Frame();
        source.Lines.Clear();
        world.Scenes.ActiveChanged += (old, now) => source.Lines.Add($"{old} > {now}");
        var load = world.Scenes.Load("two");
        var progress = new List<float>();
        while (!load.IsDone) { world.Frame(); progress.Add(load.Progress); }
        Assert.True(progress.Count >= 2 && progress[^2] is > .5f and < 1);
        source.Lines.RemoveAll(l => l.EndsWith("updates") || l.EndsWith("late"));
        Assert.Equal(["one off", "one ends", "two wakes", "two on", "one > two"], source.Lines);

        foreach (string name in new[] { "broken", "nowhere" })
        {
            load = world.Scenes.Load(name);
            for (int i = 0; i < 5; i++) world.Frame();
            Assert.True(load.IsDone && load.Failed);
            Assert.Equal("two", world.Scenes.Active.Name);
        }
    }
}
