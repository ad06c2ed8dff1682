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

/// <summary>A picture out of a pack; until the pack is here it shows what it showed before.</summary>
public sealed class ImageFromBundle : BundleBehaviour
{
    public required string sprite_name;
    public int bundle;

    bool IsLocalized => BundlesManager.GetBundle(bundle).localized;

    protected override void Init() { }

    protected override void OnEnable()
    {
        Refresh();
        if (IsLocalized) LocalizationManager.OnLanguageLoaded += Refresh;
    }

    protected override void OnDisable()
    {
        if (IsLocalized) LocalizationManager.OnLanguageLoaded -= Refresh;
    }

    void Refresh(Languages.Language _ = default)
    {
        if (BundlesManager.GetBundle(bundle).TryLoadAsset(sprite_name, out Picture? picture)) Get<Image>()!.Picture = picture;
    }
}

/// <summary>Fetches all packs anew, once in each scene.</summary>
public sealed class UpdateAssetBundlesButton : BundleBehaviour, IClick
{
    bool valid;

    protected override void Init() => valid = true;

    public void OnClick(Touch touch)
    {
        if (!valid) return;
        valid = false;
        BundlesManager.UpdateAndReloadAllBundles();
    }
}
