/*
 * Seats the travellers, gives each a belt and a red button at the knees, and hands them to the
 * game and the tip. Traveller, seat and button belong together by index. The buttons start hidden,
 * and the game shows them once the stewardess has asked for help.
 */
using Airport.Cabin;
using Airport.SafetyBriefing;
using Wumpo.Aerodrama.PassengersBeltsScene;

namespace Airport.Belts;

/// <summary>The plane rolls to the runway, and some belts are open still: a red button for each.</summary>
[SceneContent(Scenes.SecurityTwo, Folder = "cabin/belts")]
sealed class BeltsScene : MiniGameScene
{
    protected override float CameraSize => SafetyBriefingScene.WholeView;

    protected override void BuildGame()
    {
        var (cabin, stewardess) = SafetyBriefingScene.BeforeTheFlight();
        cabin.PassBy(0.5f);

        var buttons = Place("belt buttons");
        buttons.HoldControls(order: 0, layer: CabinSet.Front);
        // ToArray runs this once: a lazy list would add buttons and belts anew each time the game
        // or the tip went through it.
        var people = cabin.SeatTravellers().Select((person, i) =>
        {
            // A lap at (1, 0) puts its button at (100, -35).
            var knees = (cabin.Seats[i].Lap.Place + new Vector2(0, -0.35f)) * 100;      // controls in the world count in hundredths
            var button = buttons.AddButton(Art("belt_button"), x: knees.X, y: knees.Y, name: "belt button " + i);
            button.Node.Add(new PopsUp());
            return person.Node.Add(new PassengerBeltsPerson { personBase = person, passengerChairAnimator = cabin.Seats[i].AddBelt(), beltButton = button });
        }).ToArray();

        Add("Game", new GamePassengerBeltsController { stewardess = stewardess, beltButtonsParent = buttons, passengerBeltsPeople = people });

        buttons.Add(new PassengersBeltTip { _buttons = [.. people.Select(p => p.beltButton)] });
        buttons.On = false;
    }
}
