namespace Airport.VehicleService;

/// <summary>
/// Tells what is to be done next, and tells it again to a child that takes long:
/// <code>Narrator.Ask(this, "n-43");   yield return Wait.Until(() => isMended);   Narrator.Done();</code>
/// </summary>
static class Narrator
{
    sealed class Request
    {
        public required Component Game;
        public required string Line;
        public required Action Tell;
        public required WrongAnswer Wrong;
        public Routine? Asking;
        /// <summary>When it was last heard.</summary>
        public double Told = double.NegativeInfinity;
    }

    /// <summary>Seconds in which nobody wants to hear the same again.</summary>
    const double peace = 8;

    static readonly PerRun<Request?> current = new();

    public static void Say(params string[] oneOf) => AudioController.PlayVoice(Wording.Of(oneOf));

    /// <summary>A new request takes the word from the last one. Others may finish: a hello, or praise.</summary>
    /// <param name="game">It asks as long as this is switched on.</param>
    /// <param name="say">Somebody else speaks.</param>
    public static void Ask(Component game, string line, Action<string>? say = null)
    {
        Done();
        if (current.Value is { } last && AudioControllerHelper.IsSpecificAudioVoicePlaying(last.Line)) AudioControllerHelper.StopAllVoicesIfAnySpeaking();
        void Tell()
        {
            current.Value!.Told = Time.Now;
            (say ?? (l => AudioController.PlayVoice(l)))(line);
        }
        current.Value = new() { Game = game, Line = line, Tell = Tell, Wrong = new() { say = () => Say("mistake_1", "mistake_2", "mistake_3"), wish = Tell } };
        current.Value.Asking = game.Run(AskFirst(Tell));
    }

    static IEnumerator AskFirst(Action tell)
    {
        while (AudioControllerHelper.IsVoiceSpeaking()) yield return null;
        tell();
        yield return AskAgain();
    }

    static IEnumerator AskAgain() => AskingAgain.With(() =>
    {
        if (World.Current.Input.Touch?.Pressed == null) Remind();        // else the child is busy with it
    });

    /// <summary>Tells it again also to a child that goes about it in another way, but not when it has just heard it.</summary>
    public static void Remind()
    {
        if (current.Value is { } request && Time.Now > request.Told + peace && !AudioControllerHelper.IsVoiceSpeaking()) request.Tell();
    }

    /// <summary>A part of it is done: the child knows what is wanted.</summary>
    public static void GotOn()
    {
        if (current.Value is not { Asking.IsRunning: true } request) return;
        request.Asking.Stop();
        request.Asking = request.Game.Run(AskAgain());
    }

    /// <summary>What was asked for is done.</summary>
    public static void Done() => current.Value?.Asking?.Stop();

    public static void SayNotThis() => current.Value?.Wrong.Give();
}
