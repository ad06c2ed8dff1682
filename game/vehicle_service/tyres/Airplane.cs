using Airport.VehicleService;
using Brask.Extenders;
using timBOtak.Extensions;
using ZUB.Audio;

namespace Game.TireService;

public enum AnimationType { Normal, Broken, Flat }

/// <summary>The plane with the bad wheel. It drives in and out, leans on the jack, and follows the gauge with its tyre.</summary>
public sealed class Airplane : Component
{
    public const int BoltCount = 4;

    /// <summary>Its movements, each for a sound, a bent and a flat wheel.</summary>
    static readonly IReadOnlyList<string> _stoppingAnimations = ["Stopping", "StoppingBroken", "StoppingFlat"],
        _idleAnimations = ["Idle", "IdleBroken", "IdleFlat"], _ridingAnimations = ["Riding", "RidingBroken", "RidingFlat"];

    const float _ridingTimeScale = 0.87f;

    public required Animator _skeletonAnimation;
    /// <summary>The front tyre, and its pictures by name.</summary>
    public required Sprite _slot;
    /// <summary>The front of the plane, which turns about the rear wheels.</summary>
    public required Node nose;
    public required Func<string, Picture> Tyre;
    public required Sprite body;
    public required Func<Look, bool, Picture> PlaneLook;
    public required Manometer _manometer;
    public string? _motorSound = "tire_motor", _stopSound = "tire_stop", _deflateTireSound = "tire_deflate";

    /// <summary>Degrees by which the nose hangs lower with each picture of a tyre that goes flat.</summary>
    const float Sagging = 0.85f;
    /// <summary>A tyre that goes flat.</summary>
    static readonly IReadOnlyList<string> _flatAttachments = ["good", "flat1", "flat2", "flat3", "flat4", "flat5"];

    Breakage _breakage;
    Look look = Look.All[0];
    Tween? _moveTween;
    Routine? _flatTireAnimationRoutine;
    float? _offsetY;
    int softness;
    PlayingSound _sound = PlayingSound.Empty;
    StateWheel _currentState;

    /// <summary>A drive has ended, and it stands.</summary>
    public readonly Signal OnPosition = new();

    public Breakage Breakage => _breakage;

    protected override void OnEnable() => _manometer.OnPressureChanged.Add(this, ManometerStateHandler);
    protected override void OnDisable() => _manometer.OnPressureChanged.RemoveAll(this);
    protected override void OnDestroy() => _moveTween.KillAndClear();

    // ---- looks

    public void Init(int id) => Init(id, new Breakage(BoltCount, true));

    public void Init(int id, Breakage breakage)
    {
        _breakage = breakage;
        InitSkin(id);
        InitWheel();
        _offsetY = null;
    }

    /// <param name="number">0 or less: the plane that was sent.</param>
    public void InitSkin(int number)
    {
        look = number <= 0 ? SentPlane.Look : Look.Of(number) ?? throw new ArgumentOutOfRangeException(nameof(number));
        body.Picture = PlaneLook(look, false);
        Node.Size = look.Size;
    }

    public AnimationType GetAnimationType() =>
        _breakage.WheelCondition == WheelCondition.BentDamaged ? AnimationType.Broken
        : _breakage.TireInflation == TireInflationStatus.Underinflated ? AnimationType.Flat : AnimationType.Normal;

    public string GetStoppingAnimation() => _stoppingAnimations[(int)GetAnimationType()];
    public string GetIdleAnimation() => _idleAnimations[(int)GetAnimationType()];
    public string GetRidingAnimation() => _ridingAnimations[(int)GetAnimationType()];

    public void InitWheel() => Show(GetAnimationType() switch
    {
        AnimationType.Broken => "bent",
        AnimationType.Flat => "flat1",
        _ => _breakage.TireInflation == TireInflationStatus.Overinflated ? "full" : "good",
    });

    void Show(string tyre)
    {
        softness = Math.Max(0, _flatAttachments.IndexOf(tyre));
        _slot.Picture = Tyre(tyre);
        _slot.Node.On = true;
        _slot.Node.Need<Rolls>().Enabled = softness == 0;
        if (softness > 0) _slot.Node.LocalAngle = 0;        // its flat side stays below
    }

    /// <summary>A soft tyre lets the nose sink, as far as the jack does not hold it up.</summary>
    protected override void OnUpdate()
    {
        float sinks = Math.Max(0, softness * Sagging + Node.LocalAngle / 2);
        nose.LocalAngle = float.Lerp(nose.LocalAngle, sinks, Math.Min(1, 8 * Time.Delta));
    }

    public void HideWheel() => _slot.Node.On = false;

    /// <summary>A whole wheel, but all its bolts are still to come.</summary>
    public void SetNewWheel()
    {
        (_breakage.WheelCondition, _breakage.MissingBoltCount) = (WheelCondition.MissingBolts, BoltCount);
        InitWheel();
    }

    /// <summary>The air is right again, and the plane is glad.</summary>
    public void Heal()
    {
        _breakage.TireInflation = TireInflationStatus.Normal;
        if (_breakage.WheelCondition != WheelCondition.BentDamaged) Show("good");
        body.Picture = PlaneLook(look, true);
    }

    // ---- the tyre

    public void DeflateTire(int level)
    {
        if (level < 0 || level >= _flatAttachments.Count) throw new ArgumentOutOfRangeException(nameof(level));
        Show(_flatAttachments[level]);
    }

    public void FlatTireAnimation(float delay, Action? onComplete)
    {
        _flatTireAnimationRoutine?.Stop();
        _flatTireAnimationRoutine = Run(Deflate(delay, onComplete));
    }

    IEnumerator Deflate(float delay, Action? onComplete)
    {
        yield return delay;
        Play(_deflateTireSound, loop: true);
        for (int level = 2; level < _flatAttachments.Count; level++)
        {
            yield return 0.15f;
            DeflateTire(level);
        }
        _sound.Stop();
        onComplete?.Invoke();
    }

    /// <summary>Fuller or flatter than before?</summary>
    public void ManometerStateHandler((int Percent, StateWheel State) pressure)
    {
        bool isFlatter = _currentState < pressure.State;
        var (movement, level) = pressure.State switch
        {
            StateWheel.Normal => ("PumpUpFrontWheel3", 0),
            StateWheel.Flat_2 => (isFlatter ? "PumpUpFrontWheelFailed3" : "PumpUpFrontWheel2", 1),
            StateWheel.Flat_1 => (isFlatter ? "PumpUpFrontWheelFailed2" : "PumpUpFrontWheel1", 3),
            StateWheel.Flat_0 => (isFlatter ? "PumpUpFrontWheelFailed1" : "IdleBrokenFrontWheel", 5),
            _ => ("", 0),
        };
        if (movement != "")
        {
            _skeletonAnimation.Play(movement);
            DeflateTire(level);
        }
        if (pressure.State == StateWheel.Normal) _breakage.TireInflation = TireInflationStatus.Normal;
        _currentState = pressure.State;
    }

    // ---- on its way

    public void MoveTo(Vector3 position, float time, Action? onPosition)
    {
        OnPosition.Add(this, SoundStoping);
        Play(_motorSound);
        Animate(GetRidingAnimation(), _ridingTimeScale);
        _moveTween.KillAndClear();
        _moveTween = Node.MoveTo(position, time).OnDone(() =>
        {
            string stopping = GetStoppingAnimation();
            Animate(stopping);
            void Stands()
            {
                Animate(GetIdleAnimation());
                onPosition?.Invoke();
                OnPosition.Raise();
            }
            if (GetAnimationType() == AnimationType.Flat) FlatTireAnimation(_skeletonAnimation.LengthOf(stopping), Stands);
            else Stands();
        });
    }

    /// <summary>It speeds up when it leaves, and brakes when it comes.</summary>
    public void Leave(Vector3 position, float time, Action? onPosition)
    {
        MoveTo(position, time, onPosition);
        _moveTween!.With(Eases.InSine);
    }

    void Animate(string movement, float speed = 1)
    {
        _skeletonAnimation.Speed = speed;
        _skeletonAnimation.Play(movement);
    }

    void Play(string? sound, bool loop = false)
    {
        _sound.Stop();
        if (sound != null) _sound = AudioController.PlaySound(sound, loop: loop);
    }

    public void SoundStoping()
    {
        OnPosition.Remove(SoundStoping);
        Play(_stopSound);
    }

    /// <summary>While one looks near at its wheel it does not rock: all that is large in view would have to be drawn anew in every frame.</summary>
    public void HoldStill(bool value) => _skeletonAnimation.Speed = value ? 0 : 1;

    /// <summary>The jack lifts the plane here; it leans about its rear wheels.</summary>
    public void Lift(Vector3 jackPoint)
    {
        Vector2 foot = Node.Place;
        float offset = _offsetY ??= jackPoint.Y - foot.Y;
        Node.LocalAngle = MathF.Atan2(foot.Y - (jackPoint.Y - offset), foot.X - jackPoint.X) * 180 / MathF.PI;
    }
}
