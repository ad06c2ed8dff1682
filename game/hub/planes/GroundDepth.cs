namespace Airport;

/// <summary>Of all that stands and drives on the field, what is lower on the picture is in front.</summary>
public sealed class GroundDepth : Component
{
    /// <summary>Share of the height that counts as depth; planes use the same.</summary>
    internal const float PerUnit = 0.01f;

    /// <summary>As if it stood so much nearer: people on the stairs are in front of the stairs.</summary>
    public float nearer;

    protected override void OnLateUpdate()
    {
        float z = (Node.Place.Y - nearer) * PerUnit;
        if (z != Node.Position.Z) Node.Position = new(Node.Place, z);
    }
}
