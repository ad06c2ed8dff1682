using timBOtak.Extensions;

namespace Game.TireService;

public enum SoundHint { Buttons, WellDone, Turn, NewWheel, Bolts }

/// <summary>Loffa in the corner: she speaks, is glad, and makes room while the child works at the wheel.</summary>
public sealed class CharacterHint : Component
{
    const string idle = "Idle1", talk = "idle_talk", happy = "Happy";

    public required FigureRenderer _skeletonAnimation;
    public required Node _rect, _zoomPosition;
    public float _scale = 0.65f;

    static readonly IReadOnlyDictionary<SoundHint, string> _sounds = new Dictionary<SoundHint, string>
    {
        [SoundHint.Buttons] = "hp-046", [SoundHint.WellDone] = "hp-041", [SoundHint.Turn] = "hp-047", [SoundHint.NewWheel] = "hp-048", [SoundHint.Bolts] = "hp-049",
    };

    Tween? _tweenScale, _tweenMove;
    Vector2 _characterInitPosition;
    float _characterInitScale;

    protected override void OnWake() => (_characterInitPosition, _characterInitScale) = (_rect.NeedFrame().Position, _rect.Size);

    protected override void OnDestroy() => Stop();

    void Stop()
    {
        _tweenScale.KillAndClear();
        _tweenMove.KillAndClear();
    }

    public void Happy() => Run(BeHappy());

    IEnumerator BeHappy()
    {
        yield return _skeletonAnimation.Play(happy, loop: false);
        _skeletonAnimation.Play(_skeletonAnimation.Figure.IsTalking ? talk : idle);
    }

    public static string LineOf(SoundHint sound) => _sounds[sound];

    public void PlayVoice(SoundHint sound)
    {
        Talk(true);
        AudioController.PlayVoice(_sounds[sound]).OnComplete(PlayVoiceOnComplete);
    }

    void PlayVoiceOnComplete()
    {
        if (this.Alive()) Talk(false);
    }

    void Talk(bool talks)
    {
        _skeletonAnimation.Figure.IsTalking = talks;
        _skeletonAnimation.Play(talks ? talk : idle);
    }

    public void ZoomInCharacter(float duration) => Go(_zoomPosition.NeedFrame().Position, _scale, duration);
    public void ZoomOutCharacter(float duration) => Go(_characterInitPosition, _characterInitScale, duration);

    void Go(Vector2 place, float size, float duration)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(duration);
        Stop();
        _tweenScale = _rect.SizeTo(size, duration);
        _tweenMove = _rect.FrameTo(place, duration);
    }
}
