using SkiaSharp;

namespace Tests;

public class PeopleTests
{
    static (World, FigureRenderer) Someone(string costume, string movement = "Idle1")
    {
        var world = new World(new() { Draws = false });
        var person = new Node(costume).Add(new FigureRenderer(costume, movement));
        return (world, person);
    }

    [Theory]
    [InlineData("loffa", "Walk4", 1)]
    [InlineData("kavuk", "Walk4", 1)]
    [InlineData("kavuk", "walk", 0.6f)]
    [InlineData("father", "Walk3", 1)]
    [InlineData("matilda", "Walk3", 1)]
    [InlineData("porter", "Walk", 0.7f)]
    [InlineData("hamster", "Walk_carry", 1)]
    public void A_planted_foot_stands_still_at_every_speed(string costume, string walk, float size)
    {
        foreach (float speed in (float[])[1, 1.5f, 2, 2.5f, 3, 4, 4.5f, 6])
            foreach (int side in (int[])[1, -1])
            {
                var (world, person) = Someone(costume);
                person.Node.Size = size;
                person.Node.Turn = side < 0 ? 180 : 0;
                Node[] feet = [person.Bone("foot_near"), person.Bone("foot_far")];
                float[] floor = [feet[0].Position.Y, feet[1].Position.Y], left = [0, 0], right = [0, 0];
                int[] frames = [0, 0];
                for (int i = 0; i < 30; i++) world.Frame();
                person.Play(walk);
                const float seconds = 3.99f;        // the last step is a short one
                person.Node.MoveTo(new Vector2(side * speed * seconds, 0), seconds).With(Eases.Linear).OnDone(() => person.Play("Idle1"));
                int steps = 0;
                for (int frame = 0; frame < 230; frame++)
                {
                    world.Frame();
                    if (frame < 11) continue;       // 0.15 s after the change, and a frame
                    for (int f = 0; f < 2; f++)
                    {
                        float x = feet[f].Position.X;
                        if (MathF.Abs(feet[f].Position.Y - floor[f]) > .001f * size) { frames[f] = 0; continue; }
                        if (++frames[f] == 1) continue;         // it touches down
                        if (frames[f] == 2) (left[f], right[f], steps) = (x, x, steps + 1);
                        (left[f], right[f]) = (MathF.Min(left[f], x), MathF.Max(right[f], x));
                        Assert.True(right[f] - left[f] < .02f, $"{costume} {walk} at {speed}: foot {f} slides {100 * (right[f] - left[f]):f1} px in frame {frame}");
                    }
                }
                Assert.InRange(steps, 4, 60);

                float[] last = [0, 0];
                while (person.Figure.Track.Current!.Name == walk)
                {
                    for (int f = 0; f < 2; f++) last[f] = feet[f].Position.X;
                    world.Frame();
                }
                for (int f = 0; f < 2; f++) Assert.True(MathF.Abs(feet[f].Position.X - last[f]) < .05f + speed / 60, $"{costume} {walk} at {speed}: foot {f} leaps where the way ends");
            }
    }

    // names and seconds as the book of the toolkit has them, in the order of their numbers
    const string Names = """
        Idle:3 Idle1:3 walk_toy2:0.9 talk:1.6 talk_sit:1.6 run:0.6 walk:1 stand_toy:3 talk_toy:1.6 clench_toy_harts:2 yes_toy:1.2 put_toy:1.2
        remember_toy:2.5 red_face_toy:1.8 takes_toy:1 smell:1.6 scene:3 remember_toy_barashka:2.5 close_dr:0.5 close_kr:0.5 ide_open:2 open_kr:0.6
        heart_flies:1.5 no_toy:1.4 doll_return:1.4 fromOneFoot_to_AnOther:1.6 sit_toy:3 lupa:2.5 remember_toy_straus:2.5 scene_straus1:2.5
        scene_straus2:2.5 miy_cat:2 falls_floor:1.2 looks_toy:2 frowns_cat:1.2 sit_idel:3 Idle3:4 uhi:0.8 no_miy_cat:1.4 hvost:1.2 idel:2 inject:1.5
        close_mouth:0.3 doll_inverts:1.4 love_toy:2 Idel_show_toy:2.5 chagrin_toy:2 pull:1.2 jump:0.8 confusion:1.8 knikson_toy:1.4 obey_toy:1.2
        front_toy:1 shurup_close:0.8 shurup_open:0.8 animation:2 Ide_open:2 open_dr:0.6 shurup_open2:0.8 shurup_close2:0.8 bolt:0.8 bolt2:0.8 bolt3:0.8
        bolt4:0.8 bolt_close:0.8 bolt_close2:0.8 bolt_close3:0.8 bolt_close4:0.8 open:0.6 heart_broked:1.2 gray_heart_broked:1.2 hod:1.1 maslenka:1.5
        close:0.5 razminka:3 listened:1.5 pushes:1.2 closes_eyes:1 dance2:2 dance1:2 nod2:0.8 nod1:0.7 sit_idle_talk:1.6 sit_idel_talk:1.6
        sit_idel_toy:3 walk_toy:1 sit_laugh:1.6 sit_yes:1 listened_hide:0.6 Idle_talk:2 take_bottle:1 throw_bottle:0.9 drink:2.4 fright:1.5 start:1
        Walk:1 Walk2:0.9 Walk3:1.1 Walk4:0.8 Walk_2:1.2 Walk_3:1 idle_talk:2 joy:1.4 joy_1:1.4 joy_sit:1.4 throw_bag:1 hop_on_skiff:0.7 idel_sit:3
        idel_sit_1:3.4 idel_sit_2:3.8 idel_sit_3:3.2 idel_sit_4:4 idel_sit_5:3.6 idel_sit_talk:1.6 fasten_belt:1.5 look_up:0.6 look_up_idel:3 sadness:2
        Walk_trolley:1 take_passport:1.8 take_bag:1.2 to_seal:1 Idle_Kavuk:3 Idle_Mama_Wumpo:3.5 Idle_Papa_Wumpo:4 Idle_Wumpo:3 Wumpo_bilet:1.2 hi:2
        Idle_talk2:2.4 Happy:1.2 Happy2:1.4 Idle_Kavok:3 Idle_1:3.2 Idle_2:3.6 Idle_3:2.8 sad:2.5 sad_1:2.5 React_1:1.6 React_2:1.2 React_3:1.6
        React_4:1.6 Happy_0:1.6 Happy_1:1.6
        """;

    // of a box, a screw or a heart; and faces that go over any pose
    const string Things = " close_dr close_kr ide_open open_kr heart_flies uhi hvost close_mouth shurup_close shurup_open Ide_open open_dr shurup_open2 shurup_close2 bolt bolt2 bolt3 bolt4 bolt_close bolt_close2 bolt_close3 bolt_close4 open heart_broked gray_heart_broked maslenka close ";

    [Fact]
    public void Every_name_answers_with_its_seconds_and_moves_people_only_if_it_is_theirs()
    {
        string[] all = Names.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        Assert.Equal(143, all.Length);
        foreach (string entry in all)
        {
            var (name, seconds) = (entry.Split(':')[0], float.Parse(entry.Split(':')[1]));
            Assert.True(MathF.Abs(Movements.People.SecondsOf(name) - seconds) <= .201f, name);
            var track = new MovementTrack(Movements.People);
            var idle = track.Play("sad");
            var now = track.Play(name);
            bool stays = Things.Contains($" {name} ") || name == "sad";
            Assert.True(ReferenceEquals(idle, now) == stays, name);
        }
    }

    [Theory]
    [InlineData("pointing_hand", "Idle:1.2 Tap:0.8 Tap_Down:0.3 Tap_Up:0.3 tap:0.8 tap_down:0.25 tap_hold:1 tap_hold_long:2.2 tap_up:0.25 tap_long:2.9")]
    [InlineData("lizard", "Idle:2.4 Jump:0.6 JumpFromTable:0.8 JumpToOfficer:0.4")]
    [InlineData("parrot", "Idle:2.6 Jump:0.6 JumpFromTable:0.36")]
    [InlineData("beetle", "bug_walk:0.24 bug_upside_down:0.5 bug_upside_down_idle:0.6 bug_downside_up:0.2")]
    public void Puppets_know_their_movements(string name, string movements)
    {
        _ = new World(new() { Draws = false });
        var puppet = new Puppet(name, "");
        Assert.True(puppet.Bounds!.Value.Height > .3f);
        foreach (string movement in movements.Split(' '))
        {
            Assert.Equal(movement.Split(':')[0], puppet.Play(movement.Split(':')[0])?.Name);
            Assert.Equal(float.Parse(movement.Split(':')[1]), puppet.Track.Current!.Seconds);
        }
    }

    [Theory]
    // what is asked for, one after the other ("!": once, "+": time passes) → what plays, and from which second
    [InlineData("walk +0.3 walk", "walk", 0.3f)]
    [InlineData("walk +0.3 Walk", "Walk", 0)]
    [InlineData("walk +0.3 walk!", "walk", 0)]
    [InlineData("walk +1.3", "walk", 0.3f)]
    [InlineData("hi! +0.5 hi!", "hi", 0.5f)]
    [InlineData("hi! +5", "hi", 2)]
    [InlineData("hi! +5 hi!", "hi", 0)]
    [InlineData("hi! +0.5 hopscotch +0.1", "hi", 0.6f)]
    [InlineData("hi! +0.5 uhi", "hi", 0.5f)]
    [InlineData("hi! +0.5 -", null, 0)]
    [InlineData("- +1", null, 0)]
    public void A_track_goes_on_or_starts_anew(string asked, string? plays, float second)
    {
        var track = new MovementTrack(Movements.People);
        foreach (string word in asked.Split(' '))
            if (word[0] == '+') track.Advance(float.Parse(word[1..]));
            else track.Play(word.Trim('!', '-'), loop: !word.EndsWith('!'));
        Assert.Equal(plays, track.Current?.Name);
        Assert.Equal(second, track.Current?.Time ?? 0, .001f);
    }

    [Fact]
    public void A_track_tells_what_happens_and_hears_a_change_of_mind()
    {
        var lines = new List<string>();
        var track = new MovementTrack(Movements.People);
        track.Started += p => lines.Add($"{p.Name} starts");
        track.Marked += (p, mark) => lines.Add($"{p.Name}: {mark}");
        track.Ended += p =>
        {
            lines.Add($"{p.Name} ends");
            if (p.Name == "to_seal") track.Play("walk");
        };
        track.Replaced += p => lines.Add($"{p.Name} is over");
        var seal = track.Play("to_seal", loop: false)!;
        for (int i = 0; i < 150; i++) track.Advance(1 / 60f);
        Assert.Equal(["to_seal starts", "to_seal: hit", "to_seal ends", "to_seal is over", "walk starts", "walk ends"], lines);
        Assert.True(seal.HasEnded && seal.IsReplaced);
    }

    [Fact]
    public void A_thing_in_the_hand_goes_with_it_to_the_other_side_too()
    {
        var (world, person) = Someone("loffa", "take_passport");
        var palm = person.Bone("hand_near");
        var ticket = new Node("ticket") { Position = new(9, 9, 0) };
        ticket.SetParent(palm, stay: false);
        ticket.LocalPosition = default;
        for (int i = 0; i < 40; i++) world.Frame();
        float ahead = ticket.Position.X;
        Assert.InRange(ahead, .8f, 2.5f);       // stretched out to the right
        person.Node.Turn = 180;
        world.Frame();
        Assert.True(ticket.Position.X > .5f, "the picture turns softly, and the ticket with it");
        for (int i = 0; i < 15; i++) world.Frame();
        Assert.InRange(ticket.Position.X, -ahead - .5f, -.5f);
        Assert.Equal(1, ticket.WorldScale.X, .001f);
    }

    [Fact]
    public void People_look_the_same_with_and_without_a_graphics_card()
    {
        var world = new World(new() { Width = 640, Height = 360 });
        new Node("Main Camera").Add(new Camera { Size = 3 });
        new Node("loffa") { Position = new(-2, -2, 0), Turn = 180 }.Add(new FigureRenderer("loffa", "Walk4"));
        new Node("ghost") { Position = new(2, -2, 0) }.Add(new FigureRenderer("gardener", "joy") { Alpha = .5f });
        // a crowd: some before, some behind a suitcase, and one with a passport in the hand
        new Node("kavuk") { Position = new(-1.4f, -2, 0) }.Add(new FigureRenderer("kavuk", "take_passport") { Order = 1 }).Bone("hand_near").AddChild("passport").Add(new Sprite("things/passport"));
        new Node("suitcase") { Position = new(-.8f, -2, 0) }.Add(new Sprite("things/suitcase_large") { Order = 2 });
        new Node("fox") { Position = new(-.3f, -2.2f, 0) }.Add(new FigureRenderer("fox", "hi") { Order = 3 });
        new Node("cat") { Position = new(.3f, -2.4f, 0) }.Add(new FigureRenderer("cat", "idle_talk") { Order = 4 });
        for (int i = 0; i < 25; i++) world.Frame();
        using SKBitmap soft = new(640, 360), hard = new(640, 360);
        using (var surface = SKSurface.Create(soft.Info, soft.GetPixels()))
            Assert.True(SpinWait.SpinUntil(() => { world.Draw(surface.Canvas, 640, 360); return !world.PictureChanged; }, 10000), "it is never sharp");
        using var recorder = new SKPictureRecorder();       // hands over triangles, as a graphics card gets them
        world.Draw(recorder.BeginRecording(new SKRect(0, 0, 640, 360)), 640, 360);
        using var triangles = recorder.EndRecording();
        using (var canvas = new SKCanvas(hard)) canvas.DrawPicture(triangles);
        int painted = 0, apart = 0;
        for (int y = 0; y < 360; y++)
            for (int x = 0; x < 640; x++)
            {
                SKColor a = soft.GetPixel(x, y), b = hard.GetPixel(x, y);
                if (a != SKColors.White) painted++;
                if (Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue) > 24) apart++;
            }
        Assert.InRange(painted, 15000, 100000);
        Assert.InRange(apart, 0, painted / 100);
    }

    [Fact]
    public void Wrong_names_change_nothing()
    {
        var (world, person) = Someone("kavuk");
        person.Figure.Costume = "nobody";
        person.Figure.Mouth = "square";
        person.Play("levitate");
        Assert.Equal(person.Node, person.Bone("third_hand"));
        for (int i = 0; i < 5; i++) world.Frame();
        Assert.Equal(("kavuk", "Idle1"), (person.Figure.Costume, person.Figure.Track.Current!.Name));
    }
}
