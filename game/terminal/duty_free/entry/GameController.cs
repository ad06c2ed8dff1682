/*
 * Runs the entry film as one timed routine, with the clouds and the life in the shop beside it.
 * Loffa and kavuk walk to the front, Loffa speaks, and meanwhile the parents go to the door and
 * the passers-by cross. Once the phrase is over, the two follow to the door, the doors move, the
 * view widens again, and the shop scene opens.
 */
using Korvo.DutyFree.Buying;

namespace Korvo.DutyFree.Entry;

/// <summary>The film before the visit: the family strolls through the hall, and the shop's doors slide open.</summary>
public sealed class GameController : HallFilm
{
    public required Node wumpoEndPoint, kavukEndPoint;
    public required PersonMovement _foxPapaMovement;
    public required DutyFreeInfo dutyFreeInfo;
    public float _foxMoveTime = 3, _targetSize = 3;

    protected override void OnStart()
    {
        dutyFreeInfo.StartAfresh();         // however the last visit ended
        Begin(Scenes.DutyFree, 5);
        Run(GameRoutine());
        Run(MovingInShop(5, 6, AnimatorState.Idle1, AnimatorState.Idle_1));
    }

    IEnumerator GameRoutine()
    {
        // The place must be read before the first Zoom changes it; the last Zoom uses both values
        // to bring the whole hall back into view.
        var (size, place) = (5f, _camera.Node.Place);
        AudioController.PlaySound(murmur, loop: true);
        yield return 0.3f;
        Zoom(_targetSize, _targetCameraPosition);
        Run(CloudsRoutine(3, 6));
        AudioController.PlaySound(steps, loop: true);
        // Loffa's talk sets this from its callback, and the wait further down looks at it.
        bool isPhraseDone = false;
        Walk(wumpo, wumpoEndPoint, AnimatorState.Walk2, there: () =>
        {
            // The sound of steps is one loop for all, and it ends with Loffa's arrival so that the
            // phrase is heard without it.
            AudioController.StopSound(steps);
            wumpo.GetPersonTalker().TalkPhrases(new([new("hp-10", 0)], AnimatorState.Idle_Wumpo, AnimatorState.idle_talk), () => isPhraseDone = true);
        });
        Walk(kavuk, kavukEndPoint, AnimatorState.Walk4);
        yield return 0.2f;
        Walk(wumpoMama, wumpoMamaShopPoint, AnimatorState.Walk3, 6);
        Grow(wumpoMama, 2, nearer: false);
        yield return 0.02f;
        Walk(wumpoPapa, wumpoPapaShopPoint, AnimatorState.Walk, 6);
        Grow(wumpoPapa, 2, nearer: false);
        yield return 5f;
        _foxPapaMovement.MoveTo(foxPapaEndPoint.Position, null, AnimatorState.Walk3, AnimatorState.Idle1, speed: _foxMoveTime);
        yield return 1f;
        _catMamaMovement.MoveTo(catMamaEndPoint.Position, null, AnimatorState.Walk3, AnimatorState.Idle_1);
        // The pauses since Loffa set out add up to 0.2 + 0.02 + 5 + 1 = 6.22 seconds. A phrase
        // that is over by then costs no more waiting; a longer one holds the film here.
        yield return Wait.Until(() => isPhraseDone);

        Walk(wumpo, wumpoShopPoint, AnimatorState.Walk4, 1.4f);
        Grow(wumpo, 1.4f, nearer: false);
        yield return 0.02f;
        Walk(kavuk, kavukShopPoint, AnimatorState.Walk2, 1.6f);
        Grow(kavuk, 1.6f, nearer: false);
        yield return 0.2f;
        MoveDoors(-2, 2.22f);
        Zoom(size, place);
        yield return 1.25f;
        End();
        GameProgress.GoOn(Scenes.DutyFreeMiniGame);
    }
}
