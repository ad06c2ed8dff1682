// What a scene may place and nobody else asks for.
namespace Airport.Classic;

/// <summary>The lizard's shadow has one place for all scenes.</summary>
public sealed class ShadowOfLizardSetter1 : Component
{
    public required Node sizeOfShadow;

    protected override void OnWake() => (sizeOfShadow.LocalPosition, sizeOfShadow.Size) = (new(2.213f, -3.452f, 0), 0.1f);
}

/// <summary>The ways of the flight over the map.</summary>
public sealed class ObjectsContainer1 : Component
{
    public required Node From, AirPlane, Lines;
    public required Node[] ToList;
}

/// <summary>Remembers where its thing lay.</summary>
public sealed class TmpTestScript1 : Component
{
    public Vector3 startPosition { get; private set; }

    protected override void OnWake() => startPosition = Node.Position;
}

/// <summary>Can show a bag that belongs to no game.</summary>
public interface IShowsTestBag { void FORTEST(); }

/// <summary>For developers: the scanner shows a bag.</summary>
public sealed class XRayTestButton1 : Component, IClick
{
    public void OnClick(Touch touch)
    {
        foreach (var scanner in Node.Scene.All<IShowsTestBag>().ToArray()) scanner.FORTEST();
    }
}
