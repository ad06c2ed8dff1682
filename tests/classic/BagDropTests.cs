using Airport;
using Airport.Classic;
using Airport.Classic.BagDrop;
using Assets.Game._Airport_New.Scripts._Munto;
using Engine;
using ZUB;

namespace Tests;

public class BagDropTests
{
    /// <summary>Three tasks, each with a mistake first.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void The_bags_ride_away_three_times(bool isTwoPlus)
    {
        var (world, finger) = GamePlay.Open(Scenes.Game1Remade, 1, remembers: saved => saved.Set(Fleximo4Parameters.IS_TWO_PLUS_CHOOSEN, isTwoPlus ? 1 : 0), set: ContentSet.Classic);
        finger.Wait(0.1);
        var belt = GamePlay.Controller<DropBagSlot1>(world);
        var button = GamePlay.Controller<TapButton1>(world);
        Assert.Equal(isTwoPlus, belt.IsTwoPlus);
        List<(ColorEnums1, TypeOfBagsEnum1)> chosen = [];
        for (int turn = 1; turn <= 3; turn++)
        {
            Assert.True(finger.Until(() => belt.IsOpen && button.isCanTap, 40), $"task {turn} is never told");
            int wanted = belt.task.NumberOfBagsToCollect;
            var right = belt.task.bags.Where(belt.task.IsRight).Take(wanted).ToArray();
            if (belt.task.bags.FirstOrDefault(b => !belt.task.IsRight(b)) is { } wrong)
            {
                Put(wrong);
                Assert.Equal(isTwoPlus ? 0 : 1, belt.Count);
                if (!isTwoPlus) finger.Drag(wrong.Node, Home(wrong));
                finger.Wait(1);
                Assert.Equal(0, belt.Count);
            }
            Put(right[0]);
            finger.Tap(button.Node);        // too few
            Assert.Equal(turn - 1, button.countOfGamesPlayed);
            finger.Wait(1);
            foreach (var bag in right.Skip(1)) Put(bag);
            Assert.True(finger.Until(() =>
            {
                if (button.countOfGamesPlayed < turn) finger.Tap(button.Node);      // hammered while Loffa still answers
                return button.countOfGamesPlayed == turn;
            }, 30), "the button never comes free");
        }
        GamePlay.EndsOnTheMap(world, finger, LuggageCompartmentMain.Card, new(Level: 2, Finger: 0, AvtoPlane: 1, Hint: false, Coins: 20));
        Assert.Equal(chosen, GameOneServiceContainer1.ChosenBags.Select(b => (b.collor, b.typeOfBag)));
        GamePlay.GoTo(finger, Scenes.Menu);
        Assert.Empty(GameOneServiceContainer1.ChosenBags);      // a new journey

        void Put(BagItem1 bag)
        {
            if (!isTwoPlus || belt.task.IsRight(bag)) chosen.Add((bag.currentCollor, bag.typeOfBag));
            if (isTwoPlus) finger.Tap(bag.Node); else finger.Drag(bag.Node, belt.slots[1]);
            finger.Wait(0.6);
        }
        Node Home(BagItem1 bag) => belt.task.bags.First(b => b != bag).Node;
    }

    [Fact]
    public void Many_visits_with_pauses_never_hang() => GamePlay.ManyVisits(Scenes.Game1Remade, (world, finger, chance) =>
    {
        if (chance.Next(20) != 0 || world.Scenes.Active.All<DropBagSlot1>().FirstOrDefault() is not { } belt) return;
        if (chance.Next(3) == 0) finger.Tap(belt.button); else finger.Tap(belt.task.bags[chance.Next(8)].Node);
    }, ContentSet.Classic);
}
