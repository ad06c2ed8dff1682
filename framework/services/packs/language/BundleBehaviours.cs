namespace ZUB.AssetBundles;

/// <summary>Something that only makes sense in a game with packs; elsewhere it takes itself away.</summary>
public abstract class BundleBehaviour : Component
{
    protected sealed override void OnWake()
    {
        if (BundlesManager.settings != null)
        {
            Init();
            return;
        }
        Enabled = false;
        Destroy();
    }

    protected abstract void Init();
}

/// <summary>Shows how much of a pack is here.</summary>
public class BundleLoadingProgress : BundleBehaviour
{
    public int bundle;
    public Image? progress;
    public Label? percent;

    ManagedBundle managedBundle = null!;
    float lastValue;

    protected override void Init() => managedBundle = BundlesManager.GetBundle(bundle);

    protected override void OnUpdate()
    {
        float value = managedBundle.progress;
        if (value == lastValue) return;
        lastValue = value;
        if (progress != null) progress.Fill = value;
        if (percent != null) percent.Text = value == 1 ? " " : $"{(int)(value * 100)}%";
        if (value == 1) NextFrameCall.Add(OnDone);
    }

    protected virtual void OnDone() { }
}
