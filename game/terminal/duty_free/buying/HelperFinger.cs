namespace Korvo.DutyFree.Buying;

/// <summary>Shows a child that has waited for long what to tap.</summary>
public sealed class HelperFinger : Component
{
    public void SwitcherFinger(bool on) => Node.On = on;
    public void SetPosition(Node goal) => Node.Place = goal.Place;
}
