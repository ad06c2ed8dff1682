/*
 * Builds the full cabin and pairs each traveller with the seat of the same index and with two
 * buttons. The game gets these people, and the tip only their red buttons. Everything under the
 * buttons' node stays hidden until the game has asked for help.
 */
using Airport.Cabin;
using AirportNew.GamesInsidePlane.SecurityMeasures;
using AirportNew.ParametersBetweenScenesManager;
using Wumpo.Aerodrama.PassengersBeltsScene;

namespace Airport.Belts;

/// <summary>The older belts, in winter: eight travellers, a red button for each open belt, and a green one for each that is closed.</summary>
[SceneContent(Scenes.SecurityTwo, Set = ContentSet.Cabin, Folder = "cabin/belts")]
sealed class CabinBeltsScene : MiniGameScene
{
    protected override float CameraSize => FullCabin.WholeView;

    protected override void BuildGame()
    {
        // The cast passes null on when the memory holds nothing, or something of another type.
        var cabin = new FullCabin(View, far: "Salon/Character_BG", close: "Salon/Character_FG",
            told: ParametersBetweenScenesManager.Instance.DeSerializeFromMemory() as ParamsBetween_PassSeat_And_SecMeas);
        cabin.Cabin.PassBy(0.5f);

        var buttons = Place("belt buttons");
        buttons.HoldControls(order: 0, layer: CabinSet.Front);
        MyPassanger[] people = [.. cabin.Travellers.Select((person, i) => MyPassanger.Add(person, cabin.Cabin.Seats[i], buttons))];
        // At its start this closes three belts at random, while the buttons are hidden: of eight
        // travellers five are left to the child.
        Add("Game", new SM_FB_LevelController { stewardess = cabin.Stewardess, beltButtonsParent = buttons, passengerBeltsPeople = people });
        buttons.Add(new PassengersBeltTip { _buttons = [.. people.Select(p => p.beltButton)] });
        buttons.On = false;
    }
}
