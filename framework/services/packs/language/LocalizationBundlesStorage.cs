namespace ZUB.AssetBundles;

/// <summary>Lets packs bring their languages, where the project allows packs.</summary>
public static class LocalizationBundlesStorage
{
    [StartUp(StartPhase.AfterFirstScene)]
    internal static void Init()
    {
        AwakeStatic.Done(typeof(LocalizationBundlesStorage));
        if (BundlesManager.settings != null) LocalizationManager.Initialize(new LocalizationBundles());
    }
}
