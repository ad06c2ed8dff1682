using static Airport.Classic.Cues;

namespace Airport.Classic.BagDrop;

/// <summary>Begins the level, and leads back to the field or to the ticket hall.</summary>
public sealed class DragBagsController1 : Component
{
    public static readonly GameCard Card = CheckInBags.CheckInBagsScene.Card with
    {
        CountsAvtoPlane = true, SetsHint = false,
        AtFinish = saved => { if (saved.GetInt("FirstGameTwo") <= 1) saved.Set("FirstGameTwo", 1); },
    };

    protected override void OnWake()
    {
        Listen("LoadNextLevel", () => Run(EndLevel()), this);
        Listen("DragBagsController->LoadingMenuLevel", GoToTicketHall, this);
    }

    protected override void OnStart()
    {
        GameProgress.Begin(Card);
        AudioControllerHelper.PlayRandomMainTheme(0.35f);
    }

    static IEnumerator EndLevel()
    {
        yield return Wait.Until(() => IsSaid);      // and not in a pause: a game that ends there is not heard
        GameProgress.Finish(Card);
    }
}
