using System.Runtime.CompilerServices;

namespace Brask;

/// <summary>What a character's animator is told, by the names that its rules ask for.</summary>
public sealed class CharacterAnimationParameters : Component
{
    // a copy is told before it wakes
    Animator _animator => field ??= Get<Animator>() ?? Node.GetBelow<Animator>(alsoInactive: true) ?? throw new InvalidOperationException($"{this} finds no animator");

    public bool Walking { get => Is(); set => Set(value); }
    public bool Final { get => Is(); set => Set(value); }
    public bool Flying { get => Is(); set => Set(value); }
    public bool MakeFlip { get => Is(); set => Set(value); }
    public bool Laughing { get => Is(); set => Set(value); }
    public bool Sad { get => Is(); set => Set(value); }
    public bool Joing { get => Is(); set => Set(value); }
    public bool Sitting { get => Is(); set => Set(value); }
    public bool Scared { get => Is(); set => Set(value); }
    public bool Talking { get => Is(); set => Set(value); }

    public IdleTypes IdleType { get => (IdleTypes)Number(); set => Set((int)value); }
    public HideTypes Hidetype { get => (HideTypes)Number("HideType"); set => Set((int)value, "HideType"); }
    public WalkingTypes WalkingType { get => (WalkingTypes)Number("WalkType"); set => Set((int)value, "WalkType"); }
    public FlyingTypes FlyState { get => (FlyingTypes)Number(); set => Set((int)value); }
    public FlyFlipTypes FlyFlipType { get => (FlyFlipTypes)Number(); set => Set((int)value); }
    public LaughingTypes LaughType { get => (LaughingTypes)Number(); set => Set((int)value); }
    public SadTypes SadType { get => (SadTypes)Number(); set => Set((int)value); }
    public SittingTypes SitType { get => (SittingTypes)Number(); set => Set((int)value); }
    public float WalkSpeed { get => Number(); set => Set(value); }

    /// <summary>The other one is never drawn.</summary>
    public WalkingTypes GetRandomHappyWalk() => Rand.Range(0, 1) == 0 ? WalkingTypes.Walk : WalkingTypes.RunJumping;

    bool Is([CallerMemberName] string name = "") => _animator.GetBool(name);
    void Set(bool value, [CallerMemberName] string name = "") => _animator.Set(name, value);
    float Number([CallerMemberName] string name = "") => _animator.GetNumber(name);
    void Set(float value, [CallerMemberName] string name = "") => _animator.Set(name, value);
}
