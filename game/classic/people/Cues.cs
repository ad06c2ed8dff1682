namespace Airport.Classic;

/// <summary>How people of the classic scenes give each other their cues: <c>using static Airport.Classic.Cues;</c></summary>
static class Cues
{
    public static void Raise(string cue) => EventsManager1.Instance.TriggerEvent(cue);
    public static void Raise(string cue, bool on) => EventsManager1.Instance.TriggerEvent(cue, on);
    /// <summary>Most often: somebody's event, and the state to go to.</summary>
    public static void Raise(string cue, string state) => EventsManager1.Instance.TriggerEvent(cue, state);

    public static void Listen(string cue, Action heard, Component owner) => EventsManager1.Instance.StartListening(cue, heard, owner);
    public static void StopListening(string cue, Action heard) => EventsManager1.Instance.StopListening(cue, heard);

    /// <returns>The seconds of the line.</returns>
    public static float Speak(string line) => SoundManager1.Instanse?.Play(line) ?? 0;

    /// <inheritdoc cref="Speak"/>
    public static float LetLoffaSpeak(string line) => LetSpeak("LoffaChangeState", line);
    /// <summary>The one at the passport desk.</summary>
    /// <inheritdoc cref="Speak"/>
    public static float LetOfficerSpeak(string line) => LetSpeak("GiraffeChangeState", line);

    static float LetSpeak(string who, string line)
    {
        float seconds = Speak(line);
        Raise(who, "IdleTalkState");
        return seconds;
    }

    /// <summary>The last line has ended. In a pause it has not.</summary>
    public static bool IsSaid => Time.Scale != 0 && SoundManager1.Instanse?.IsPlaying() != true;

    /// <summary>Unless the child is already on its way somewhere.</summary>
    public static void GoToTicketHall()
    {
        if (!SceneLoader.IsLoadingLevel()) SceneLoader.SwitchToScene(Scenes.Menu);
    }

    public static bool IsIn(Scenes scene) => SceneLoader.GetCurrentScene() == scene;
}
