namespace Airport.Cabin;

/// <summary>One of some strips of land or clouds that slide by to the left. At the end each begins again behind the others.</summary>
public sealed class BackgroundEarthElement : Component
{
    /// <summary>Units a second.</summary>
    public float _speedOfMove = 0.5f;
    /// <summary>Where it has gone by, and how wide all strips are together.</summary>
    public required float _endOfMove, _lap;

    protected override void OnUpdate()
    {
        var place = Node.LocalPosition;
        float x = place.X - _speedOfMove * Time.Delta;
        Node.LocalPosition = place with { X = x < _endOfMove ? x + _lap : x };
    }
}
