/*
 * Builds the evening cabin and makes a MyPassanger of each passenger, with a red and a green
 * button. The game and the tip share these people, and a closed belt swaps red for green. The
 * buttons stay hidden until a second after the call for help.
 */
using Airport.Cabin;
using Airport.SafetyBriefing;
using Wumpo.Aerodrama.PassengersBeltsScene;

namespace Airport.Belts;

/// <summary>The classic belts, in the evening: a red button for each open belt, a green one for each that is closed.</summary>
[SceneContent(Scenes.SecurityTwo, Set = ContentSet.Classic, Folder = "cabin/belts")]
sealed class ClassicBeltsScene : MiniGameScene
{
    protected override float CameraSize => SafetyBriefingScene.WholeView;

    protected override void BuildGame()
    {
        var (cabin, passengers) = ClassicCabin.Build(new(-2.1f, 0), "windows_evening");
        cabin.PassBy(0.5f);
        cabin.Shade(new(0xFFFFE9EC));
        for (int pair = 0; pair < 3; pair++) Picture("reading_light", CabinSeat.MiddleOf(pair), 2.62f, -27, parent: cabin.Root);

        var buttons = Place("belt buttons");
        buttons.HoldControls(order: 0, layer: CabinSet.Front);
        MyPassanger[] people = [.. passengers.Select((person, i) => MyPassanger.Add(person, cabin.Seats[i], buttons))];
        Add("Game", new BeltsGameController { stewardess = cabin.AddStewardess(8.85f, facesLeft: true), beltButtonsParent = buttons, passengerBeltsPeople = people });
        // Only red buttons go in, so the tip never points at a green one. The game switches off
        // the buttons of passengers who are not there, and the tip passes over them.
        buttons.Add(new PassengersBeltTip { _buttons = [.. people.Select(p => p.beltButton)] });
        buttons.On = false;
    }
}
