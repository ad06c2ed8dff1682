namespace AirportNew.ObjectGetter;

/// <summary>Keeps the first thing that has it from scene to scene, for services that belong to no scene.</summary>
public sealed class ServiceScriptObjectGetter : Component
{
    static readonly Living<ServiceScriptObjectGetter> _instance = new();

    public static ServiceScriptObjectGetter? GetInstance() => _instance.Value;

    protected override void OnWake()
    {
        if (GetInstance() != null) return;
        _instance.Value = this;
        Node.Keep();
    }
}
