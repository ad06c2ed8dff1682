using Game.FingerTutorials;

namespace Wumpo.Aerodrama.PassengersBeltsScene;

/// <summary>Shows a waiting child one of the buttons that are left. The waiting begins when its node appears.</summary>
public sealed class PassengersBeltTip : Component
{
    public required Button[] _buttons;
    public float _idleTime = 8;

    Button[] Left => [.. _buttons.Where(b => b.Node.On)];

    protected override void OnStart()
    {
        var help = Node.Add(new ShowsNextStep { next = hand => Left.Length == 0 ? null : ShowOne(hand), patience = _idleTime });
        foreach (var button in _buttons) button.Clicked.Add(this, help.GotOn);
    }

    IEnumerator ShowOne(FingerSkeleton hand)
    {
        yield return hand.Tap(Chance.Of(Left).Node);
    }
}
