using System.Collections;
using Assets.Game._Airport_New.Scripts._Munto;
using Engine;
using ZUB;
using static Airport.Classic.Cues;

namespace Airport.Classic.BagDrop;

/// <summary>Leads through the level: a greeting, three tasks, and back to the field.</summary>
public sealed class LuggageCompartmentMain : Component, IPauseScene
{
    public static readonly GameCard Card = CheckInBags.CheckInBagsScene.Card with
    {
        CountsAvtoPlane = true, SetsHint = false,
        AtFinish = saved => { if (saved.GetInt("FirstGameTwo") <= 1) saved.Set("FirstGameTwo", 1); },
    };

    public required ControllerOfSounds1 voice;
    public ShowBagToCollectHandler1 QuestPanel = null!;

    public bool Pause { get; private set; }
    public void OnPauseEnter() => Pause = !Pause;

    protected override void OnWake()
    {
        Listen("LoadNextLevel", () => Run(EndLevel()), this);
        Listen("DragBagsController->LoadingMenuLevel", GoToTicketHall, this);
    }

    protected override void OnStart()
    {
        GameProgress.Begin(Card);
        AudioControllerHelper.PlayRandomMainTheme(0.35f);
        Run(Greet());
    }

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
    }

    static IEnumerator EndLevel()
    {
        yield return Wait.Until(() => IsSaid);      // and not in a pause: a game that ends there is not heard
        GameProgress.Finish(Card);
    }
}
