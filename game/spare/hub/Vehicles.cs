namespace Map;

/// <summary>A circle that marks a closed place.</summary>
public sealed class Barrier : Component
{
    public required Sprite circle;
    public float killDdistance = 0.5f;
    public void showCircle() => circle.Enabled = true;
    public void hideCircle() => circle.Enabled = false;
}
