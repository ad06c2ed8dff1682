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

    IEnumerator Tell()
    {
        (isPlayerStartToDrag, button.isCanTap) = (false, button.belt.IsRight);
        if (button.isCanTap) yield break;       // a quick child has done it already
        bool isRussian = PlayerSettings1.GetLanguage() == Languages.Language.Russian;
        string number = task.NumberOfBagsToCollect == 2 && isRussian ? "TwoAnotherVar" : task.NumberOfBagsToCollect.ToString();
        string colour = task.CurrentCollorInGame == ColorEnums1.Different ? "Any" : task.CurrentCollorInGame.ToString();
        foreach (string line in new[] { "PutOn", number, colour, "BagsOnTheTrack" })
        {
            LetLoffaSpeak(line);
            yield return Wait.Until(() => IsSaid || isPlayerStartToDrag);
            if (isPlayerStartToDrag) break;
        }
        button.isCanTap = true;
    }
}
