namespace CleanService;

/// <summary>Tells that a piece lies where it is and does not float. It is gone as long as the piece is.</summary>
sealed class PieceShadow : Component
{
    const float close = 0.05f;

    public required Node piece;
    Vector2 home;

    protected override void OnStart() => home = piece.Place;
    protected override void OnLateUpdate() => Get<Sprite>()!.Enabled = piece.IsActive && Vector2.Distance(piece.Place, home) < close;
}
