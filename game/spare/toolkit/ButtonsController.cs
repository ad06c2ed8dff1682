/// <summary>Scatters buttons around a point.</summary>
public sealed class ButtonsController : Component
{
    static readonly Living<ButtonsController> current = new();
    public static ButtonsController? instance => current.Value;

    public required Node centerPosition;
    /// <summary>The highest place.</summary>
    public required Node maxInWeidth;
    public float radiusCurrent, radiusRandom;

    protected override void OnWake() => current.Value = this;

    /// <summary>The button that is wanted lies near the middle.</summary>
    public void SetCurrentButtonPosition(Node obj) =>
        Put(obj, centerPosition.Place.X - radiusCurrent / 2, centerPosition.Place.X + radiusCurrent);

    /// <summary>Another one lies to the right of it.</summary>
    public void SetRandomButtonPosition(Node obj, Node currentObj)
    {
        float left = currentObj.Place.X + 2 * currentObj.Scale.X + 0.2f;
        Put(obj, left, left + radiusRandom);
    }

    void Put(Node obj, float left, float right) =>
        obj.Place = new(Chance.Range(left, right), Chance.Range(centerPosition.Place.Y, maxInWeidth.Place.Y));
}
