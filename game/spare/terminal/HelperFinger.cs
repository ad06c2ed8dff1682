/*
 * Shows or hides a finger node, and separately moves this component's own node onto a goal and
 * logs the place.
 */
using ZUB.Utility;

namespace Korvo.DutyFree.Buying;

/// <summary>Points at one of the goods.</summary>
public sealed class HelperFinger : Component
{
    public required Node finger;

    public void SwitcherFinger(bool on) => finger.On = on;

    public void SetPosition(Node goal)
    {
        Node.Place = goal.Place;
        ZUBDebug.Game.Log($"the finger points at {Node.Place}");
    }
}
