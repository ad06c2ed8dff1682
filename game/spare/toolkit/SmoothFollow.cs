namespace Brask;

/// <summary>Moves its node softly until the followed thing is in the middle of the view: it sits on the camera.</summary>
public sealed class SmoothFollow : Component, IDisposable
{
    public Node? TargetTransform;
    /// <summary>From the followed thing to the middle of the view.</summary>
    public Vector3 Intend;
    public Camera? camera;
    /// <summary>About so many seconds it stays behind.</summary>
    public float dampTime = 0.15f;
    public Vector3 velocity;

    protected override void OnStart() => camera = Camera.Main;

    protected override void OnLateUpdate()
    {
        if (!TargetTransform.Alive() || !camera.Alive() || Time.Delta == 0) return;
        var way = TargetTransform.Place + new Vector2(Intend.X, Intend.Y) - camera.Node.Place;
        // a spring that comes to rest without swinging
        float pull = 2 / Math.Max(0.0001f, dampTime), rest = MathF.Exp(-pull * Time.Delta);
        var speed = new Vector2(velocity.X, velocity.Y);
        Vector2 change = (speed - pull * way) * Time.Delta, left = (way - change) * rest;
        velocity = new((speed - pull * change) * rest, 0);
        Node.Place += way - left;
    }

    public void Dispose() => Destroy();
}
