namespace Airport;

/// <summary>Four numbers that a scene can keep for its planes: where they can no longer turn back, and how fast they grow and shrink.</summary>
public sealed class PlaneConfig : Component
{
    public float NEW_POINT_OF_NO_RETURN_X, NEW_POINT_OF_NO_RETURN_Y, DELTA_SCALE_PLANE, DELTA_SCALE_SHADOW;
}
