using System.Collections;
using Engine;
using Game.FingerTutorials;
using static Airport.Classic.Cues;

namespace Airport.Classic.Customs;

/// <summary>While a child waits before the open suitcase, the hand brings the next thing to its place, and Loffa tells what it is.</summary>
public sealed class UnpackingHelp : HandTutorial
{
    public required MiniGameController1 game;

    public UnpackingHelp() => (_loops, _period) = (1, 7);

    protected override void OnEnable() => Plan(_period, repeat: true);

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!World.Current.Input.IsDown) return;
        Cancel(Begin);      // the child plays
        Plan(_period, repeat: true);
    }

    protected override Func<IEnumerator>? Aim()
    {
        if (game.Next is not { } next) return null;
        return () =>
        {
            Speak(next.Thing.Name);
            return game.way == UnpackingWay.Tap ? Finger.Tap(next.Node) : Finger.Drag(next.Node, next.Place);
        };
    }
}
