namespace ZUB.AssetBundles;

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
