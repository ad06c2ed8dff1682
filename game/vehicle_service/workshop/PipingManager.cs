namespace Airport.VehicleService.Workshop;

/// <summary>The puzzle of the battery: the child turns pieces of wire until they lead to the lamp.</summary>
public sealed class PipingManager : Component
{
    const float Joy = 3;

    public required Template<LevelInfo>[] levels;
    public required Particles stars;
    public required Lamp lamp;

    public readonly Signal GameOverEvent = new();

    LevelInfo? currentLevel;
    bool isWon;

    public void SetLevel(bool random, int level)
    {
        if (!random && (level < 0 || level >= levels.Length)) return;
        if (currentLevel.Alive()) currentLevel.Node.Destroy();
        isWon = false;
        currentLevel = levels[random ? Chance.Below(levels.Length) : level].Copy(Node);
        lamp.Node.Place = currentLevel.lampPosition;
        foreach (var piece in currentLevel.Node.GetAll<PipingController>(alsoInactive: true)) piece.PressPiping.Add(this, CheckPiping);
    }

    public void CheckPiping()
    {
        if (isWon) return;
        if (Wrong == null)
        {
            isWon = true;
            Run(Win());
        }
        else
        {
            Narrator.GotOn();
            TutorialManager.Instance?.SetState(gameState.piping);
        }
    }

    IEnumerator Win()
    {
        Narrator.Done();
        TutorialManager.Instance?.TurnOff();
        AudioController.PlaySound("StarsSound");
        stars.Play();
        yield return null;
        foreach (var piece in currentLevel!.pipingInfoList)
        {
            piece.Shine(true);
            piece.Get<Collider>()?.Enabled = false;      // all is done
        }
        lamp.TurnOn();
        yield return Joy;
        lamp.TurnOff();
        GameOverEvent.Raise();
    }

    PipingInfo? Wrong => Array.FindLast(currentLevel!.pipingInfoList, p => !p.RightPosition);

    internal Node? NextPiece => Wrong?.Node;
}
