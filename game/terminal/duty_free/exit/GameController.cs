/*
 * Runs the exit film as one timed routine. The family comes out one after another and rejoices,
 * the doors move behind them, and the plane flies in while it is announced. After Loffa's phrase
 * all four walk to the gate, and the father's arrival calls NextLevel, which finishes the game.
 * ComeOut joins growing, walking and joy for each person, and HappyRoutine runs on its own so that
 * nobody's laugh holds up the film.
 */
namespace Korvo.DutyFree.Exit;

/// <summary>The film after the visit: out with full bags, a jump for joy, and there is the plane.</summary>
public sealed class GameController : HallFilm
{
    public required Node wumpoEndPoint, kavukEndPoint, wumpoMamaEndPoint, wumpoPapaEndPoint;
    public required PersonMovement _policemanMovement;
    public required PersonBase[] talkingPeople;
    public required Node plane, planeEnpoint;
    public float _exitTime = 2, _policemanMoveTime = 6, _targetSize = 5;

    protected override void OnStart()
    {
        Begin(Scenes.DutyFreeCharacterBoughtItem, 4.6f);
        Run(GameRoutine());
        Run(MovingInShop(4, 5, AnimatorState.Idle_1, AnimatorState.Idle1));
    }

    IEnumerator GameRoutine()
    {
        AudioController.PlaySound(murmur, loop: true);
        yield return 0.3f;
        Zoom(_targetSize, _targetCameraPosition);
        ComeOut(wumpo, wumpoShopPoint, AnimatorState.Walk2);
        yield return 0.2f;
        ComeOut(kavuk, kavukShopPoint, AnimatorState.Walk4);
        yield return 0.3f;
        ComeOut(wumpoMama, wumpoMamaShopPoint, AnimatorState.Walk3);
        ComeOut(wumpoPapa, wumpoPapaShopPoint, AnimatorState.Walk3);
        yield return 0.2f;
        // the last one is through before they shut
        yield return _exitTime / 2;
        // The parents set out 0.2 + 2 / 2 = 1.2 seconds ago. A change of _exitTime moves this
        // moment too, but not the fixed pauses.
        MoveDoors(-1, 1.1f);
        yield return 1.25f;

        Run(CloudsRoutine(5, 10));
        Run(ChatRoutine(talkingPeople, AnimatorState.idle_talk, AnimatorState.Idle1, 3, 6));
        // The flight is not waited for, so the announcement is heard while the plane is coming in.
        ShowFlyingPlane();
        yield return AudioController.PlayVoice("dsp-1");
        _catMamaMovement.MoveTo(catMamaEndPoint.Position, null, AnimatorState.Walk3, AnimatorState.Idle1, speed: 5);
        yield return 1.5f;
        _policemanMovement.MoveTo(foxPapaEndPoint.Position, null, AnimatorState.Walk, AnimatorState.Idle1, speed: _policemanMoveTime);
        yield return wumpo.Say("hp-44");

        // With the scene's target at X 2 the view glides on to 5, towards the gate.
        _camera.Node.MoveXTo(_targetCameraPosition.X + 3, _zoomTime);
        AudioController.PlaySound(steps, loop: true);
        Walk(wumpo, wumpoEndPoint, AnimatorState.Walk4, afterwards: AnimatorState.Idle1);
        yield return 0.05f;
        Walk(kavuk, kavukEndPoint, AnimatorState.Walk4, 5, AnimatorState.Idle1);
        yield return 0.1f;
        Walk(wumpoMama, wumpoMamaEndPoint, AnimatorState.Walk3, afterwards: AnimatorState.Idle1);
        yield return 0.05f;
        // Only this arrival ends the film. The father sets out last, 0.2 seconds after Loffa, and
        // the others' arrivals trigger nothing.
        Walk(wumpoPapa, wumpoPapaEndPoint, AnimatorState.Walk3, afterwards: AnimatorState.Idle1, there: NextLevel);
    }

    void ComeOut(PersonBase person, Node goal, AnimatorState walk)
    {
        Grow(person, _exitTime, nearer: true);
        // The happy state is what the walk ends in, and the leaps begin at the arrival.
        // HappyRoutine measures the animation playing then.
        Walk(person, goal, walk, _exitTime, person.GetHappyAnimatorState(), () => LeapsOfJoy(person));
    }

    public void LeapsOfJoy(PersonBase person) => Run(HappyRoutine(person));

    IEnumerator HappyRoutine(PersonBase person)
    {
        // The laugh repeats until it is stopped, so the length of the animation alone decides how
        // long the joy lasts.
        var laugh = Run(person.PlayLaughRoutine(Chance.Range(0.05f, 0.2f), isLooping: true));
        yield return person.GetPersonAnimator().GetCurrentAnimationDuration();
        laugh.Stop();
        // The routine has been stopped, but a laugh it has already started is a sound of its own
        // and is stopped separately.
        AudioController.StopSound(person.Laugh());
        person.Play(person.GetRandomIdleState());
    }

    /// <summary>
    /// Only X is taken from the goal, so the plane keeps its own height.
    /// </summary>
    public void ShowFlyingPlane() => plane.MoveAtSpeed(plane.Place with { X = planeEnpoint.Place.X }, 1.5f).With(Eases.OutExpo);

    public void NextLevel()
    {
        // The card is the entry scene's, because the visit is finished as one game under that
        // scene and not under this one.
        End();
        GameProgress.Finish(DutyFreeEntryScene.Card);
    }
}
