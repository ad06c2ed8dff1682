using Airport.Belts;

namespace Airport.Cabin;

/// <summary>A passenger of the older belts games: when the belt is closed, the red button gives way to a green one.</summary>
public sealed class MyPassanger : PassengerBeltsPerson
{
    public required Button greenButton;

    public override Button[] Buttons => [beltButton, greenButton];

    public override bool FastenBelt()
    {
        bool wasOpen = base.FastenBelt();
        greenButton.Node.On = true;
        return wasOpen;
    }

    /// <summary>The buttons lie in front of the seat, so that one sees the belt.</summary>
    public static MyPassanger Add(PersonBase person, CabinSeat seat, Node buttons)
    {
        Button AddButton(string look)
        {
            var place = (seat.Node.Place + new Vector2(0.1f, -0.42f)) * 100;        // controls in the world count in hundredths
            var button = buttons.AddButton("game/cabin/belts/art/" + look, x: place.X, y: place.Y);
            button.Node.Add(new PopsUp());
            return button;
        }
        var passenger = person.Node.Add(new MyPassanger
        {
            personBase = person, passengerChairAnimator = seat.AddBelt(),
            beltButton = AddButton("belt_button"), greenButton = AddButton("belt_button_green"),
        });
        passenger.greenButton.Node.On = false;
        return passenger;
    }
}
