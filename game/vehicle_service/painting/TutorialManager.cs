using Game.FingerTutorials;
using timBOtak.Extensions;

namespace Airport.VehicleService.Painting;

/// <summary>Helps a child that waits: the right tin swells, or the hand shows what to press, drag or spray. At the very first visit it waits but a second.</summary>
public sealed class TutorialManager : TutorialManagerBase<TutorialManager, gameStage>
{
    /// <summary>The voice has finished its first request by then.</summary>
    const float reminder = 6;
    const float firstWait = 1, rangeButtonScale = 1.2f;

    public required CarPainting car;
    public required ControlPanel controlPanel;
    public required SprayController spray;
    public required DetailsPanel pieces;
    public required IReadOnlyDictionary<CarColor, Node> buttons;

    readonly HashSet<gameStage> met = [];
    bool isFirstVisit;
    ShowsNextStep hand = null!;
    gameStage state;
    Node? currentButton;
    Tween? pulse;

    protected override void OnWake()
    {
        instance.Value = this;
        hand = Node.Add(new ShowsNextStep { next = NextStep, Enabled = false });
        controlPanel.ButtonPress.Add(this, button =>
        {
            if (button == (state == gameStage.liftUp ? "up" : "down")) Cancel(TellWhichButton);     // the child has found it
        });
    }

    protected override void OnStart() => isFirstVisit = GameSettings.FirstGameState(firstGame.firstPainting);

    public override void SetState(gameStage gameState)
    {
        TurnOff();
        state = gameState;
        if (state == gameStage.carMoveAway)
        {
            GameSettings.FirstGameOver(firstGame.firstPainting);
            return;
        }
        float wait = met.Add(state) && isFirstVisit ? firstWait : timeWait;
        if (state == gameStage.choosePaint) After(wait, SwellButton);
        (hand.patience, hand.Enabled) = (state == gameStage.choosePaint ? wait + timeWait : wait, true);
        if (state is gameStage.liftUp or gameStage.putDown) After(reminder, TellWhichButton);
    }

    void TellWhichButton()
    {
        if (!World.Current.Input.IsDown && !AudioControllerHelper.IsVoiceSpeaking()) Narrator.Say(state == gameStage.liftUp ? "n-37" : "n-39");
    }

    void SwellButton()
    {
        if (!buttons.TryGetValue(car.PaintingColor, out currentButton)) return;
        pulse = currentButton.SizeTo(rangeButtonScale, 0.5f).Loop(-1, LoopKind.BackAndForth);
    }

    IEnumerator? NextStep(FingerSkeleton hand) => state switch
    {
        gameStage.choosePaint => hand.Tap(buttons.GetValueOrDefault(car.PaintingColor)),
        gameStage.liftUp => hand.Drag(controlPanel.up.Node, controlPanel.up.Node),
        gameStage.putDown => hand.Drag(controlPanel.down.Node, controlPanel.down.Node),
        _ when car.CurrentObjectToPaint != null => spray.activateSpray && spray.Belongs() is { } place ? hand.Drag(spray.Node, place) : null,
        _ => car.Dents?.ToTheBin(hand) ?? pieces.ToItsPlace(hand),
    };

    public override void TurnOff()
    {
        hand.Enabled = false;
        Cancel(SwellButton);
        Cancel(TellWhichButton);
        if (pulse is not { IsActive: true }) return;
        pulse.KillAndClear();
        pulse = null;
        currentButton!.SizeTo(1, 0.2f);
    }
}
