using Airport.Cabin;
using Airport.SafetyBriefing;
using Engine;
using ZUB;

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
        Add("Game", new BeltsGameController
        {
            stewardess = cabin.AddStewardess(8.85f, facesLeft: true), beltButtonsParent = buttons,
            passengerBeltsPeople = [.. passengers.Select((person, i) => person.Node.Add(new MyPassanger
            {
                personBase = person, passengerChairAnimator = cabin.Seats[i].AddBelt(),
                beltButton = AddButton(buttons, cabin.Seats[i], "belt_button"), greenButton = AddButton(buttons, cabin.Seats[i], "belt_button_green", on: false),
            }))],
        });
        buttons.On = false;
    }

    /// <summary>In front of the seat, so that one sees the belt.</summary>
    Button AddButton(Node buttons, CabinSeat seat, string look, bool on = true)
    {
        var place = (seat.Node.Place + new System.Numerics.Vector2(0.1f, -0.42f)) * 100;
        var button = buttons.AddButton(Art(look), x: place.X, y: place.Y);
        button.Node.Add(new PopsUp());
        button.Node.On = on;
        return button;
    }
}
