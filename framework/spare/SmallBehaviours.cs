using ZUB.SceneManagement;

namespace ZUB.Utility;

/// <summary>Shows its plug only while there is no network.</summary>
public class NoInternetPlug : Component, IPress
{
    public required Node plug;
    public bool forAssetBundlesOnly;
    Routine? action;

    protected override void OnEnable()
    {
        if (forAssetBundlesOnly && !ZUBSettings.settings.asset_bundle_storage_enabled) return;
        Refresh();
        action = this.InvokeRepeating(Refresh, 1);
    }

    protected override void OnDisable()
    {
        action?.Stop();
        action = null;
    }

    public void Refresh() => plug.On = World.Current.Options.Platform.Network == Network.None;

    // taking the finger is all: nothing below it hears the touch
    void IPress.OnPress(Touch eventData) => OnPointerDown(eventData);
    public virtual void OnPointerDown(Touch eventData) { }
}

public sealed class DestroyWithDelay : Component
{
    public float seconds = 3;
    protected override void OnStart() => After(seconds, Node.Destroy);
}

/// <summary>Marks a thing that must not be used any more.</summary>
public sealed class ObsoletedTemplateComponent : Component
{
    public string comment = "";

    protected override void OnStart()
    {
        Log.Error($"Game object {Node.Name} on scene {SceneLoaderBase.GetCurrentSceneName()} are obsoleted: {comment}");
        Node.On = false;
    }
}
