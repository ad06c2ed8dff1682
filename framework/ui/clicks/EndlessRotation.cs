namespace ZUB;

/// <summary>Turns its node for ever, by so many degrees a frame.</summary>
public sealed class EndlessRotation : Component
{
    Vector3 current_speed = new(0, 0, 1);

    public Vector3 speed { get => current_speed; set => current_speed = value; }

    protected override void OnUpdate()
    {
        Node.LocalAngle += current_speed.Z;
        Node.Turn += current_speed.Y;
    }
}
