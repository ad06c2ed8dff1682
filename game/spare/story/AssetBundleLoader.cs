using ZUB.AssetBundles;

/// <summary>Brings the story's voices in the machine's language out of a pack, tells how far it is, and goes.</summary>
public sealed class AssetBundleLoader : Component
{
    LoadAssetBundle? www;
    Label percent = null!;

    protected override void OnWake()
    {
        Node.Add(new Canvas { Order = 100 });
        percent = Node.AddFrame("percent", 50, 50, 75, -75, new Vector2(0, 1)).Add(new Label("0", new() { Size = 24, Bold = true }));
    }

    protected override void OnStart() => Run(load(Languages.GetOSLanguage()));
    /// <summary>
    /// Stays at 0 while www is null, before the manifest has come; the cast cuts off, so 0.579
    /// shows 57.
    /// </summary>
    protected override void OnUpdate() => percent.Text = $"{(int)((www?.progress ?? 0) * 100)}";
    protected override void OnDestroy() => www?.Abort();

    IEnumerator load(Languages.Language language)
    {
        Bundle? bundle = null;
        if (BundlesManager.settings != null && language != Languages.Language.None)
        {
            bool isListed = false;
            // VersionOf is asked only after this callback, since the pack's hash comes from the
            // manifest.
            MainManifest.GetManifest(_ => isListed = true);
            while (!isListed) yield return null;
            string url = LocalizationBundles.GetLangBundlePath(language);
            www = new LoadAssetBundle(url).SetHash(MainManifest.VersionOf(url)).AllowUpdateApp(false).OnComplete(arrived => bundle = arrived);
            www.LoadAsync();
            while (!www.isDone) yield return null;
        }
        // Also reached without any load, when settings are missing or the language is None.
        if (bundle == null) Log.Warning($"there are no voices in {language} for the story, it speaks as before");
        else
        {
            yield return bundle.Measure();
            SoundEffectsController.UseVoices(bundle.Clips.Folder("Story"));
        }
        Node.Destroy();
    }
}

public sealed partial class SoundEffectsController
{
    /// <summary>Fetches the voices of the machine's language from a pack, while the story goes on.</summary>
    public static void CreateLoadObject() => new Node("Loader Object", World.Current.Scenes.Kept.Root).Add(new AssetBundleLoader());
}
