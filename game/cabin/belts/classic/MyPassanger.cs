using Engine;

namespace Airport.Belts;

/// <summary>A passenger of the classic belts: when the belt is closed, the red button gives way to a green one.</summary>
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
}
