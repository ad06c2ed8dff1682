namespace Airport.VehicleService.Workshop;

/// <summary>A bottle beside its cap. It tips over its neck, and a stream runs out of it.</summary>
public sealed class PouringBottle : Component
{
    const float TipTime = 0.3f, RunTime = 1.2f, SinkTime = 0.6f;

    public required Node neck, stream;
    /// <summary>Degrees to which it tips.</summary>
    public required float slant;

    public IEnumerator Pour()
    {
        stream.On = false;
        Tween.Kill(neck);
        (neck.LocalAngle, neck.Size) = (0, 1);
        Node.On = true;
        yield return neck.AngleTo(slant, TipTime).With(Eases.InOutSine);
        stream.On = true;
        yield return RunTime;
        stream.On = false;
        yield return neck.AngleTo(0, TipTime).With(Eases.InOutSine);
        yield return neck.SizeTo(0, SinkTime).With(Eases.InBack);
        Node.On = false;
    }
}
