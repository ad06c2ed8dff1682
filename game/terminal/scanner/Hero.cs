/*
 * Builds a walking, talking character and keeps its face up to date. Add puts a FigureRenderer on
 * the node and an Animator on a child; the animator's states start movements on the figure and
 * change with the flags "Walking" and "Talking". OnWake then finds that animator and passes what
 * the sound and walking behaviours report on to CharacterAnimationParameters. From there OnUpdate
 * copies the talking into the figure each frame, together with the face chosen by a number in the
 * animator.
 */
using Brask;
using Brask.Extenders;

namespace Scaner;

public enum HeroType
{
    WumpoLofa, WumpoKavuk, WumpoMama, WumpoPapa, DogSon, PigSon, GiraffeMama, GiraffeDaughter, GiraffeSon, RacoonSon, RacoonPapa, Dragon, Other,
}

/// <summary>Somebody at the scanner: walks to places by their names and speaks.</summary>
public sealed partial class Hero : Component
{
    /// <summary>
    /// These are state names of the animator. Those for carrying, holding and cheering are also
    /// passed on as movement names, so they must match the movements; standing, walking and talking
    /// play movements named in Add.
    /// </summary>
    const string stands = "Idle0(IdleType==0)", walks = "Walk", talks = "Talk", carries = "Walk_carry", holds = "hold_bag", cheers = "Happy";
    /// <summary>The officer takes a parcel from the belt, and holds it from then on.</summary>
    public const string TakesBox = "Jiraf_HandToBox";
    /// <summary>Which forbidden thing makes a face; -1: none.</summary>
    public const string RestrictedType = "RestrictedType";

    /// <summary>Sword, pistol, medicines, fireworks.</summary>
    static readonly (string Lids, string Brows, string Mouth)[] faces = [("wide", "up", "round"), ("wide", "angry", "small"), ("open", "sad", "pressed"), ("wide", "up", "wide")];

    public required HeroType HeroType;
    public Animator Animator { get; private set; } = null!;
    public CharacterAnimationParameters CharacterAnimations { get; set; } = null!;
    public SoundBehavior SoundBehavior { get; private set; } = null!;
    public WalkingBehavior Walking { get; private set; } = null!;

    protected override int WakeOrder => -10;

    protected override void OnWake()
    {
        // The search includes switched-off nodes, and the result is used at once, so an animator
        // must already hang below this node.
        Animator = Node.GetBelow<Animator>(alsoInactive: true)!;
        CharacterAnimations = Animator.Node.AddComponentIfNotExist<CharacterAnimationParameters>();
        SoundBehavior = Node.AddComponentIfNotExist<SoundBehavior>();
        Walking = Node.AddComponentIfNotExist<WalkingBehavior>();
        SoundBehavior.PlayTalkingAnimation += talking => CharacterAnimations.Talking = talking;
        Walking.PlayWalkingAnimation += walking => CharacterAnimations.Walking = walking;
        Walking.SetWalkSpeedParameter += speed => CharacterAnimations.WalkSpeed = speed;
        Animator.PlayAnimationFromRandomTime(stands);
        // Needed because 0 is already a face, the first one.
        Animator.Set(RestrictedType, -1);
    }

    protected override void OnUpdate()
    {
        var figure = Node.Need<FigureRenderer>().Figure;
        figure.IsTalking = CharacterAnimations.Talking;
        // An index into faces, so it must stay below 4; 2 gives open lids, sad brows and a pressed
        // mouth. Anything negative clears all three parts.
        int thing = (int)Animator.GetNumber(RestrictedType);
        (figure.Lids, figure.Brows, figure.Mouth) = thing >= 0 ? faces[thing] : (null, null, null);
    }

    public void Cheer() => Animator.Play(cheers);

    /// <summary>Hangs something on a part of the character.</summary>
    public void PutOnSubject(Node subject, string childObjName, float rotation, Vector3 position)
    {
        // If no part has this name, the subject stays where it was, without any error.
        if (Node.FindChild(childObjName) is not { } part) return;
        // The parent comes first, since angle and position are meant relative to the part.
        subject.SetParent(part);
        (subject.LocalAngle, subject.LocalPosition) = (rotation, position);
    }

    public bool CanMakeFlip() => CharacterAnimations is { Flying: true, MakeFlip: false }
        && Animator.Current is "FlyUp(FlyState==1)" or @"top\peak(FlyState==2)" or "FlyDown(FlyState==3)" or "FlyScared";

    public override string ToString() => HeroType.ToString();

    /// <summary>Makes a node into a character of <c>assets/people</c> that moves as its animator says.</summary>
    public static Hero Add(Node node, string costume, HeroType type, int order, string walk)
    {
        node.Add(new SortingGroup { Order = order });
        var person = node.Add(new FigureRenderer(costume));
        AnimatedState Plays(string movement) => new() { Loop = true, OnEnter = () => person.Play(movement) };
        // Plays through once: the state lasts as long as the movement and then goes on to next.
        AnimatedState Once(string movement, string next) => new() { Seconds = Movements.People.SecondsOf(movement), Next = next, OnEnter = () => person.Play(movement, loop: false) };
        // Taking a parcel leads to holding by itself, or straight to carrying if walking begins.
        // Walking also interrupts talking; when it ends the character stands, and from there talks
        // again if "Talking" is still set. No rule leaves cheering, which runs to its end and
        // returns to standing.
        node.AddChild("movements").Add(new Animator
        {
            States = new()
            {
                [stands] = Plays("Idle1"), [walks] = Plays(walk), [talks] = Plays("idle_talk"), [carries] = Plays(carries), [holds] = Plays(holds),
                [TakesBox] = Once(TakesBox, holds), [cheers] = Once(cheers, stands),
            },
        }).When(a => a.GetBool("Walking"), carries, from: TakesBox).When(a => a.GetBool("Walking"), carries, from: holds)
          .When(a => a.GetBool("Walking"), walks, from: stands).When(a => a.GetBool("Walking"), walks, from: talks)
          .When(a => !a.GetBool("Walking"), stands, from: walks).When(a => !a.GetBool("Walking"), stands, from: carries)
          .When(a => a.GetBool("Talking"), talks, from: stands).When(a => !a.GetBool("Talking"), stands, from: talks);
        // Added last, because OnWake looks for the animator made above.
        return node.Add(new Hero { HeroType = type });
    }
}
