namespace Airport.VehicleService;

/// <summary>
/// Tells what is to be done next, and tells it again to a child that takes long:
/// <code>Narrator.Ask(this, "n-43");   yield return Wait.Until(() => isMended);   Narrator.Done();</code>
/// </summary>
static class Narrator
{
    sealed record Request(string Line, Routine Asking, WrongAnswer Wrong);

    static readonly PerRun<Request?> current = new();

    public static void Say(params string[] oneOf) => AudioController.PlayVoice(Wording.Of(oneOf));

    /// <summary>A new request takes the word from the last one. Others may finish: a hello, or praise.</summary>
    /// <param name="game">It asks as long as this is switched on.</param>
    /// <param name="say">Somebody else speaks.</param>
    public static void Ask(Component game, string line, Action<string>? say = null)
    {
        Done();
        if (current.Value is { } last && AudioControllerHelper.IsSpecificAudioVoicePlaying(last.Line)) AudioControllerHelper.StopAllVoicesIfAnySpeaking();
        void Tell() => (say ?? (l => AudioController.PlayVoice(l)))(line);
        current.Value = new(line, game.Run(AskFor(Tell)), new() { say = () => Say("mistake_1", "mistake_2", "mistake_3"), wish = Tell });
    }

    static IEnumerator AskFor(Action tell)
    {
        while (AudioControllerHelper.IsVoiceSpeaking()) yield return null;
        tell();
        yield return AskingAgain.With(() =>
        {
            if (!World.Current.Input.IsDown) tell();        // else the child is busy with it
        });
    }

    /// <summary>What was asked for is done.</summary>
    public static void Done() => current.Value?.Asking.Stop();

    public static void SayNotThis() => current.Value?.Wrong.Give();
}
