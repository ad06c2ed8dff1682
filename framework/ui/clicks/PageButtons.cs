namespace ZUB;

/// <summary>Opens the privacy policy or the terms; hides itself while the settings have no address for them.</summary>
public sealed class OpenPolicyURL : PointerClickBase
{
    public bool openTermsOfUse;

    protected override void OnStart() { if (GetURL().Length == 0) Node.On = false; }
    public override void Click(Touch eventData) => GrownUps.Open(GetURL());

    public string GetURL()
    {
        var s = ZUBSettings.settings;
        bool iPhone = Utils.GetTargetPlatform() == SystemKind.IPhone;
        return openTermsOfUse ? iPhone ? s.ios_terms_url : s.android_terms_url : iPhone ? s.ios_policy_url : s.android_policy_url;
    }
}
