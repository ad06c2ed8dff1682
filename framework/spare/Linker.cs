// Scenes may name the framework's components in this namespace; each is exactly its base.
namespace ZUB.Linker;

/// <summary>
/// The base needs its ZUB prefix: inside this namespace a bare Alignment would mean this very
/// class, which cannot be its own base.
/// </summary>
public class Alignment : ZUB.Alignment;
public class CanvasBlocker : ZUB.CanvasBlocker;
public class DialoguePanel : ZUB.DialoguePanel;
public class LanguageTextKey : Localization.LanguageTextKey;
public class PausePanel : ZUB.PausePanel;
public class PointerClickHandler : ZUB.PointerClickHandler;
public class QuitMenu : ZUB.QuitMenu;
/// <summary>
/// Shares its base with DialoguePanel above, yet the two are separate types: a lookup for one does
/// not find the other.
/// </summary>
public class SettingsPanel : ZUB.DialoguePanel;
public class SlidingPanel : Localization.SlidingPanel;
public class SmartAspectRatio : ZUB.SmartAspectRatio;
public class ServiceFade : ZUB.ServiceFade;
public class ServiceMessage : ZUB.ServiceMessage;
public class WarningPanel : ZUB.WarningPanel;
public class EditorZUBSettingsData : ZUB.EditorZUBSettingsData;
public class ProjectSettingsContainer : ZUBSettingsData;
