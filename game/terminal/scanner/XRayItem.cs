namespace Scaner;

/// <summary>A thing as the scanner sees it.</summary>
public class XRayItem : Component
{
    public Items item;
    /// <summary>It must not fly.</summary>
    public bool restricted;

    /// <summary>"No, not me."</summary>
    public void Shake()
    {
        if (!Tween.IsRunning(Node)) Node.PunchAngle(12, 0.5f, swings: 4);
    }
}
