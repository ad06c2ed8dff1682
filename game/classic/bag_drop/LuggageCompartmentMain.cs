using static Airport.Classic.Cues;

namespace Airport.Classic.BagDrop;

/// <summary>Leads to each task: a greeting before the first, a murmur before all. In a pause nobody touches bags or button.</summary>
public sealed class LuggageCompartmentMain : Component, IPauseScene
{
    public required ControllerOfSounds1 voice;
    public ShowBagToCollectHandler1 QuestPanel = null!;

    public bool Pause { get; private set; }
    public void OnPauseEnter() => Pause = !Pause;

    protected override void OnStart() => Run(Greet());

    IEnumerator Greet()
    {
        yield return 0.5f;
        LetLoffaSpeak("startPhrase");
        yield return Wait.Until(() => IsSaid);
        QuestPanel.SetActive();
        yield return 0.5f;
        yield return TellTask();
        Loffa1.LetLoffaTalk = true;
    }

    /// <summary>The next task, after the cheers.</summary>
    public void CallAdvertOfBagsRoutine() => Run(TellTask());

    IEnumerator TellTask()
    {
        yield return 0.5f;
        AudioController.PlaySound("bormot");
        yield return 1.8f;
        voice.AdvertOfBags();
        QuestPanel.belt.AskAgain();
    }
}
