using ZUB.Audio;
using ZUB.Localization;
using ZUB.SceneManagement;
using ZUB.Services;

namespace RateMePlugin;

public enum DialogState { Hide, ShowWithScene, ShowTemplateOnly }

/// <summary>
/// Asks grown-ups how they like the game, and remembers when to stop asking: after one good rating, two poor ones or
/// three closed cards.
/// </summary>
public static class RateMeModule
{
    public const string prefCloseCountKey = "RateMeModule:closed", prefNegativeCountKey = "RateMeModule:negative", prefPositiveCountKey = "RateMeModule:positive";
    public const string resourcesFolderName = "RateMeModuleRes/";
    const int blockDialogAfterNegativeReviewLimit = 2, blockDialogAfterCloseLimit = 3;

    sealed class State
    {
        public int closed = Saved(prefCloseCountKey), negative = Saved(prefNegativeCountKey), positive = Saved(prefPositiveCountKey);
        public float dialogInterval = 60;
        public double lastDialogTime;
        public DialogState dialogState;
        public PlayingSound? activeSound;
        public Routine? delayToAutoReview;
        /// <summary>The last star that was touched is a good one.</summary>
        public bool isPositive;
        /// <summary>The answer is given: what is touched now counts no more.</summary>
        public bool isAnswered;
        public Node? rate_me_panel;
        public readonly Signal<bool> closedDialogue = new();

        public State()
        {
            RateButtonScript.OnRateClicked.Add(null, OnRateButtonClicked);
            CloseButton.OnClose.Add(null, OnDialogClosed);
            StarScript.OnStarClicked.Add(null, OnRateStarClicked);
        }

        static int Saved(string key) => World.Current.Saved.GetInt(key);
    }

    static readonly PerRun<State> run = new(() => new());

    /// <summary>The dialogue has ended; tells whether the rating was a good one.</summary>
    public static Signal<bool> OnCloseDialogue => run.Value.closedDialogue;

    public static bool IsValidEvaluation() =>
        run.Value is { positive: 0, negative: < blockDialogAfterNegativeReviewLimit, closed: < blockDialogAfterCloseLimit };
    public static bool IsOnline() => World.Current.Options.Platform.Network != Network.None;
    public static bool IsVisible() => run.Value.dialogState != DialogState.Hide;
    public static bool CanShow(double t) => IsOnline() && t > run.Value.lastDialogTime && IsValidEvaluation();
    public static void SetInterval(float delay) => run.Value.dialogInterval = delay;
    public static void SetIntervalNotScene(float delay) => SetInterval(delay);
    public static void RateApplication() => InAppReview.Launch();

    public static bool ShowDialogue(bool show, bool ignoreInternalDelay = false, bool load_scene = false)
    {
        if (!show) return SetDialogueState(DialogState.Hide);
        return (ignoreInternalDelay || CanShow(Time.Now)) && SetDialogueState(load_scene ? DialogState.ShowWithScene : DialogState.ShowTemplateOnly);
    }

    /// <summary>True when the dialogue shows now. A desktop never asks.</summary>
    public static bool SetDialogueState(DialogState state)
    {
        if (!World.Current.Options.Platform.IsPhone) return false;
        var s = run.Value;
        if (state == DialogState.Hide)
        {
            if (IsVisible()) s.lastDialogTime = Time.Now + s.dialogInterval;
            PlaySound(false);
            if (s.rate_me_panel.Alive()) s.rate_me_panel.Destroy();
            s.rate_me_panel = null;
            s.dialogState = state;
            return false;
        }
        Begin();
        if (state == DialogState.ShowTemplateOnly && !LoadTemplate()) return false;
        s.dialogState = state;
        return true;
    }

    /// <summary>A card has come: no star is touched yet.</summary>
    internal static void Begin() => (run.Value.isPositive, run.Value.isAnswered) = (false, false);

    /// <summary>Lays the card over the scene. It is built anew each time, so its stars always fly in.</summary>
    static bool LoadTemplate()
    {
        var s = run.Value;
        if (!s.rate_me_panel.Alive()) s.rate_me_panel = ServiceContainer.InstantiateUI(resourcesFolderName + "RateMeCanvas", true);
        return s.rate_me_panel != null;
    }

    // ---- the question, written and spoken

    public static string GetLocalisedText()
    {
        if (ContentFiles.Find(resourcesFolderName + "RateMeText.txt") is not { } file)
        {
            Log.Error($"RateMeText not found in Resources/{resourcesFolderName} directory.");
            return "";
        }
        string[] lines = File.ReadAllLines(file);
        string? Line(string language) => lines.FirstOrDefault(l => l.StartsWith(language + " "))?[(language.Length + 1)..];
        const string otherwise = nameof(Languages.Language.English);
        if ((Line(Languages.GetLanguageName()) ?? Line(otherwise)) is { } text) return text;
        Log.Error($"RateMeText have no text for {otherwise} language.");
        return "";
    }

    public static Clip? GetLocalisedAudio()
    {
        var language = Languages.GetLanguage();
        Clip? Question(Languages.Language l) => ClipStore.Find($"{resourcesFolderName}rateme_{l}", l);
        if (Question(language) is { } clip) return clip;
        Log.Error($"Sound rateme_{language} not found in Resources/{resourcesFolderName} directory.");
        return Question(Languages.Language.English);
    }

    public static void PlaySound(bool play)
    {
        var s = run.Value;
        s.activeSound?.Stop();
        s.activeSound = play ? AudioController.PlaySound(GetLocalisedAudio(), StreamGroup.VOICE) : null;
    }

    // ---- what the grown-up touches

    static void OnRateStarClicked((bool Positive, float X) star)
    {
        var s = run.Value;
        if (s.isAnswered) return;
        s.isPositive = star.Positive;
        s.delayToAutoReview?.Stop();
        if (star.Positive) s.delayToAutoReview = RoutineHandler.StartOnScene(RateSoon());
    }

    /// <summary>Time to change one's mind.</summary>
    static IEnumerator RateSoon()
    {
        yield return 1f;
        OnRateButtonClicked();
    }

    static void OnRateButtonClicked()
    {
        var s = run.Value;
        if (s.isAnswered) return;
        s.isAnswered = true;
        s.delayToAutoReview?.Stop();
        s.delayToAutoReview = null;
        if (s.isPositive)
        {
            SaveCountForKey(prefPositiveCountKey, ++s.positive);
            InAppReview.Launch(OnReviewCompleted);
            return;
        }
        SaveCountForKey(prefNegativeCountKey, ++s.negative);
        OnReviewCompleted();
    }

    static void OnDialogClosed()
    {
        var s = run.Value;
        if (s.isPositive) OnRateButtonClicked();
        if (s.isAnswered) return;
        s.isAnswered = true;
        SaveCountForKey(prefCloseCountKey, ++s.closed);
        OnReviewCompleted();
    }

    static void OnReviewCompleted()
    {
        var s = run.Value;
        SetDialogueState(DialogState.Hide);
        if (s.closedDialogue.HasListeners) s.closedDialogue.Raise(s.isPositive);
        // opened by hand, nobody waits for the answer
        else if (SceneLoader.GetCurrentScene() == Scenes.RateMeScene)
            SceneLoaderBase.SwitchToScene(SceneLoaderBase.GetSuspendedSceneName() ?? SceneLoaderBase.first_scene);
    }

    static void SaveCountForKey(string key, int value)
    {
        World.Current.Saved.Set(key, value);
        NextFrameCall.SavePrefs();
    }
}
