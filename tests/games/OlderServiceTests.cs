/*
 * Plays the cabin set's lunch, from serving meals to the passenger calls that follow it. Most
 * tests start in OpenLunch, wait for the dreams with WaitForWishes, choose seats through Dreamers
 * and read the result from the like bar with Bar. Others reach lunch through LunchAfter, which
 * walks over the field and another scene so that something can be left in Hand, the shared store
 * for parameters between scenes. What lies in Hand decides who sits where, so the order of storing
 * and entering matters.
 */
using Airport.Cabin;
using Airport.Feeding;
using AirportNew.AirportEnums;
using AirportNew.AirportEnums.FeedPassengersMiniGameEnum;
using AirportNew.Character;
using AirportNew.DutyFreeGoToShop;
using AirportNew.GamesInsidePlane.HarmfulPassengerMiniGame;
using AirportNew.GamesInsidePlane.SecurityMeasures;
using AirportNew.ParametersBetweenScenesManager;
using Assets.Game._Airport_New.Scripts.Munto;

namespace Tests;

/// <summary>The cabin set's lunch, where the child taps those who get a meal, and the captain's film before the calls.</summary>
public class OlderServiceTests
{
    static ParametersBetweenScenesManager Hand => ParametersBetweenScenesManager.Instance;

    /// <summary>
    /// The short wait comes before the controller is fetched and its seats and food are used.
    /// </summary>
    static FP_LevelController OpenLunch(out World world, out Finger finger, int seed = 1)
    {
        (world, finger) = GamePlay.Open(Scenes.FeedPassengers, seed, set: ContentSet.Cabin);
        finger.Wait(0.1);
        return GamePlay.Controller<FP_LevelController>(world);
    }

    /// <summary>Who still dreams, and of what the trolley has, or does not have.</summary>
    static FP_ClickElement[] Dreamers(FP_LevelController game, bool right) =>
        [.. game.seats.Where(s => s.cloud.IsActive && !s.cloud.IsUsed && game.food.OnTrolley.Contains(s.Wish) == right)];

    /// <summary>
    /// Four dreamers whose wish is on the trolley must be there at once. The further wait lets time
    /// pass before a test taps them.
    /// </summary>
    static void WaitForWishes(FP_LevelController game, Finger finger)
    {
        Assert.True(finger.Until(() => Dreamers(game, true).Length == 4, 60), "no wishes");
        finger.Wait(1.2);
    }

    /// <summary>
    /// The bar gets time to move before it is read. Its fill is a share of fifteen likes, so a fill
    /// of 0.4 reads as 6.
    /// </summary>
    static float Bar(FP_LevelController game, Finger finger)
    {
        finger.Wait(0.4);
        return game.likes.fill.Fill * 15;
    }

    /// <summary>
    /// Likes are counted here by hand and compared with the bar after every tap that should change
    /// it.
    /// </summary>
    [Theory, InlineData(1), InlineData(2)]
    public void Fifteen_right_meals_end_lunch_and_each_wrong_one_takes_one_away(int seed)
    {
        var game = OpenLunch(out _, out var finger, seed);
        WaitForWishes(game, finger);
        finger.Tap(Dreamers(game, false)[0].Node);      // there is nothing to lose yet
        Assert.True(AudioController.IsSoundPlaying("wrong"));
        Assert.Equal(0, Bar(game, finger), 1e-3f);
        int likes = 0;
        while (likes < 15)
        {
            WaitForWishes(game, finger);
            // The dreamers are taken as an array before the taps, as serving changes who still
            // dreams.
            var served = Dreamers(game, true);
            // The last round is cut short at fifteen: from 13 likes two more seats are served,
            // even if four still dream.
            foreach (var seat in served.Take(15 - likes))
            {
                // Even counts tap the dream cloud and odd ones the seat, so both ways of serving
                // are tried. The second tap on the same seat must not raise the bar again.
                finger.Tap(likes % 2 == 0 ? seat.cloud.Node : seat.Node);
                finger.Tap(seat.Node);      // one meal is enough
                Assert.Equal(++likes, Bar(game, finger), 1e-3f);
                // A wrong meal is given when the bar stands at 6 and exactly two wrong dreamers
                // are left. The bar then falls to 5, and the loop goes on counting from there.
                if (likes != 6 || Dreamers(game, false) is not [var wrong, _]) continue;
                finger.Tap(wrong.Node);
                Assert.Equal(--likes, Bar(game, finger), 1e-3f);
            }
            // there is nobody to roll to
            Assert.Equal(AnimatorState.Idle1, game.stewardess.GetPersonAnimator().GetState());
        }
        finger.Tap(game.seats.First(s => !game.food.OnTrolley.Contains(s.Wish)).Node);      // too late
        Assert.Equal(15, Bar(game, finger), 1e-3f);
        // She must stand still to the last digit for a second once lunch is won, while the next
        // scene is still to come.
        float x = game.stewardess.Node.Place.X;
        finger.Wait(1);
        Assert.Equal(x, game.stewardess.Node.Place.X);
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.HarmfulClient, 20));
    }

    [Fact]
    public void After_four_ways_along_the_aisle_there_is_other_food()
    {
        var game = OpenLunch(out _, out var finger);
        WaitForWishes(game, finger);
        // The menu taken here is compared with the current one until it has changed. The time is
        // counted from after the wishes have come, not from the opening of the scene.
        var foods = game.food.OnTrolley;
        double began = Time.Now;
        Assert.True(finger.Until(() => game.food.OnTrolley != foods, 30));
        Assert.InRange(Time.Now - began, 18, 22);
        Assert.False(game.stewardess.Node.IsMirrored);
        // The handler is called directly, so the seat gets its press whatever the finger could
        // reach. It must leave the bar empty.
        game.seats[0].OnPress(default!);        // nobody has a wish now
        Assert.Equal(0, Bar(game, finger));
    }

    /// <summary>
    /// The second number is how many wishes the trolley can meet: with six seats four are right and
    /// two wrong. The 0 beside thirty seats means that the count is not checked there.
    /// </summary>
    [Theory, InlineData(3, 3), InlineData(4, 4), InlineData(6, 4), InlineData(30, 0)]
    public void Wishes_are_dealt_for_any_number_of_seats(int seats, int right)
    {
        var food = OpenLunch(out _, out _).food;
        for (int round = 0; round < 100; round++)
        {
            food.ChangeFoods();
            var wishes = food.DealWishes(seats);
            Assert.Equal(3, food.OnTrolley.Distinct().Count());
            // Each of the three foods on the trolley must be wished for by somebody, and each seat
            // must get a wish.
            Assert.Equal((seats, true), (wishes.Length, food.OnTrolley.All(wishes.Contains)));
            if (right > 0) Assert.Equal(right, wishes.Count(food.OnTrolley.Contains));
            // Water may be wished for when the trolley has it, but never as a wrong wish.
            Assert.DoesNotContain(FP_ProductsEnum.WATER, wishes.Except(food.OnTrolley));
        }
    }

    /// <summary>
    /// Pairs the passenger's name with the cushion's colour in the order of the seats, so one
    /// comparison covers both place and colour.
    /// </summary>
    static IEnumerable<(string, SkiaSharp.SKColor)> Seating(FP_LevelController game) =>
        game.seats.Select(s => (s.passenger.Node.Name, s.Node.GetAll<Sprite>().First(part => part.Node.Name == "cushion").Colour));

    /// <summary>Opened from the field, with whatever the scenes before have left behind.</summary>
    static FP_LevelController LunchAfter(Action before, out Finger finger)
    {
        (var world, finger) = GamePlay.Open(Scenes.MapNew, seed: 2, set: ContentSet.Cabin);
        // The parameters for lunch are set in the field, and before() runs later, in the tuning
        // scene. What it puts into Hand is therefore newer than what the field has set.
        GamePlay.Controller<Main>(world).ParametersLoader.SetParameters(Scenes.FeedPassengers);
        GamePlay.GoTo(finger, Scenes.Tuning);
        before();
        GamePlay.GoTo(finger, Scenes.FeedPassengers);
        finger.Wait(0.1);
        return GamePlay.Controller<FP_LevelController>(world);
    }

    [Fact]
    public void Everybody_sits_on_the_colour_of_the_own_ticket_whatever_another_game_has_told()
    {
        // The stored object belongs to a different game. Lunch must pass over it and seat the
        // usual travellers by their tickets.
        var game = LunchAfter(() => Hand.SerializeInMemory(new ParametrsBetweenDutyFreeAndDutyFreeMiniGame()), out _);
        var tickets = PassengerInPlane.Seated.Select(p => SeatColorHelper.Tone(p.GetColorOfTicket().Seen()));
        Assert.Equal(CabinSet.OlderTravellers.Zip(tickets), Seating(game));
    }

    [Fact]
    public void A_list_of_seats_holds_and_the_age_travels_on()
    {
        // The unknown name is dropped, the two known ones keep their order, and four others fill
        // up the six seats. The single colour goes to the first seat.
        var game = LunchAfter(() => Hand.SerializeInMemory(new ParamsBetween_PassSeat_And_SecMeas([ColorsEnum.VIOLET], ["loffa", "nobody", "father"])), out var finger);
        Assert.Equal(["loffa", "father", "mother", "kavuk", "leonard", "grandmother"], Seating(game).Select(s => s.Item1));
        Assert.Equal(SeatColorHelper.Tone(SeatColor.Purple), Seating(game).First().Item2);
        // Nothing may be left in Hand during lunch. Going on to the field must then put the age
        // there for the next game.
        Assert.Null(Hand.DeSerializeFromMemory());
        GamePlay.GoTo(finger, Scenes.MapNew);
        Assert.False(Assert.IsType<HC_ExportParams>(Hand.DeSerializeFromMemory()).IsTwoPlusChosen());
    }

    [Fact]
    public void The_set_plays_from_lunch_to_the_last_call_and_back_to_the_field()
    {
        var game = OpenLunch(out var world, out var finger);
        // Counts the checks, so that a meal is served at every fortieth one (0, 40, 80) and not in
        // each.
        int frame = 0;
        Assert.True(finger.Until(() =>
        {
            if (frame++ % 40 == 0 && Dreamers(game, true) is [var seat, ..]) finger.Tap(seat.Node);
            return SceneLoader.GetCurrentScene() == Scenes.HarmfulClient;
        }, 240), "lunch never ends");

        GamePlay.IsSaid(finger, "p1-11", 5);
        // While the film is running a touch must not make the passengers show their joy.
        foreach (var hidden in world.Scenes.Active.All<SeatedPassenger>())
        {
            finger.Tap(hidden.Node);
            Assert.NotEqual(AnimatorState.joy_sit, hidden.personBase.GetPersonAnimator().GetState());
        }
        Assert.Null(Hand.DeSerializeFromMemory());
        Assert.DoesNotContain(world.Scenes.Active.All<TrolleyThing>(), t => t.Node.Need<Collider>().Enabled);
        Assert.True(GamePlay.FollowTheHandUntil(world, finger, () => GamePlay.IsOnTheMap, 200), "the calls never end");
        GamePlay.EndsOnTheMap(world, finger, GameCard.Of(Scenes.HarmfulClient)!);
    }
}
