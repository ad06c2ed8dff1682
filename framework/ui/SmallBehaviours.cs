/*
 * Holds small components for buttons, links, the quality menu and a few node helpers, which mostly
 * work alone. The tap components inherit their hook-up from ButtonClickHandler or PointerClickBase
 * and only supply the action. The others act through their node's life cycle: what they register
 * or start when enabled, they take back when disabled. The quality menu is the one with state to
 * look after, as its chosen level is applied only on closing.
 */
using Engine;
using SkiaSharp;
using ZUB.SceneManagement;

namespace ZUB
{
    /// <summary>Pauses the game, or goes on.</summary>
    public sealed class PauseButton : ButtonClickHandler
    {
        /// <summary>
        /// Handed on unchanged at each tap, so a second tap asks for the same state again;
        /// PauseToggleButton is the one that alternates.
        /// </summary>
        public bool pause;
        protected override void OnButtonClick() => PauseManager.SetPause(pause);
    }

    public sealed class PauseToggleButton : ButtonClickHandler
    {
        protected override void OnButtonClick() => PauseManager.TogglePause();
    }

    /// <summary>Opens a web page.</summary>
    public sealed class OpenURL : PointerClickBase
    {
        public string URL = "", overrideForIOS = "";

        /// <summary>
        /// The override counts only on an iPhone and only when it is filled in; otherwise URL is
        /// opened.
        /// </summary>
        public override void Click(Touch eventData) =>
            GrownUps.Open(Utils.GetTargetPlatform() == SystemKind.IPhone && overrideForIOS.Length > 0 ? overrideForIOS : URL);
    }

    /// <summary>Opens the privacy policy or the terms; hides itself while the settings have no address for them.</summary>
    public sealed class OpenPolicyURL : PointerClickBase
    {
        public bool openTermsOfUse;

        /// <summary>
        /// Looked at once, at the start; a tap later reads the address from the settings again.
        /// </summary>
        protected override void OnStart() { if (GetURL().Length == 0) Node.On = false; }
        public override void Click(Touch eventData) => GrownUps.Open(GetURL());

        public string GetURL()
        {
            var s = ZUBSettings.settings;
            bool iPhone = Utils.GetTargetPlatform() == SystemKind.IPhone;
            // The document is chosen first, then the platform. Whatever is not an iPhone gets the
            // Android address.
            return openTermsOfUse ? iPhone ? s.ios_terms_url : s.android_terms_url : iPhone ? s.ios_policy_url : s.android_policy_url;
        }
    }

    public interface IExternalLinkView
    {
        bool IsStatic { get; }
        void Show(bool param);
    }

    /// <summary>A link that gives way to cards and panels.</summary>
    public class ExternalLinkComponent : Component, IOrderedView, IExternalLinkView
    {
        public bool is_static;
        public readonly Signal OnExternalLinkShow = new(), OnExternalLinkHide = new();

        public bool IsStatic => is_static;
        protected override void OnEnable() => CreateLink();
        protected override void OnDisable() => DestroyLink();
        /// <summary>
        /// Static links register with -100, others with 0. The value is read here, so changing
        /// is_static later has no effect until the link is created again.
        /// </summary>
        public void CreateLink() => OrderedViewsManager.AddView(this, is_static ? -100 : 0);
        public void DestroyLink() => OrderedViewsManager.RemoveView(this);
        /// <summary>
        /// Raises exactly one of the two signals, so a listener that must follow the link needs
        /// both.
        /// </summary>
        public void Show(bool visible) => (visible ? OnExternalLinkShow : OnExternalLinkHide).Raise();
        public virtual void OnVisibilityChanged(bool visible) => Show(visible);
    }

    /// <summary>Chooses how sharp the pictures are.</summary>
    public class QualitySettingsMenu : Component
    {
        public const string settingLevelPref = "QualitySettingsLevel";

        public required Label levelName;
        public required Frame fillProgress;
        public required PointerClickHandler increaseLevel, decreaseLevel;

        public int targetLevel { get; private set; }
        int levelCount;

        protected override void OnWake()
        {
            Quality.Restore();
            // The highest index, which serves both as the upper limit for IncreaseLevel and as the
            // divisor for the bar. It must be set before SetLevel runs.
            levelCount = Quality.Names.Length - 1;
            increaseLevel.OnClick(IncreaseLevel);
            decreaseLevel.OnClick(DecreseLevel);
        }

        /// <summary>
        /// Starts from the level in force; going through SetLevel also writes it to the saved
        /// values.
        /// </summary>
        protected override void OnEnable() => SetLevel(Quality.Level);
        /// <summary>
        /// Steps made while the menu is open reach Quality only here.
        /// </summary>
        protected override void OnDisable() => Quality.Level = targetLevel;

        public void SetLevel(int level)
        {
            targetLevel = level;
            // The cast keeps the fraction: with four names levelCount is 3 and level 1 gives about
            // 0.33, where whole-number division would give 0.
            fillProgress.AnchorMax = new(levelCount == 0 ? 1 : level / (float)levelCount, 1);
            levelName.Text = GetLevelName(level);
            World.Current.Saved.Set(settingLevelPref, level);
        }

        public virtual string GetLevelName(int level) => Quality.Names[level];
        /// <summary>
        /// The limits are checked here and in DecreseLevel, not in SetLevel, so other callers must
        /// pass an index that Quality.Names has.
        /// </summary>
        public void IncreaseLevel(Touch data) { if (targetLevel < levelCount) SetLevel(targetLevel + 1); }
        public void DecreseLevel(Touch data) { if (targetLevel > 0) SetLevel(targetLevel - 1); }
    }

    /// <summary>Updates come with a new version of the program, so its button is never seen.</summary>
    public sealed class UpdateAppButton : Component
    {
        protected override void OnWake() => Node.On = false;
    }

    /// <summary>Links that would be told of each other; nobody needs that any more.</summary>
    public static class ExternalLinksManager
    {
        public static void AddLink(IExternalLinkView link) { }
        public static void DeleteLink(IExternalLinkView link) { }
    }
}

namespace ZUB.Utility
{
    /// <summary>Shows its plug only while there is no network.</summary>
    public class NoInternetPlug : Component, IPress
    {
        public required Node plug;
        public bool forAssetBundlesOnly;
        Routine? action;

        protected override void OnEnable()
        {
            // Leaves before the first Refresh, so the plug stays as it was and action stays null,
            // which OnDisable allows for.
            if (forAssetBundlesOnly && !ZUBSettings.settings.asset_bundle_storage_enabled) return;
            // Called directly so that the plug is right at once, without relying on when the first
            // repeat comes.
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
        /// <summary>
        /// Empty on purpose for subclasses to fill; the touch is taken either way.
        /// </summary>
        public virtual void OnPointerDown(Touch eventData) { }
    }

    public sealed class DestroyWithDelay : Component
    {
        public float seconds = 3;
        /// <summary>
        /// Removes the whole node, not just this component.
        /// </summary>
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
}
