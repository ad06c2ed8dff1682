using Airport;
using Airport.Classic;
using Assets._Scripts.Menu;
using Assets.Game._Airport_New.Scripts._Munto;
using Engine;
using ZUB;

namespace Tests;

public class TicketHallTests
{
    /// <summary>Goes into the hall until the family pays as wanted.</summary>
    static (World World, Finger Finger) Open(bool isCash, bool isTwoPlus = true)
    {
        for (int seed = 1; ; seed++)
        {
            // from a quiet room, so that the child's age is known before the hall opens
            var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = seed, Scene = "ClassicRoom", Set = ContentSet.Classic });
            var finger = new Finger(world);
            world.Saved.Set(Fleximo4Parameters.IS_TWO_PLUS_CHOOSEN, isTwoPlus ? 1 : 0);
            GamePlay.GoTo(finger, Scenes.Menu);
            finger.Wait(0.1);
            if (TypeOfPaimentContainer1.IsMoneyChosen() == isCash) return (world, finger);
            world.Close();
        }
    }

    static T? Find<T>(World world) where T : class => world.Scenes.Active.All<T>().FirstOrDefault();

    static void Choose(World world, Finger finger, string place)
    {
        Assert.True(finger.Until(() => Find<MapController1>(world) != null, 40), "the map never opens");
        finger.Wait(0.6);
        finger.Tap(place);
        Assert.True(finger.Until(() => Find<APaymentInstrument1>(world) != null, 40), "nobody asks for the money");
        finger.Wait(0.3);
    }

    static void Pay(World world, Finger finger)
    {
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
                foreach (var piece in cash.pieces.Where(p => p.Node.On))
                {
                    finger.Tap(piece.Node);
                    finger.Wait(0.4);
                }
                break;
            case CardPayment1 card:
                foreach (string code in new[] { "000", card.pinOnTableText.Text.Replace(" ", "") })
                {
                    foreach (char digit in code) finger.Tap("key-" + digit);
                    finger.Wait(2.1);
                }
                break;
            case MoneyPayment1 cash:
                var mat = cash.table.Node;
                int due = int.Parse(cash.moneyText.Text.Split(' ')[^1]), given = 0;
                var first = cash.pieces.First(p => p.moneyValue == 1);
                finger.Drag(first.Node, mat);
                finger.Drag(first.Node, finger.PointOf(mat) - new System.Numerics.Vector2(0, 260));     // and back
                finger.Wait(0.5);
                Assert.Equal($"0 < {due}", cash.moneyText.Text);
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
        GamePlay.EndsOnTheMap(world, finger, MenuController1.Card);
        Assert.Equal(1, world.Saved.GetInt("FirstGame"));

        GamePlay.GoTo(finger, Scenes.Menu);
        Choose(world, finger, "Hawaii");
        Pay(world, finger);
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 30), "the second visit never ends");
        Assert.Equal(2, world.Saved.GetInt(Fleximo4Parameters.SCENES_AFTER_COMPLETE));
    }

    [Fact]
    public void Without_any_voice_the_level_goes_on()
    {
        var (world, finger) = Open(isCash: false);
        ((Dictionary<string, Clip?>)SoundManager1.Instanse!.Sounds!).Clear();
        Choose(world, finger, "Cyprus");
        Pay(world, finger);
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 30));
    }

    [Fact]
    public void Log()
    {
        var (world, finger) = Open(isCash: false);
        var seen = new Dictionary<string, string?>();
        string? said = null;
        var lines = new List<string>();
        finger.OnFrame = () =>
        {
            if (SceneLoader.GetCurrentScene() != Scenes.Menu) return;
            foreach (var c in world.Scenes.Active.All<Character1>())
                if (seen.GetValueOrDefault(c.Node.Name) != c.Animator.Current)
                    lines.Add($"{Time.Now:0.0} {c.Node.Name} {seen[c.Node.Name] = c.Animator.Current}");
            if (SoundManager1.Instanse?.Phrase?.Name is { } now && now != said) lines.Add($"{Time.Now:0.0}    says {said = now}");
        };
        Choose(world, finger, "Cyprus");
        lines.Add("pay");
        Pay(world, finger);
        finger.Until(() => GamePlay.IsOnTheMap, 30);
        Assert.Fail(string.Join("\n", lines));
    }
}
