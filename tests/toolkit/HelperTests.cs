/*
 * Exercises helper code on small data made inside each test: array turning, delegate calls, value
 * holders, a self-updating sorted list, random picks, dice, a coin and segment crossing. Two tests
 * create a World with drawing off before they touch components or random picks; the second also
 * hands it a seed. The random tests compare sorted results, counts or ranges where the order of
 * draws is free. Some calls change what the caller passed in, so later asserts in a test build on
 * the state left by earlier ones.
 */
using Brask;
using Brask.Extenders;
using MathCustom;
using Randomizer;
using Randomizer.ArrayRandom;
using Randomizer.CoinFlip;
using Randomizer.ListRandom;
using Dice = Assets.Game._Airport_New.Scripts.Munto.Utils;

namespace Tests;

/// <summary>The toolboxes that many games reach into.</summary>
public class HelperTests
{
    sealed class Lamp : Component
    {
        public int Lit;
        public void Light() => Lit++;
    }

    [Theory]
    [InlineData(2, "45123"), InlineData(-1, "23451"), InlineData(5, "12345"), InlineData(-12, "34512"), InlineData(0, "12345")]
    public void An_array_turns_around(int shift, string expected)
    {
        // A positive shift moves items right: 2 brings 4 and 5 to the front. Shifts wrap at the
        // length, so 5 changes nothing and -12 works like -2, giving 34512.
        char[] items = [.. "12345"];
        items.Shift(shift);
        Assert.Equal(expected, new string(items));
    }

    [Fact]
    public void Only_components_are_called_and_every_copy_of_a_subscriber_goes()
    {
        _ = new World(new() { Draws = false });
        var lamp = new Node("lamp").Add<Lamp>();
        int others = 0;
        Action? call = lamp.Light;
        // This lambda's target is no component, so the first call passes it over. The lamp is
        // still called twice although Enabled is false.
        call += () => others++;
        call += lamp.Light;
        lamp.Enabled = false;
        call.InvokeOnlyActiveBehaviours();
        Assert.Equal((2, 0), (lamp.Lit, others));
        // Passed by ref because delegates are immutable. A plain -= would take off one of the two
        // subscriptions and Lit would reach 3.
        ActionFunkExtender.UnsubscribeSafe(ref call, lamp.Light);
        call.InvokeSafe();
        Assert.Equal((2, 1), (lamp.Lit, others));
        Func<int>? nobody = null;
        Assert.Equal(0, nobody.InvokeSafe());
        Assert.Contains(typeof(Lamp), Reflection.GetInheritorsTypes<Component>());
    }

    [Fact]
    public void Holders_tell_of_each_value_and_equal_their_own_kind()
    {
        // Three reports are expected although the value is 3 throughout, so setting an equal value
        // still counts as news.
        var shown = new List<int>();
        var cached = new CachedProp<int>(3, shown.Add) { Value = 3 };
        var told = new TransferableProp<int>(3);
        told.OnValueChanged += shown.Add;
        told.Value = 3;
        Assert.Equal([3, 3, 3], shown);
        Assert.True(told == new TransferableProp<int>(3) && cached + told == 6);
        Assert.False(told.Equals(cached));
    }

    sealed class Figure(float height) : IComparable<Figure>
    {
        public float Height = height;
        public int CompareTo(Figure? other) => Height.CompareTo(other!.Height);
    }

    [Fact]
    public void A_sorted_list_finds_the_new_place_of_a_changed_item()
    {
        Figure a = new(1), b = new(2), c = new(3);
        var list = new Brask.SortedList<Figure>([c, a, b]);
        a.Height = 2.5f;
        // After the change the heights run 2, 2.5, 3, so the new index is 1.
        Assert.Equal(1, list.Update(a));
        Assert.Equal(-1, list.Update(new Figure(3)));       // equal to one that is there
        Assert.Equal([b, a, c], list);
    }

    [Fact]
    public void Picks_spare_the_exceptions()
    {
        _ = new World(new() { Draws = false, Seed = 5 });
        List<string> list = ["X", "A", "B"];
        Assert.Equal("X", RandomList.RandomInList(list, ["B", "A"]));
        // The exceptions were taken out of the caller's own list. That leaves X alone, and
        // excepting X too leaves nothing to pick, hence the throw further down.
        Assert.Equal(["X"], list);
        Assert.Equal("B", RandomArray.RandomInArray(["A", "B"], ["A"]));
        Assert.Equal(Scene.Third, Rand.GetRandomEnum(Scene.First, Scene.Second));
        Assert.Throws<ArgumentOutOfRangeException>(() => RandomList.RandomInList(list, ["X"]));

        var drawer = new DistinctRandom([1, 2, 3]);
        // Three draws make one full round without repeats, and the next round starts over.
        for (int round = 0; round < 3; round++) Assert.Equal([1, 2, 3], new[] { drawer.Next(), drawer.Next(), drawer.Next() }.Order());

        Assert.Equal([0, 1, 2, 3, 4], Dice.GenerateRandom(5, 0, 5).Order());
        // The width of this range does not fit in an int, so it has to be computed in something
        // wider.
        Assert.Equal(1000, Dice.GenerateRandom(1000, int.MinValue, int.MaxValue).Distinct().Count());
        Assert.Equal("Range 0 to 5 (5 values), or count 6 is illegal", Assert.Throws<ArgumentOutOfRangeException>(() => Dice.GenerateRandom(6, 0, 5)).Message);
        Assert.Contains(Enumerable.Range(0, 50), _ => Rand.RandomInt() > 0);
        Assert.All(Enumerable.Range(0, 50), _ => Assert.True(float.IsFinite(Rand.RandomFloat())));

        int second = Enumerable.Range(0, 9000).Count(_ => CoinFlip.FlipCoin_Bool());
        // The band is centred on 4000 of 9000, a share of 4/9; an even coin, near 4500, would fall
        // outside.
        Assert.InRange(second, 3800, 4200);
    }

    enum Scene { First, Second, Third }

    [Theory]
    [InlineData(0, 0, 2, 2, 0, 2, 2, 0, true)]
    [InlineData(0, 0, 1, 1, 1, 1, 2, 0, false)]     // they share an end
    [InlineData(0, 0, 2, 0, 1, 0, 3, 0, false)]     // one lies on the other
    [InlineData(0, 0, 2, 0, 3, 1, 3, -1, false)]
    public void Segments_cross(float ax, float ay, float bx, float by, float cx, float cy, float dx, float dy, bool expected) =>
        Assert.Equal(expected, Geometry.IntersectionSegment(new Vector3(ax, ay, 1), new(bx, by, 2), new(cx, cy, 3), new(dx, dy, 4)));
}
