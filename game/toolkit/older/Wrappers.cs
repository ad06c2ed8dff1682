namespace AirportNew.PrimitiveTypesInWrappers.Airport;

/// <summary>Seconds that several objects share.</summary>
public sealed class Offset(float offset = 0)
{
    float _offset = offset;

    public float GetOffset() => _offset;
    public void SetOffset(float offset) => _offset = offset;
}
