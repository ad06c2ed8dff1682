namespace Brask.Extenders;

/// <summary>How much room the pictures of a thing take in the world. What is switched off takes none.</summary>
public static partial class SceneObjectExtender
{
    public static Vector3 GetRendererBeginBorders(this Renderer renderer) => new(renderer.WorldBounds.Left, renderer.WorldBounds.Bottom, renderer.Node.Position.Z);
    public static Vector3 GetRendererEndBorders(this Renderer renderer) => new(renderer.WorldBounds.Right, renderer.WorldBounds.Top, renderer.Node.Position.Z);

    public static Vector3 GetBeginBorders(this Renderer[] allRenderers) => allRenderers.Select(GetRendererBeginBorders).DefaultIfEmpty().Aggregate(Vector3.Min);
    public static Vector3 GetEndBorders(this Renderer[] allRenderers) => allRenderers.Select(GetRendererEndBorders).DefaultIfEmpty().Aggregate(Vector3.Max);

    /// <summary>Upper left, upper right, lower left, lower right; then the same four at the back.</summary>
    public static Vector3[] GetCornersPositions3D(this Node obj)
    {
        var (b, e) = Borders(obj);
        return [b with { Y = e.Y }, e with { Z = b.Z }, b, b with { X = e.X }, e with { X = b.X }, e, b with { Z = e.Z }, e with { Y = b.Y }];
    }

    public static Vector3[] GetCornersPositions2D(this Node obj) => GetCornersPositions3D(obj)[..4];

    public static Vector3 GetGeometricalCenter(this Node obj)
    {
        var (begin, end) = Borders(obj);
        return (begin + end) / 2;
    }

    public static Area GetBounds(this Node obj)
    {
        var (begin, end) = Borders(obj);
        return Area.Between(begin.ToVector2(), end.ToVector2());
    }

    static (Vector3 Begin, Vector3 End) Borders(Node obj)
    {
        Renderer[] all = [.. obj.GetAll<Renderer>()];
        return (all.GetBeginBorders(), all.GetEndBorders());
    }
}
