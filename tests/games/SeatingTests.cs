using Airport;
using Airport.Cabin;
using Airport.Seating;
using Engine;
using ZUB;

namespace Tests;

public class SeatingTests
{
    [Fact]
    public void Everybody_gets_the_seat_of_the_own_ticket_and_bags_fill_the_shelves_from_the_left()
    {
        var (world, finger) = GamePlay.Open(Scenes.PassengerSeatingMiniGame, seed: 3);
        finger.Wait(0.1);
        var game = GamePlay.Controller<GamePassengerSeatsController>(world);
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
        GamePlay.EndsOnTheMap(world, finger, GameCard.Of(Scenes.PassengerSeatingMiniGame)!);
    }

    [Fact]
    public void A_child_that_waits_is_shown_the_card() => GamePlay.ManyVisits(Scenes.PassengerSeatingMiniGame, (world, finger, chance) =>
    {
        if (chance.Next(20) == 0) GamePlay.FollowTheHand(world, finger);
    });

    [Fact]
    public void The_names_of_the_colours_stay_pure() =>
        Assert.Equal(["#ff0000ff", "#ff00ff00", "#ff87ccfa", "#ffffa300", "#ffff00ff", "#ffffeb04", "#00000000"],
            Enumerable.Range(0, 7).Select(i => SeatColorHelper.GetColor((SeatColor)i).ToString()));
}
