/*
 * Plays the ticket hall from the opening of the map through the payment to the return to the
 * game's map. Open looks for a seed with the wanted way to pay, Choose taps a place and waits
 * until a payment instrument appears, and Pay then does what that kind of instrument asks for;
 * they have to be called in this order. Find looks into the active scene on each call, and its
 * null serves as the sign that a map or a payment isn't there. Other tests replace Pay by a
 * copying or tapping child, leave early, or record each frame to compare the play with its written
 * table.
 */
using Airport.Classic;
using Assets._Scripts.Menu;
using Assets.Game._Airport_New.Scripts._Munto;

namespace Tests;

public class TicketHallTests
{
    /// <summary>Goes into the hall until the family pays as wanted.</summary>
    static (World World, Finger Finger) Open(bool isCash, bool isTwoPlus = true)
    {
        // The seed decides between cash and card, so seeds are tried from 1 upwards and a world
        // that doesn't fit is closed before the next one opens. Nothing but a match ends the loop.
        for (int seed = 1; ; seed++)
        {
            var (world, finger) = GamePlay.Open(Scenes.Menu, seed, remembers: saved => saved.Set(Fleximo4Parameters.IS_TWO_PLUS_CHOOSEN, isTwoPlus ? 1 : 0), set: ContentSet.Classic);
            finger.Wait(0.1);
            if (TypeOfPaimentContainer1.IsMoneyChosen() == isCash) return (world, finger);
            world.Close();
        }
    }

    /// <summary>
    /// Gives null if the active scene has no such component, which lets callers wait for a thing to
    /// appear or to vanish.
    /// </summary>
    static T? Find<T>(World world) where T : class => world.Scenes.Active.All<T>().FirstOrDefault();

    static void Choose(World world, Finger finger, string place)
    {
        Assert.True(finger.Until(() => Find<MapController1>(world) != null, 40), "the map never opens");
        // The map can be found while it is still unfolding, so the tap on a place waits a little.
        finger.Wait(0.6);
        finger.Tap(place);
        Assert.True(finger.Until(() => Find<APaymentInstrument1>(world) != null, 40), "nobody asks for the money");
        finger.Wait(0.3);
    }

    static void Pay(World world, Finger finger)
    {
        // Chooses by the kind of instrument that is there now. If there is none, no case fits and
        // nothing is done, so Choose must have come before.
        switch (Find<APaymentInstrument1>(world))
        {
            case CardPayment2plus1:
                finger.Tap("key-3");
                finger.Tap("key-ok");           // too early
                finger.Drag("card", "terminal");
                finger.Wait(1);
                finger.Tap("key-ok");
                finger.Tap("key-ok");
                break;
            case MoneyPayment2plus1 cash:
                // The filter is evaluated lazily: whether a piece is on is asked when its turn
                // comes, after the earlier taps have had their effect.
                foreach (var piece in cash.pieces.Where(p => p.Node.On))
                {
                    finger.Tap(piece.Node);
                    finger.Wait(0.4);
                }
                break;
            case CardPayment1 card:
                // Tries 000 before the code that is written on the table, joined from its digits.
                // The pause after each code lets the answer pass before the next digit is tapped.
                foreach (string code in new[] { "000", string.Concat(card.pinOnTableText.Select(d => d.Text)) })
                {
                    foreach (char digit in code) finger.Tap("key-" + digit);
                    finger.Wait(2.1);
                }
                break;
            case MoneyPayment1 cash:
                var mat = cash.table.Node;
                // The sum due is the last word of the text: "0 < 9" gives 9.
                int due = int.Parse(cash.moneyText.Text.Split(' ')[^1]), given = 0;
                var first = cash.pieces.First(p => p.moneyValue == 1);
                // A piece laid on the mat and pulled off again must count for nothing, so the text
                // has to return to a sum of 0 before the real paying begins.
                finger.Drag(first.Node, mat);
                finger.Drag(first.Node, finger.PointOf(mat) - new System.Numerics.Vector2(0, 260));     // and back
                finger.Wait(0.5);
                Assert.Equal($"0 < {due}", cash.moneyText.Text);
                // Pays from the largest piece down and skips what would be too much: with 9 due
                // and a 5 on the mat, another 5 would make 10 and is left out. This reaches the
                // sum only if the smaller pieces can fill the rest.
                foreach (var piece in cash.pieces.OrderByDescending(p => p.moneyValue).ToArray())
                {
                    if (given + piece.moneyValue > due) continue;
                    given += piece.moneyValue;
                    finger.Drag(piece.Node, mat);
                }
                break;
        }
    }

    [Theory]
    [InlineData(false, true, "Thailand"), InlineData(true, true, "SriLanka"), InlineData(false, false, "Mexico"), InlineData(true, false, "Egypt")]
    public void The_family_flies_twice(bool isCash, bool isTwoPlus, string place)
    {
        var (world, finger) = Open(isCash, isTwoPlus);
        Choose(world, finger, place);
        Pay(world, finger);
        GamePlay.EndsOnTheMap(world, finger, MenuController1.Card, new(Level: 1, Finger: 0, AvtoPlane: 1, Hint: false, Coins: 20));
        Assert.Equal(1, world.Saved.GetInt("FirstGame"));

        // The second visit is made in the same world, so it meets the saved values of the first.
        // The count of finished scenes must then stand at 2.
        GamePlay.GoTo(finger, Scenes.Menu);
        Choose(world, finger, "Hawaii");
        Pay(world, finger);
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 30), "the second visit never ends");
        Assert.Equal(2, world.Saved.GetInt(Fleximo4Parameters.SCENES_AFTER_COMPLETE));
    }

    /// <summary>Also after a mistake: too much money, or a wrong digit.</summary>
    [Theory]
    [InlineData(false, false), InlineData(true, false), InlineData(false, true), InlineData(true, true)]
    public void Who_copies_the_hand_pays(bool isCash, bool isTwoPlus)
    {
        var (world, finger) = Open(isCash, isTwoPlus);
        Choose(world, finger, "Egypt");
        if (Find<MoneyPayment1>(world) is { } cash) finger.Drag(cash.pieces.MaxBy(p => p.moneyValue)!.Node, cash.table.Node);
        if (Find<CardPayment1>(world) != null) finger.Tap("key-0");
        var child = new CopyingChild(world, 1);
        // Twelve copied gestures have to be enough. The loop ends early once the instrument is
        // gone, and the check after it tells success from running out of steps.
        for (int step = 0; step < 12 && Find<APaymentInstrument1>(world) != null; step++)
        {
            Assert.True(child.CopyTheHand(20), "no hand");
            // Without a CardPayment1 the left side is null, which differs from "error", so this
            // check only bites for that kind of payment.
            Assert.NotEqual("error", Find<CardPayment1>(world)?.cardText.Text);
            finger.Wait(3);
        }
        Assert.Null(Find<APaymentInstrument1>(world));
    }

    [Theory]
    [InlineData(false, false), InlineData(true, false), InlineData(false, true), InlineData(true, true)]
    public void Who_only_taps_here_and_there_pays(bool isCash, bool isTwoPlus)
    {
        var (world, finger) = Open(isCash, isTwoPlus);
        Choose(world, finger, "Egypt");
        var child = new TappingChild(world, 1);
        // The loop has no step of its own: it ends when the instrument has gone, or fails after 60
        // seconds. The clock is read after each action, so a child who gets nowhere can't keep the
        // test running.
        for (double start = Time.RealNow; Find<APaymentInstrument1>(world) != null;)
        {
            child.DoSomething();
            Assert.True(Time.RealNow - start < 60, "it takes too long");
        }
    }

    [Fact]
    public void Who_copies_the_hand_sees_both_notes_of_ten()
    {
        var (world, finger) = Open(isCash: true, isTwoPlus: false);
        Choose(world, finger, "Holliwood");
        var cash = Find<MoneyPayment1>(world)!;
        var child = new CopyingChild(world, 1);
        for (int step = 0; step < 12 && cash.moneyText.Text != "20 = 20"; step++) Assert.True(child.CopyTheHand(20));
        // The loop before stops at "20 = 20", when the two notes should lie on the table. Reading
        // the first two needs at least two pieces there, and the distance between them shows that
        // one doesn't cover the other.
        var notes = cash.pieces.Where(p => p.isOnTable).ToArray();
        Assert.True(Vector2.Distance(notes[0].Node.Place, notes[1].Node.Place) > 0.7f);
    }

    /// <summary>The next piece sets out while the one before is still on its way.</summary>
    [Fact]
    public void Who_taps_quickly_lays_out_no_more_than_the_change()
    {
        var (world, finger) = Open(isCash: true, isTwoPlus: false);
        Choose(world, finger, "Thailand");
        var cash = Find<MoneyPayment1>(world)!;
        // Each Prepend puts its piece in front, so pieces[0] is tapped twice in a row and the
        // fives come after it.
        foreach (var piece in cash.pieces.Where(p => p.moneyValue == 5).Prepend(cash.pieces[0]).Prepend(cash.pieces[0]))
        {
            finger.Tap(piece.Node);
            finger.Wait(0.1);
        }
        finger.Wait(1);
        // Only one five may count: a second one would make 10, more than the 9 that are due.
        Assert.Equal("5 < 9", cash.moneyText.Text);
    }

    /// <summary>
    /// Leaving by the button, even a tenth of a second after the last gesture, must give the same
    /// level and coins as waiting for the end of the scene.
    /// </summary>
    [Theory]
    [InlineData(true, 3), InlineData(true, 0.1), InlineData(false, 0.1)]
    public void Who_leaves_after_paying_has_earned_the_coins(bool isCash, double later)
    {
        var (world, finger) = Open(isCash);
        Choose(world, finger, "Cyprus");
        Pay(world, finger);
        finger.Wait(later);
        finger.Tap("goToMenu");
        GamePlay.EndsOnTheMap(world, finger, MenuController1.Card, new(Level: 1, Finger: 0, AvtoPlane: 1, Hint: false, Coins: 20));
    }

    [Fact]
    public void A_map_that_is_still_opening_closes_from_where_it_is()
    {
        var (world, finger) = Open(isCash: true);
        Assert.True(finger.Until(() => Find<MapController1>(world) != null, 40));
        var paper = finger.Find("paper");
        finger.Wait(0.1);
        float width = paper.Scale.X, widest = width;
        Find<MapController1>(world)!.OnClick("Egypt");
        // The comparison with 0 can't come true, as widest starts from a positive width and only
        // grows. It is there to take the largest width at each check, until the paper is gone or a
        // second has passed.
        finger.Until(() => (widest = Math.Max(widest, paper.Scale.X)) < 0 || !paper.Alive(), 1);
        // The lower bound holds by the way widest is gathered. The upper one is the real test: a
        // map told to close while it opens must not first spring to nearly full size.
        Assert.InRange(widest, width, 0.95f);
    }

    [Fact]
    public void Footsteps_are_heard_as_long_as_somebody_walks()
    {
        var (world, finger) = Open(isCash: false);
        var steps = Find<AudioStepsCrutch>(world)!.Node.Need<AudioSource>();
        // Both hold the time of the last frame in which somebody walked or the steps were heard.
        // Their difference tells how long the sound outlasts the walking, or how much too early it
        // stops; 0.3 seconds either way is allowed.
        double walked = 0, heard = 0;
        finger.OnFrame = () =>
        {
            if (world.Scenes.Active.All<Character1>().Any(c => c.Animator.Current is "walk" or "spec_run")) walked = Time.Now;
            if (steps.IsPlaying) heard = Time.Now;
        };
        finger.Until(() => Find<MapController1>(world) != null, 40);
        Assert.InRange(heard - walked, -0.3, 0.3);
    }

    /// <summary>
    /// The table of sounds is emptied once the hall is open, so the map, the payment and the way
    /// out must all go on without a phrase whose end they could wait for.
    /// </summary>
    [Fact]
    public void Without_any_voice_the_level_goes_on()
    {
        var (world, finger) = Open(isCash: false);
        ((Dictionary<string, Clip?>)SoundManager1.Instanse!.Sounds!).Clear();
        Choose(world, finger, "Cyprus");
        Pay(world, finger);
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 30));
    }

    /// <summary>The table of docs/classic.md: who goes from which state to which, and what is said.</summary>
    [Fact]
    public void Everybody_keeps_to_the_written_play()
    {
        string page = File.ReadAllText(Path.Combine(ContentFiles.Root, "docs/classic.md"));
        // Skips the heading and the line under it, then takes each later line that starts with a
        // bar, so no other table may follow on the page. Splitting leaves an empty text before the
        // first bar, so who stands at 1.
        var rows = page[page.IndexOf("| Who | is |")..].Split('\n').Skip(2).Where(r => r.StartsWith('|')).Select(r => r.Split('|').Select(c => c.Trim()).ToArray());
        // A row gives up to two entries, first the change of state and then the phrase: who A, is
        // B, next C and phrase D become "A: B, C" and "D". Empty cells give no entry.
        string[] written = [.. rows.SelectMany(r => new[] { r[4] == "" ? "" : $"{r[1]}: {r[2]}, {r[4]}", r[5] }).Where(t => t != "")];

        var (world, finger) = Open(isCash: false);
        var states = new Dictionary<string, string?>();
        // Starting with this name keeps the phrase out of the record if it is the first one met.
        string? said = "camera_zoom";
        var played = new List<string>();
        finger.OnFrame = () =>
        {
            if (SceneLoader.GetCurrentScene() != Scenes.Menu) return;
            foreach (var who in world.Scenes.Active.All<Character1>())
            {
                string name = who.Node.Name;
                string? now = who.Animator.Current;
                // A character met for the first time only has its state stored; a change is noted
                // from the second frame on. Changes are noted before the phrase of the same frame,
                // in the order the table uses.
                if (states.TryGetValue(name, out string? before) && before != now) played.Add($"{name}: {before}, {now}");
                states[name] = now;
            }
            if (SoundManager1.Instanse?.Phrase?.Name is { } line && line != said) played.Add(said = line);
        };
        Choose(world, finger, "Cyprus");
        Pay(world, finger);
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 30));
        // Runs to the end of the longer list, so a missing or surplus entry is compared with
        // "nothing" and fails. What was played need only be contained in the written entry, which
        // may say more.
        for (int i = 0; i < Math.Max(written.Length, played.Count); i++)
            Assert.Contains(played.ElementAtOrDefault(i) ?? "nothing", written.ElementAtOrDefault(i) ?? "nothing");
    }

    [Fact]
    public void Whenever_a_child_leaves_the_map_has_its_sounds_and_the_next_visit_begins_anew()
    {
        foreach (double moment in new[] { 0.7, 4, 9, 14, 17.5, 19, 23, 25.5 })
        {
            var (world, finger) = Open(isCash: true);
            // The later moments lie behind the choice of a place, so the map has to be answered
            // first or the play wouldn't get that far.
            if (moment > 18)
            {
                finger.Until(() => Find<MapController1>(world) != null, 40);
                finger.Wait(0.6);
                finger.Tap("Miami");
            }
            finger.Until(() => Time.Now > moment, 40);
            finger.Press(Key.Escape);
            finger.Wait(0.5);
            finger.Tap("button_home");
            Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 5), $"no way out after {moment} s");
            // Leaving through the pause must undo what a pause does: time runs at its full speed,
            // sound isn't paused and voices aren't muted.
            Assert.Equal((1f, false, false), (Time.Scale, AudioListener.Current.Paused, AudioController.GetGroup(StreamGroup.VOICE).IsMuted()));
            // A visit that was broken off doesn't count as finished. The following Choose then
            // proves that a new visit reaches its map and its payment again.
            Assert.Equal(0, world.Saved.GetInt(Fleximo4Parameters.SCENES_AFTER_COMPLETE));

            GamePlay.GoTo(finger, Scenes.Menu);
            Choose(world, finger, "Egypt");
            world.Close();
        }
    }

    [Fact]
    public void Many_visits_with_pauses_never_hang()
    {
        // Lives outside the callback, so it outlasts single calls and visits. Each instrument is
        // paid once, as Pay takes many gestures, while the new instrument of a later visit is a
        // different object and is paid again.
        APaymentInstrument1? paid = null;
        GamePlay.ManyVisits(Scenes.Menu, (world, finger, chance) =>
        {
            // Acts in about one call of thirty, so that choices and payments fall at changing
            // moments between the pauses.
            if (chance.Next(30) != 0) return;
            if (Find<MapController1>(world) is { CurrentCountry: "" } map) finger.Tap(chance.GetItems(map.pins, 1)[0].Node);
            else if (Find<APaymentInstrument1>(world) is { } payment && payment != paid)
            {
                paid = payment;
                Pay(world, finger);
            }
        }, ContentSet.Classic);
    }
}
