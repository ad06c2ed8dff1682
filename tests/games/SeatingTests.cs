using Airport;
using Airport.Cabin;
using Airport.Seating;
using Engine;
using ZUB;

namespace Tests;

public class SeatingTests
{
    /// <summary>What the older boarding leaves behind; it tells the later games who sits where.</summary>
    static readonly Finish older = new(Level: 4, Finger: 0, AvtoPlane: 1, Hint: false, Coins: 25);

    [Theory, InlineData(ContentSet.Newest), InlineData(ContentSet.Cabin)]
    public void Everybody_gets_the_seat_of_the_own_ticket_and_bags_fill_the_shelves_from_the_left(ContentSet set)
    {
        var (world, finger) = GamePlay.Open(Scenes.PassengerSeatingMiniGame, seed: 3, set: set);
        finger.Wait(0.1);
        var game = GamePlay.Controller<SeatingGame>(world);
        Assert.Equal(6, game.places.Select(p => p.SeatColor).Distinct().Count());
        for (int turn = 0; turn < 6; turn++)
        {
            int i = Array.FindIndex(game.places, p => p.IndexInQueue == turn);
            var (passenger, place) = (game.people[i], game.places[i]);
            Assert.True(finger.Until(() => place.Ticket.IsActive, 30), "the card never comes");
            Assert.Equal(SeatColorHelper.Ticket(place.SeatColor), passenger.ticketSpriteRenderer.Picture);
            Assert.Equal(SeatColorHelper.Tone(place.SeatColor), place.seat.Cushion.Colour);
            Assert.Single(game.places, p => p.Ticket.IsActive);
            finger.Wait(0.6);
            for (int taps = 0; taps < 3; taps++) finger.Tap(place.Ticket.Node);
            Assert.True(finger.Until(() => passenger.Node.Place == place.SeatPoint.Place, 20), $"{passenger.passengerName} never sits");
            Assert.Equal((game.shelves[turn], place.seat.Layer), (passenger.baggage.Parent, passenger.GetSortingLayer()));
        }
        GamePlay.EndsOnTheMap(world, finger, GameCard.Of(Scenes.PassengerSeatingMiniGame)!, set == ContentSet.Cabin ? older : null);
        if (set == ContentSet.Cabin) Assert.Equal(game.places.Select(p => p.SeatColor), CroossSceneData.GetData().Select(d => d.color.Seen()));
    }

    [Fact]
    public void In_the_older_boarding_a_wrong_seat_is_answered_and_the_right_one_goes_on()
    {
        var (world, finger) = GamePlay.Open(Scenes.PassengerSeatingMiniGame, seed: 5, set: ContentSet.Cabin);
        finger.Wait(0.1);
        var game = GamePlay.Controller<SeatingGame>(world);
        foreach (var place in game.places.OrderBy(p => p.IndexInQueue))
        {
            finger.Tap(place.Node);     // nobody waits yet
            Assert.True(finger.Until(() => place.Ticket.IsActive, 30), "the cloud never comes");
            Assert.False(place.Ticket.IsUsed);
            for (int taps = 0; taps < 2; taps++)
            {
                finger.Tap(game.places.First(p => p != place).Node);
                finger.Wait(0.3);
                Assert.Equal((true, false), (AudioControllerHelper.IsSpecificAudioVoicePlaying("sds-13"), place.Ticket.IsUsed));
            }
            finger.Tap(place.Node);
            Assert.True(place.Ticket.IsUsed);
        }
        GamePlay.EndsOnTheMap(world, finger, GameCard.Of(Scenes.PassengerSeatingMiniGame)!, older);
    }

    [Fact]
    public void A_child_that_waits_is_shown_the_card() => GamePlay.ManyVisits(Scenes.PassengerSeatingMiniGame, (world, finger, chance) =>
    {
        if (chance.Next(20) == 0) GamePlay.FollowTheHand(world, finger);
    });

    [Fact]
    public void Any_seat_may_be_tapped_at_any_time_in_the_older_boarding() => GamePlay.ManyVisits(Scenes.PassengerSeatingMiniGame, (world, finger, chance) =>
    {
        if (chance.Next(30) == 0) finger.Tap("seat " + chance.Next(6));
    }, ContentSet.Cabin, visits: 5);

    [Fact]
    public void The_names_of_the_colours_stay_pure() =>
        Assert.Equal(["#ff0000ff", "#ff00ff00", "#ff87ccfa", "#ffffa300", "#ffff00ff", "#ffffeb04", "#00000000"],
            Enumerable.Range(0, 7).Select(i => SeatColorHelper.GetColor((SeatColor)i).ToString()));
}
