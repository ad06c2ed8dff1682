using Airport.BaggageClaim;
using Airport.CheckInBags;
using Airport.PassportControl;

namespace Tests;

/// <summary>A child that touches something every two seconds never waits long for something new to do.</summary>
public class PaceTests
{
    const double secondsBetweenTouches = 2, patience = 8;

    /// <summary>What can be done in a game right now; null: nothing, the child waits.</summary>
    static Action? ToDo(Scenes scene, World world, Finger finger)
    {
        // The touch is returned and not done here, so the caller can note that something is
        // possible before it is time to act.
        switch (scene)
        {
            case Scenes.Scene10:
                var desk = GamePlay.Controller<GamePassportControlController>(world);
                return PassportControlTests.IsAsked(desk) ? () => PassportControlTests.Solve(desk, finger, triesWrong: false) : null;
            case Scenes.Game1Remade:
                var checkIn = GamePlay.Controller<GamePreflightBaggageController>(world);
                if (CheckInBagsTests.IsOpen(checkIn)) return () => finger.Tap(CheckInBagsTests.Bags(checkIn, right: true)[0].Node);
                var card = checkIn.uiController.taskPanel;
                // A card that is still fading in does not count as something to do.
                return card.Node.IsActive && card.Alpha == 1 ? () => finger.Tap(card.Node) : null;
            case Scenes.Scene8:
                var claim = GamePlay.Controller<GamePostflightBaggageControlController>(world);
                return BaggageClaimTests.Next(claim) is { } member ? () => BaggageClaimTests.Carry(finger, member.wumpoFamilyPersonBaggage, member) : null;
            case Scenes.Menu:
                // An open terminal goes before the map: the card is dragged first, and the key is
                // tapped after the card has been accepted.
                if (TerminalController.Instance is { Node.IsActive: true } till) return till.cardSuccess ? () => finger.Tap("key-ok") : () => finger.Drag("card", "terminal");
                var office = GamePlay.Controller<GameMenuController>(world);
                return office.map.Node.IsActive && office.map._buttons[0].Size > 0.9f && office.paymentInfo.cost == 0 ? () => finger.Tap("place 1") : null;
            default:
                throw new ArgumentOutOfRangeException(nameof(scene));
        }
    }

    public static TheoryData<Scenes, int, string> Visits
    {
        get
        {
            var visits = new TheoryData<Scenes, int, string>();
            foreach (var scene in new[] { Scenes.Menu, Scenes.Game1Remade, Scenes.Scene10, Scenes.Scene8 })
                for (int seed = 1; seed <= 4; seed++) visits.Add(scene, seed, seed % 2 == 0 ? "ru" : "en");
            return visits;
        }
    }

    [Theory, MemberData(nameof(Visits))]
    public void Something_to_do_comes_soon(Scenes scene, int seed, string language)
    {
        var (world, finger) = GamePlay.Open(scene, seed, language);
        finger.Wait(0.05);
        // A nextTouch of 0 lets the first possible touch happen at once.
        double began = Time.Now, waitingSince = began, nextTouch = 0;
        var waits = new List<(double Seconds, double At)>();
        Assert.True(finger.Until(() =>
        {
            // Loading within the first five seconds is not taken for the end of the game.
            bool isOver = SceneLoader.IsLoadingLevel() && Time.Now - began > 5;
            if (isOver || ToDo(scene, world, finger) is not { } touch) return isOver;
            // While nothing can be done, waitingSince stands still. If that lasts from 10 s to 13
            // s, the next possible touch adds the pair (3, 10).
            waits.Add((Time.Now - waitingSince, waitingSince - began));
            if (Time.Now >= nextTouch)
            {
                nextTouch = Time.Now + secondsBetweenTouches;
                touch();
            }
            // Read again after the touch, so the time that the touch itself takes is not counted
            // as waiting.
            waitingSince = Time.Now;
            return false;
        }, 300), "it never ends");
        // Pairs are compared by their seconds first. Max throws on an empty list, so a visit in
        // which nothing could ever be done fails as well.
        var longest = waits.Max();
        Assert.True(longest.Seconds <= patience, $"nothing to do for {longest.Seconds:0.0} s, {longest.At:0.0} s after the beginning; {string.Join(" ", waits.Where(w => w.Seconds > 3).Select(w => $"{w.Seconds:0.0}"))}");
    }
}
