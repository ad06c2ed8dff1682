namespace ZUB.Localization;

/// <summary>Finds the language and makes its words and voices ready, once the first scene stands.</summary>
public static class InitLocalization
{
    [StartUp(StartPhase.AfterFirstScene)]
    public static void Init()
    {
        AwakeStatic.Done(typeof(InitLocalization));
        if (!ZUBSettings.settings.asset_bundle_storage_enabled) LocalizationManager.Initialize(new LocalizationResources());
    }
}
