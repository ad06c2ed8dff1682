namespace Korvo.DutyFree;

/// <summary>The films in the hall: the family on its way, a view that moves, clouds, doors, and a panda who looks round the shop.</summary>
public abstract class HallFilm : Component
{
    protected const string steps = "shagi", murmur = "Fon v aeroparty";
    const float grows = 0.1f, cloudSpeed = 2;

    public required PersonBase wumpo, kavuk, wumpoMama, wumpoPapa;
    public required Node[] clouds;
    public required PersonBase pandaMama;
    public required Node wumpoShopPoint, kavukShopPoint, wumpoMamaShopPoint, wumpoPapaShopPoint;
    public required Node pandaMama_StartPoint, pandaMama_EndPointPoint, cloudEnpoint, leftDoorShop, rightDoorShop;
    public required PersonMovement _catMamaMovement;
    public required Node catMamaEndPoint, foxPapaEndPoint;
    public required Vector2 _targetCameraPosition;
    public float _zoomTime = 1.5f;
    protected Camera _camera = null!;
    /// <summary>Narrow windows see a little more of everything.</summary>
    float fit;

    internal static void BeginFilm(Scenes scene)
    {
        GameProgress.Begin(scene);
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
    }

    protected void Begin(Scenes scene, float sceneSize)
    {
        BeginFilm(scene);
        _camera = Camera.Main!;
        fit = _camera.Size / sceneSize;
        _camera.Node.Need<SmartAspectRatio>().Enabled = false;      // the film chooses what is seen
    }

    /// <summary>Nothing of the hall is heard in the next scene.</summary>
    protected static void End()
    {
        AudioController.StopSound(steps);
        AudioController.StopSound(murmur);
    }

    protected void Zoom(float size, Vector2 place)
    {
        _camera.SizeTo(size * fit, _zoomTime);
        _camera.Node.MoveTo(place, _zoomTime);
    }

    protected void MoveDoors(float left, float right)
    {
        leftDoorShop.MoveXTo(left, 0.5f);
        rightDoorShop.MoveXTo(right, 0.5f);
    }

    /// <param name="seconds">0: at the person's own speed.</param>
    protected static void Walk(PersonBase person, Node goal, AnimatorState walk, float seconds = 0, AnimatorState? afterwards = null, Action? there = null) =>
        person.GetPersonMovement().MoveTo(goal.Position, there, walk, afterwards ?? person.GetRandomIdleState(), speed: seconds);

    /// <summary>Towards the viewer people become larger, into the shop smaller.</summary>
    protected static void Grow(PersonBase person, float seconds, bool nearer) =>
        person.Node.ScaleTo(person.Node.Scale + new Vector2(nearer ? grows : -grows), seconds);

    /// <summary>One cloud after another sets off. On its next trip it comes from beyond the window.</summary>
    protected IEnumerator CloudsRoutine(float least, float most)
    {
        float outside = clouds.Min(c => c.Place.X);
        for (int i = 0; ; i++)
        {
            var cloud = clouds[i % clouds.Length];
            if (i >= clouds.Length) cloud.Place = cloud.Place with { X = outside };
            cloud.MoveAtSpeed(cloud.Place with { X = cloudEnpoint.Place.X }, cloudSpeed).With(Eases.Linear);
            yield return Chance.Range(least, most);
        }
    }

    protected IEnumerator MovingInShop(float walk, float leg, AnimatorState atTheEnd, AnimatorState atTheStart)
    {
        pandaMama.Node.Place = pandaMama_StartPoint.Place;
        while (true)
        {
            Walk(pandaMama, pandaMama_EndPointPoint, AnimatorState.Walk3, walk, atTheEnd);
            yield return leg;
            Walk(pandaMama, pandaMama_StartPoint, AnimatorState.Walk3, walk, atTheStart);
            yield return leg;
        }
    }

    /// <summary>One of them talks for a while, then the next one.</summary>
    internal static IEnumerator ChatRoutine(PersonBase[] people, AnimatorState talks, AnimatorState listens, float least, float most)
    {
        for (int i = 0; ; i++)
        {
            var person = people[i % people.Length];
            person.Play(talks);
            yield return Chance.Range(least, most);
            person.Play(listens);
        }
    }
}
