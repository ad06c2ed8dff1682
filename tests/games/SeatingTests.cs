/*
 * Plays the seating of six passengers in both of its forms. Opened without a content set, the
 * scene is run by one controller that holds people, places and shelves; with the Cabin set the
 * same work is spread over controllers for chairs, prompts, characters and shelves. A turn goes
 * the same way in both: a sign shows a colour, a tap on the sign or the right seat uses it, the
 * passenger sits down and the bag goes to the next shelf. Spoken lines are recorded from the
 * moment Listen is called, so where it is called decides what a test can compare.
 */
using Airport.Cabin;
using Airport.Seating;
using AirportNew.AirportEnums;

namespace Tests;

public class SeatingTests
{
    [Fact]
    public void Everybody_gets_the_seat_of_the_own_ticket_and_bags_fill_the_shelves_from_the_left()
    {
        var (world, finger) = GamePlay.Open(Scenes.PassengerSeatingMiniGame, seed: 3);
        finger.Wait(0.1);
        var game = GamePlay.Controller<GamePassengerSeatsController>(world);
        // Six different colours, so that a ticket can mean one seat only.
        Assert.Equal(6, game.places.Select(p => p.SeatColor).Distinct().Count());
        for (int turn = 0; turn < 6; turn++)
        {
            // People and places share their index, while the turn comes from IndexInQueue. If
            // places[4] has index 0 in the queue, people[4] is served first.
            int i = Array.FindIndex(game.places, p => p.IndexInQueue == turn);
            var (passenger, place) = (game.people[i], game.places[i]);
            Assert.True(finger.Until(() => place.Ticket.IsActive, 30), "the card never comes");
            Assert.Equal(SeatColorHelper.Ticket(place.SeatColor), passenger.ticketSpriteRenderer.Picture);
            Assert.Single(game.places, p => p.Ticket.IsActive);
            finger.Wait(0.6);
            // A seat whose turn comes later is tapped first and must not use up the ticket. In the
            // last turn there is none left, and the step is skipped.
            if (game.places.FirstOrDefault(p => p.IndexInQueue > turn) is { } free) finger.Tap(free.Node);
            Assert.False(place.Ticket.IsUsed);
            // Begun after the wrong tap, so the last line heard belongs to the right one.
            var heard = GamePlay.Listen(finger);
            // Even turns tap the ticket and odd ones the seat, as both must work. The extra taps
            // must not bring any line after the colour.
            for (int taps = 0; taps < 3; taps++) finger.Tap(turn % 2 == 0 ? place.Ticket.Node : place.Node);
            Assert.Equal((true, place.SeatColor.Line()), (place.Ticket.IsUsed, heard.Last()));
            // Shelves go by turn and not by seat: the third passenger's bag lands on shelves[2]
            // wherever that passenger sits.
            Sits(finger, passenger, place.seat, game.shelves[turn]);
        }
        AllAreGlad(world, finger);
        GamePlay.EndsOnTheMap(world, finger, GameCard.Of(Scenes.PassengerSeatingMiniGame)!);
    }

    [Theory, InlineData(ContentSet.Newest), InlineData(ContentSet.Cabin)]
    public void A_child_that_waits_hears_the_seat_again(ContentSet set)
    {
        var (world, finger) = GamePlay.Open(Scenes.PassengerSeatingMiniGame, seed: 3, set: set);
        Assert.True(finger.Until(() => world.Scenes.Active.All<SeatSign>().Any(s => s.IsActive), 30));
        finger.Wait(1);
        GamePlay.IsAskedAgain(finger, "sds-2");
    }

    [Fact]
    public void The_stewardess_never_says_two_things_at_once()
    {
        for (int seed = 0; seed < 6; seed++)
        {
            var (world, finger) = GamePlay.Open(Scenes.PassengerSeatingMiniGame, seed, language: "ru");
            var heard = GamePlay.Listen(finger);
            Assert.True(GamePlay.FollowTheHandUntil(world, finger, () => GamePlay.IsOnTheMap, 200));
            // One request for each of the six passengers. The hand is followed without long waits,
            // so a repeated request fails just like a missing one.
            Assert.Equal(6, heard.Count(line => line == "sds-2"));
            world.Close();
        }
    }

    [Theory, InlineData(ContentSet.Newest), InlineData(ContentSet.Cabin)]
    public void A_tap_into_the_colour_does_not_begin_the_word_again(ContentSet set)
    {
        var (world, finger) = GamePlay.Open(Scenes.PassengerSeatingMiniGame, seed: 3, set: set);
        var heard = GamePlay.Listen(finger);
        // Waits until exactly one line has followed the request; that line is the colour, whatever
        // the seed has made it.
        Assert.True(finger.Until(() => heard is [.., "sds-2", _], 40));
        string color = heard[^1];
        finger.Wait(0.2);
        var sign = world.Scenes.Active.All<SeatSign>().Single(s => s.IsActive);
        // Tapped only 0.2 seconds after the colour was heard, so the tap falls into the word.
        finger.Tap(sign.Node);
        Assert.True(sign.IsUsed);
        finger.Wait(2);
        // If the word began again, the last three would be the colour twice and then sds-14, and
        // the comparison would fail.
        Assert.Equal(["sds-2", color, "sds-14"], heard.TakeLast(3));
    }

    static void Sits(Finger finger, SeatingGamePassenger passenger, CabinSeat seat, Node shelf)
    {
        // The place is compared exactly, so the passenger has to end on the sitting point itself
        // and not just near it.
        Assert.True(finger.Until(() => passenger.Node.Place == seat.SitPoint.Place, 20), $"{passenger.passengerName} never sits");
        // The bag must hang under the shelf's node, and the passenger must take over the seat's
        // layer to be drawn in the right row.
        Assert.Equal((shelf, seat.Layer), (passenger.baggage.Parent, passenger.Node.Need<SortingGroup>().Layer));
    }

    static void AllAreGlad(World world, Finger finger) => Assert.True(
        finger.Until(() => world.Scenes.Active.All<SeatingGamePassenger>().All(p => p.personBase.GetPersonAnimator().GetState() == AnimatorState.joy_sit), 10), "not all are glad");

    [Theory, InlineData(false), InlineData(true)]
    public void In_the_older_boarding_a_wrong_seat_is_answered_and_the_right_one_goes_on(bool tapsClouds)
    {
        var (world, finger) = GamePlay.Open(Scenes.PassengerSeatingMiniGame, seed: 5, set: ContentSet.Cabin);
        finger.Wait(0.1);
        var chairs = GamePlay.Controller<PassengerSeatingMiniGameChairController>(world)._chairsContainer;
        var clouds = GamePlay.Controller<PassengerSeatingsMiniGamePromptsController>(world)._promptsObject;
        var people = GamePlay.Controller<PassangersSeatingsMiniGameCharacterController>(world);
        var shelves = GamePlay.Controller<PassangersSeatingsMiniGameShelvesController>(world)._shelves;
        Assert.Equal(6, chairs.Select(c => c.GetColor()).Distinct().Count());
        // One turn for each shelf, in the order in which the shelves are to be filled.
        foreach (var shelf in shelves)
        {
            foreach (var any in chairs) finger.Tap(any.Node);       // nobody waits yet
            // A used cloud is passed over, as the one from the turn before may still be showing.
            Assert.True(finger.Until(() => clouds.Any(c => c.IsActive && !c.IsUsed), 30), "the cloud never comes");
            finger.Wait(0.8);
            var cloud = Assert.Single(clouds, c => c.IsActive);
            // The cloud knows the chair it stands for; that chair must have the colour of the
            // waiting passenger's ticket.
            var (chair, passenger) = (cloud._activeElement, people.GetCurrentPassenger());
            Assert.Equal(chair.GetColor(), passenger.GetColorOfTicket());
            Assert.Equal(SeatColorHelper.Tone(chair.GetColor().Seen()), chair.seat.Cushion.Colour);
            // Recording starts only in silence, so that the list below holds nothing but answers
            // to the wrong taps.
            Assert.True(finger.Until(() => !AudioControllerHelper.IsVoiceSpeaking(), 10));
            var heard = GamePlay.Listen(finger);
            // Eight wrong taps, 0.3 seconds apart, may bring only one answer: three lines in all.
            // Taps made while she speaks must neither add lines nor start her again.
            for (int taps = 0; taps < 8; taps++)
            {
                finger.Tap(chairs.First(c => c != chair).Node);
                finger.Wait(0.3);
            }
            Assert.False(cloud.IsUsed);
            Assert.True(finger.Until(() => heard.Count == 3, 10));
            Assert.Equal(["sds-13", "sds-2", chair.GetColor().Seen().Line()], heard);
            // The further taps fall on a cloud that is already used and must change nothing.
            for (int taps = 0; taps < 3; taps++) finger.Tap(tapsClouds ? cloud.Node : chair.Node);
            Assert.True(cloud.IsUsed);
            Assert.Equal(chair.GetColor().Seen().Line(), heard.Last());
            Sits(finger, passenger.Node.Need<SeatingGamePassenger>(), chair.seat, shelf);
        }
        AllAreGlad(world, finger);
        // it tells the later games who sits where
        Assert.Equal(chairs.Select(c => c.GetColor()), CroossSceneData.GetData().Select(d => d.color));
        GamePlay.EndsOnTheMap(world, finger, GameCard.Of(Scenes.PassengerSeatingMiniGame)!, new(Level: 4, Finger: 0, AvtoPlane: 1, Hint: false, Coins: 25));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_cloud_of_the_older_boarding_pulses_for_the_youngest(bool isTwoPlus)
    {
        var (world, finger) = GamePlay.Open(Scenes.PassengerSeatingMiniGame, seed: 5, set: ContentSet.Cabin);
        finger.Wait(0.1);
        var prompts = GamePlay.Controller<PassengerSeatingsMiniGamePromptsController>(world);
        prompts.SetIsTwoPlusChosen(isTwoPlus);
        Assert.True(finger.Until(() => prompts.GetCurrentPrompt() is { IsActive: true }, 30));
        finger.Wait(0.8);
        var sizes = new HashSet<float>();
        // Collects the sizes frame by frame. Without the setting it stops at the first size seen
        // before, so a still cloud leaves one entry; with it the condition never holds and the
        // full second is sampled. Running out of time is expected there, so the result is not
        // checked.
        finger.Until(() => !sizes.Add(prompts.GetCurrentPrompt()!.Node.Size) && !isTwoPlus, 1);
        Assert.Equal(isTwoPlus, sizes.Count > 1);
        Assert.InRange(sizes.Min(), 0.69f, 0.91f);
    }

    [Fact]
    public void In_the_older_boarding_some_may_know_their_seats()
    {
        var (world, finger) = GamePlay.Open(Scenes.PassengerSeatingMiniGame, seed: 5, set: ContentSet.Cabin);
        finger.Wait(0.1);
        var people = GamePlay.Controller<PassangersSeatingsMiniGameCharacterController>(world);
        // Set before anybody is served, so that these two go to their seats without a tap.
        people._passengersWithoutActions = [Passanger.Racoon, Passanger.Papa];
        Assert.True(finger.Until(() => people.GetCountOfPassengers() == 3, 60), "they wait to be shown");
        finger.Wait(10);
        // The count must stand still for ten seconds: the third passenger is not on the list and
        // may not go unasked.
        Assert.Equal(3, people.GetCountOfPassengers());      // the third one does wait
        Assert.DoesNotContain(people._passengers, people.KnowsSeat);
    }

    [Fact]
    public void A_child_that_waits_is_shown_the_card() => GamePlay.ManyVisits(Scenes.PassengerSeatingMiniGame, (world, finger, chance) =>
    {
        // Acts only now and then, so there are often pauses long enough for the hand to appear.
        if (chance.Next(20) == 0) GamePlay.FollowTheHand(world, finger);
    });

    [Fact]
    public void Any_seat_may_be_tapped_at_any_time_in_the_older_boarding() => GamePlay.ManyVisits(Scenes.PassengerSeatingMiniGame, (world, finger, chance) =>
    {
        // The seat is picked by its node name, from 0 to 5, without regard to whose turn it is or
        // whether anybody waits.
        if (chance.Next(30) == 0) finger.Tap("seat " + chance.Next(6));
    }, ContentSet.Cabin, visits: 5);

    /// <summary>
    /// Ties the numbers 0 to 6 of SeatColor to their colours, so a changed order of the enum fails
    /// here as well as a changed colour.
    /// </summary>
    [Fact]
    public void The_names_of_the_colours_stay_pure() =>
        Assert.Equal(["#ff0000ff", "#ff00ff00", "#ff87ccfa", "#ffffa300", "#ffff00ff", "#ffffeb04", "#00000000"],
            Enumerable.Range(0, 7).Select(i => SeatColorHelper.GetColor((SeatColor)i).ToString()));
}
