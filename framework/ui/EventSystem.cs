namespace ZUB;

/// <summary>The scene's ear for fingers: while it is switched off, nothing in the game hears a touch.</summary>
public sealed class EventSystem : Component
{
    static readonly Living<EventSystem> latest = new();

    bool heardBefore = true;

    public static EventSystem? current => latest.Value;

    protected override void OnWake() => latest.Value = this;

    protected override void OnEnable() => World.Current.Input.Enabled = heardBefore;

    protected override void OnDisable()
    {
        heardBefore = World.Current.Input.Enabled;
        World.Current.Input.Enabled = false;
    }

    // A scene without this component hears, too.
    protected override void OnDestroy() => World.Current.Input.Enabled = heardBefore;
}
