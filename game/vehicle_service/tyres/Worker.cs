using timBOtak.Extensions;
using ZUB.Audio;

namespace Game.TireService;

/// <summary>One takes the bent wheel away, another brings the new one.</summary>
public sealed class Worker : Component
{
    /// <summary>His hands reach so far.</summary>
    const float Reach = 1.7f;

    public required FigureRenderer _skeletonAnimation;
    public required Node _startPosition, _wheelPosition, _endPosition;
    /// <summary>What he carries.</summary>
    public required Node wheel;
    public float _walkTime = 5;

    PlayingSound _stepSound = PlayingSound.Empty;
    Tween? _tweenMove;

    public readonly Signal OnTakeWheelEvent = new(), OnPutWheelEvent = new();

    protected override void OnStart() => Node.Place = _startPosition.Place;

    protected override void OnDestroy() => _tweenMove.KillAndClear();

    public void StartRemoveDamagedWheel() => Approach("Walk", "WheelReplacement/TakeTheWheel", "TakeTheWheel", () =>
    {
        AudioController.PlaySound("koleso 1");
        wheel.On = true;
        OnTakeWheelEvent.Raise();
    }, "WheelReplacement/Walk_wheel_2", mirror: false);

    public void StartInstallingNewWheel()
    {
        wheel.On = true;
        Approach("WheelReplacement/Walk_wheel_1", "WheelReplacement/PutTheWheel", "PutTheWheel", () =>
        {
            wheel.On = false;
            OnPutWheelEvent.Raise();
        }, "Walk", mirror: true);
    }

    /// <summary>Walks up, does something at the wheel, and goes.</summary>
    void Approach(string walk, string work, string mark, Action atMark, string walkAway, bool mirror)
    {
        Walk(walk, _wheelPosition.Place.X - Reach, _walkTime).OnDone(() =>
        {
            _stepSound.Stop();
            var track = _skeletonAnimation.Figure.Track;
            void Marked(Played movement, string name)
            {
                if (name != mark) return;
                track.Marked -= Marked;
                atMark();
            }
            void Ended(Played movement)
            {
                track.Ended -= Ended;
                if (mirror) Node.Turn = 180 - Node.Turn;
                Walk(walkAway, _endPosition.Place.X, _walkTime + 2).OnDone(_stepSound.Stop);
            }
            _skeletonAnimation.Play(work, loop: false);
            track.Marked += Marked;
            track.Ended += Ended;
        });
    }

    Tween Walk(string movement, float x, float seconds)
    {
        _stepSound.Stop();
        _stepSound = AudioController.PlaySound("shagi", loop: true);
        _skeletonAnimation.Play(movement);
        _tweenMove.KillAndClear();
        return _tweenMove = Node.MoveXTo(x, seconds).With(Eases.Linear);
    }
}
