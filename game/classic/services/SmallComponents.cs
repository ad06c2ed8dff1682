// What a scene may place and nobody else asks for.
namespace Airport.Classic;

/// <summary>The ways of the flight over the map.</summary>
public sealed class ObjectsContainer1 : Component
{
    public required Node From, AirPlane, Lines;
    public required Node[] ToList;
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
