using ZUB.Audio;
using ZUB.SceneManagement;
using static Languages;

namespace ZUB;

/// <summary>
/// The settings of the project. What stands here are defaults; the game's own values are in
/// <c>assets/ProjectSettings.json</c>, under the same names.
/// </summary>
public class ZUBSettingsData
{
    const uint notSet = uint.MaxValue;

    /// <summary>Pages for grown-ups. While an address is empty, its button stays hidden.</summary>
    public string android_policy_url = "", ios_policy_url = "", android_terms_url = "", ios_terms_url = "";
    /// <summary>Where the stores show a game, such as <c>https://store.example/apps?id=</c>; its name is added. While it is empty, no store is opened.</summary>
    public string android_store_url = "", ios_store_url = "";
    /// <summary>Who plays. Nobody follows the tracks of children.</summary>
    public ADS.Audience audience = ADS.Audience.Children;
    /// <summary>On phones: at least so many seconds between two advertisements that cover the screen.</summary>
    public int interstitial_interval = 60;
    /// <summary>The page behind the maker's own advertisement. Empty: its button is hidden.</summary>
    public string house_ad_url = "";
    public string click_btn_sound = "Button - Click";
    public bool audio_controller_debug;
    public Language audio_standard_lang = Language.Russian;
    public AudioGroupSettings[] audio_groups = [new(false, false, 0.8f), new(false, false, 1), new(true, true, 0.3f)];
    public bool scene_loader_debug;
    public float transition_duration = 0.5f;
    public string first_scene_name = "MainMenu";
    public string video_player_scene_name = "VideoPlayer";
    public string splash_video_path = "";
    public TransitionMethod transition_method = TransitionMethod.Tween;
    public Language[] available_languages = [Language.English, Language.Russian];
    /// <summary>Languages whose words and voices come with the game.</summary>
    public Language[] localized_local_storage = [];
    public TextFormat locale_text_format = TextFormat.none;
    public PathInfo localized_text_path = new("LanguageText/Text", "");
    public bool asset_bundle_storage_enabled;
    public string global_bundle_storage_path = "";
    public uint custom_global_assets_version = notSet;
    public int asset_bundle_request_timeout = 30;
    public PathInfo[] asssetbundle_pathes = [];
    public bool experimental_logic;
    public bool portrait_orientation_only;
    public bool static_awake_initialization = true;
    public string resized_capture_hotkey = "F12";
    public bool locking_capture_aspects;
    /// <summary>Digits that open the developers' menu. Without any it stays shut.</summary>
    public string hidden_menu_code = "";

    public uint global_assets_version => custom_global_assets_version switch
    {
        notSet => 1,
        0 => ConstSettings.GetVersionNumber(),
        var own => own,
    };

    public string global_assets_version_folder => custom_global_assets_version == notSet ? "" : global_assets_version.ToString();
}
