using Airport.Belts;
using Airport.Cabin;

namespace Tests;

public class BeltsTests
{
    static GamePassengerBeltsController Open(out World world, out Finger finger, params double[] chances)
    {
        (world, finger) = GamePlay.Open(Scenes.SecurityTwo, seed: 1);
        Chance.Fix(chances);
        finger.Wait(0.05);
        return GamePlay.Controller<GamePassengerBeltsController>(world);
    }

    [Theory]
    [InlineData("100100", 0.1, 0.9, 0.9, 0.1, 0.1, 0.1)]        // two at most
    [InlineData("000000", 0.9, 0.9, 0.9, 0.9, 0.9, 0.9)]
    public void Up_to_two_passengers_remember_their_belts(string fastened, params double[] chances) =>
        Assert.Equal(fastened, string.Concat(Open(out _, out _, chances).passengerBeltsPeople.Select(p => p.IsFastened ? 1 : 0)));

    [Fact]
    public void Hammering_on_the_buttons_fastens_each_belt_once()
    {
        var game = Open(out _, out var finger);
        Assert.True(finger.Until(() => game.beltButtonsParent.On, 60));
        var open = game.passengerBeltsPeople.Where(p => !p.IsFastened).ToArray();
        finger.Wait(0.3);
        foreach (var person in open)
        {
            var place = finger.PointOf(person.beltButton.Node);
            for (int i = 0; i < 5; i++) finger.TapAt(place);
            Assert.Equal((true, "closed"), (person.IsFastened, person.passengerChairAnimator.Current));
        }
        finger.Wait(1.6);
        Assert.All(open, person => Assert.Equal(AnimatorState.joy_sit, person.personBase.GetPersonAnimator().GetState()));
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 20));
    }

    [Theory, InlineData(ContentSet.Newest), InlineData(ContentSet.Classic)]
    public void A_child_that_waits_is_asked_again(ContentSet set)
    {
        var (world, finger) = GamePlay.Open(Scenes.SecurityTwo, seed: 1, set: set);
        Assert.True(finger.Until(() => GamePlay.Controller<BeltsGame>(world).beltButtonsParent.On, 60));
        finger.Wait(1);
        GamePlay.IsAskedAgain(finger, "sds-28");
    }

    [Theory, InlineData(ContentSet.Classic), InlineData(ContentSet.Cabin)]
    public void Who_taps_a_green_button_hears_that_it_is_closed_and_what_is_wanted(ContentSet set)
    {
        var (world, finger) = GamePlay.Open(Scenes.SecurityTwo, seed: 1, language: "ru", set: set);
        var heard = GamePlay.Listen(finger);
        MyPassanger? fastened = null;
        Assert.True(finger.Until(() => (fastened = world.Scenes.Active.All<MyPassanger>().FirstOrDefault(p => p.greenButton.IsActive)) != null, 60));
        for (int taps = 0; taps < 25; taps++)
        {
            finger.Tap(fastened!.greenButton.Node);
            finger.Wait(0.3);
        }
        Assert.Equal(["sds-27", "sds-28", "sds-29", "sds-28", "sds-29"], heard.SkipWhile(line => line != "sds-27").Take(5));
    }

    [Fact]
    public void Who_closes_one_belt_after_the_other_needs_no_hand()
    {
        var game = Open(out var world, out var finger, 0.9, 0.9, 0.9, 0.9, 0.9, 0.9);
        Assert.True(finger.Until(() => game.passengerBeltsPeople[0].beltButton.Interactable && game.beltButtonsParent.On, 60));
        foreach (var person in game.passengerBeltsPeople[..5])
        {
            finger.Tap(person.beltButton.Node);
            finger.Wait(0.3);
            Assert.DoesNotContain(world.Scenes.Active.All<PointingHand>(), h => h.IsActive);
        }
    }

    [Fact]
    public void The_tip_shows_a_button_that_is_left_and_hides_at_a_tap()
    {
        var game = Open(out var world, out var finger, 0.9, 0.9, 0.9, 0.9, 0.9, 0.9);
        for (int left = 6; left > 0; left--)
        {
            Assert.True(finger.Until(() => game.passengerBeltsPeople[0].beltButton.Interactable && GamePlay.FollowTheHand(world, finger), 60));
            Assert.Equal(left - 1, game.passengerBeltsPeople.Count(p => !p.IsFastened));
            Assert.False(GamePlay.FollowTheHand(world, finger));
        }
        finger.Wait(1);
        game.FastenBelt(game.passengerBeltsPeople[0]);      // from now on she only says that it is fastened
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 20));
    }
}
