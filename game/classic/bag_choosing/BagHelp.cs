using System.Collections;
using System.Numerics;
using Airport;
using Engine;
using Game.FingerTutorials;

namespace Assets._Scripts.Game.G1ChooseBag;

/// <summary>A child that waits sees the hand do the next step: close the board, drag a bag, or press the button.</summary>
public sealed class BagHelp : HandTutorial
{
    const float patience = 6;

    public required GameContoller1 game;

    public BagHelp() => (_loops, _period) = (1, 4);

    protected override void OnEnable() => Plan(patience, repeat: true);

    protected override Func<IEnumerator>? Aim()
    {
        bool waits = Time.RealNow - World.Current.Input.LastTouched > patience;
        if (!waits || game.Quests.Count == 0 || !game.SubmitButton.Node.Need<Collider>().Enabled) return null;
        if (game.QuestPanel.Node.On) return () => Finger.Tap(game.QuestPanel.Node);

        var (belt, count) = (game.Conveyor.Items, game.Quests[0].Count);
        if ((belt.FirstOrDefault(bag => !bag.IsCorrectItem) ?? belt.ElementAtOrDefault(count)) is { } tooMuch) return Drag(tooMuch, tooMuch.PosInBug);
        if (belt.Count == count) return () => Finger.Tap(game.SubmitButton.Node);
        var next = game.Choser.Items.First(bag => bag.IsCorrectItem && !belt.Contains(bag));
        return Drag(next, next.Node.Place with { Y = game.Conveyor.Node.Place.Y });
    }

    Func<IEnumerator> Drag(Item1 bag, Vector2 goal) => () => Finger.Drag(PointingHand.PlaceOf(bag.Node), seconds => Finger.Line(goal, seconds));
}
