namespace ZUB.ADS.Core;

/// <summary>Keeps the collider on its node over the banner, so that nothing in the world comes to lie below it.</summary>
public sealed class BannerPannelCollider : BannerListener
{
    /// <summary>How much larger than the banner it is, as a share of the banner's height.</summary>
    public float margin = 0.2f;

    Collider? collider2d;

    protected override void OnWake() => collider2d = Node.Get<Collider>();

    protected override void BannerUpdated(Vector2 size, Vector2 anchor)
    {
        if (collider2d == null) return;
        var (box, place) = (Vector2.Zero, Vector2.Zero);
        if (GetScreen.FindCamera() is { } camera)
        {
            box = camera.ToWorld(size) - camera.ToWorld(Vector2.Zero);
            var view = World.Current.Screen.View;
            place = camera.ToWorld(anchor * new Vector2(view.Width, view.Height));
        }
        collider2d.Size = box + new Vector2(box.Y * margin);
        collider2d.Centre = (Vector2.One - 2 * anchor) * box / 2;
        Node.Place = place;
    }
}
