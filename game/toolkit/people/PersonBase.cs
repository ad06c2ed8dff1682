namespace Airport;

/// <summary>Somebody of the game: who it is, and the way to its walk, its movements and its voice.</summary>
public class PersonBase : Component
{
    public PersonType type;
    protected PersonMovement? _personMovement;
    protected PersonSkeletonAnimator? _personAnimator;
    protected PersonSkeletonTalker? _personTalker;
    protected SortingGroup? sg;

    // the parts wake before everybody who uses them
    protected override int WakeOrder => -10;

    protected override void OnWake()
    {
        sg = Get<SortingGroup>();
        _personMovement = Get<PersonMovement>();
        _personAnimator = Get<PersonSkeletonAnimator>();
        _personTalker = Get<PersonSkeletonTalker>();
    }

    public PersonSkeletonTalker GetPersonTalker() => _personTalker!;
    public PersonSkeletonAnimator GetPersonAnimator() => _personAnimator!;
    public PersonMovement GetPersonMovement() => _personMovement!;

    public void SetOrder(int order) { if (sg != null) sg.Order = order; }
    public void SetLayer(string layerName) { if (sg != null) sg.Layer = layerName; }

    bool IsChild => type is PersonType.Wumpo or PersonType.Kavuk;

    public AnimatorState GetWalkAnimatorState() => IsChild ? AnimatorState.Walk4 : AnimatorState.Walk3;
    public AnimatorState GetHappyAnimatorState() => IsChild ? AnimatorState.Happy : AnimatorState.Happy2;
    public AnimatorState GetSadAnimatorState() => IsChild ? AnimatorState.sad : AnimatorState.sad_1;
    public AnimatorState GetRandomIdleState() => (IsChild, Chance.Value > 0.5f) switch
    {
        (true, true) => AnimatorState.Idle_2,
        (true, false) => AnimatorState.Idle_3,
        (false, true) => AnimatorState.Idle_1,
        (false, false) => AnimatorState.Idle_2,
    };

    /// <summary>Makes a node into a person: its looks, its walk, its movements and its voice.</summary>
    /// <param name="movement">For people who walk in a way of their own.</param>
    public static PersonBase Add(Node node, string costume, PersonType type, int order = 0, string layer = "Default", float size = 1, bool facesLeft = false, AnimatorState first = AnimatorState.Idle1, PersonMovement? movement = null) =>
        Add<PersonBase>(node, costume, type, order, layer, size, facesLeft, first, movement);

    /// <inheritdoc cref="Add(Node, string, PersonType, int, string, float, bool, AnimatorState, PersonMovement?)"/>
    public static T Add<T>(Node node, string costume, PersonType type, int order = 0, string layer = "Default", float size = 1, bool facesLeft = false, AnimatorState first = AnimatorState.Idle1, PersonMovement? movement = null) where T : PersonBase, new()
    {
        node.Size = size;
        node.Turn = facesLeft ? 180 : 0;
        node.Add(new SortingGroup { Order = order, Layer = layer });
        node.Add(new FigureRenderer(costume, first.ToString()));
        node.Add(movement ?? new PersonMovement())._speed = type is PersonType.Wumpo or PersonType.Kavuk ? 2.5f : 3;
        node.Add(new PersonSkeletonAnimator { animatorState = first });
        node.Add(new PersonSkeletonTalker());
        return node.Add(new T { type = type });
    }
}
