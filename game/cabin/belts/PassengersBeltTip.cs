using Airport.Belts;

namespace Wumpo.Aerodrama.PassengersBeltsScene;

/// <summary>When nobody has tapped for a while, a finger shows one of the buttons that are left.</summary>
public sealed class PassengersBeltTip : Component
{
    public required Button[] _buttons;
    public required Node _finger;
    public float _idleTime = 8;

    /// <param name="buttons">Holds all buttons. The waiting begins when it is shown.</param>
    public static void Add(Node buttons, IEnumerable<PassengerBeltsPerson> people)
    {
        var finger = new Node("finger", on: false);
        finger.Add(new SkeletonFinger { FingerAnimation = SkeletonFingerAnimation.Tap });
        buttons.Add(new PassengersBeltTip { _buttons = [.. people.Select(p => p.beltButton)], _finger = finger });
    }

    protected override void OnStart()
    {
        foreach (var button in _buttons) button.Clicked.Add(this, Reset);
        Reset();
    }

    /// <summary>The waiting begins anew.</summary>
    void Reset()
    {
        _finger.On = false;
        Cancel(Show);
        After(_idleTime, Show);
    }

    void Show()
    {
        Button[] left = [.. _buttons.Where(b => b.Node.On)];
        if (left.Length == 0) return;
        _finger.Place = PointingHand.PlaceOf(Chance.Of(left).Node);
        _finger.On = true;
    }
}
