/// <summary>A place at the edge of the sky where planes come in, and between which headings.</summary>
public sealed class CreationPoint : Component
{
    /// <summary>The lowest and the highest heading; 0 is up.</summary>
    public required Vector2 Degrees;

    public float GetStartDegree() => Chance.Range(Degrees.X, Degrees.Y);
}
