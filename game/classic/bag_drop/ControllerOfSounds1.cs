using static Airport.Classic.Cues;

namespace Airport.Classic.BagDrop;

/// <summary>Tells the task in four short pieces: "Put – three – red – bags on the belt!" A child that begins at once hears no more of it.</summary>
public sealed class ControllerOfSounds1 : Component
{
    public required BagColorAndSizeInstaller1 task;
    public TapButton1 button = null!;
    Routine? telling;
    bool isPlayerStartToDrag;

    protected override void OnWake()
    {
        Listen("ControllerOfSounds->AdvertOfBagsForStupid", AdvertOfBags, this);
        Listen("ControllerOfSounds->StopCorutine", StopCorutine, this);
    }

    public void ChildPlays() => isPlayerStartToDrag = true;
    public void StopCorutine() => telling?.Stop();

    public void AdvertOfBags()
    {
        StopCorutine();
        telling = Run(Tell());
    }

    /// <summary>"Put – three – red – bags on the belt!" as keys of the bank.</summary>
    public static string[] Task(int count, string colour)
    {
        bool isRussian = PlayerSettings1.GetLanguage() == Languages.Language.Russian;
        return ["PutOn", count == 2 && isRussian ? "TwoAnotherVar" : count.ToString(), colour, "BagsOnTheTrack"];
    }

    IEnumerator Tell()
    {
        (isPlayerStartToDrag, button.isCanTap) = (false, button.belt.IsRight);
        if (button.isCanTap) yield break;       // a quick child has done it already
        foreach (string line in Task(task.NumberOfBagsToCollect, task.CurrentCollorInGame == ColorEnums1.Different ? "Any" : task.CurrentCollorInGame.ToString()))
        {
            LetLoffaSpeak(line);
            yield return Wait.Until(() => IsSaid || isPlayerStartToDrag);
            if (isPlayerStartToDrag) break;
        }
        button.isCanTap = true;
    }
}
