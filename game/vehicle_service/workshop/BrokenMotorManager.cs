using Game.FingerTutorials;
using SkiaSharp;
using timBOtak.Extensions;

namespace Airport.VehicleService.Workshop;

/// <summary>
/// The open engine. One of its parts is broken: a motor or a battery leads to a puzzle; any other is thrown away, and the
/// child finds a new one. Then the engine drinks water and oil, and the hood falls shut.
/// </summary>
public sealed class BrokenMotorManager : Component
{
    const float BinReach = 2, PlaceReach = 1, CloseTime = 1.2f;

    /// <summary>The tray shows so many parts, from here on and so far apart.</summary>
    const int shown = 4, firstX = 80, stepX = 220;

    public required Sprite brokenMotorCarColor, hoodColor;
    public required Hood hood;
    public required Particles smoke, sparks_rain, stars;
    public required DetailController[] details;
    public required NewDetail newDetail;
    public required Trashcan trashcan;
    public required PanelController panel;
    public required ChooseDetail[] buttons;
    public required SpriteTouchHandler fixMotor, fixWire;
    public required CogwheelManager cog;
    public required PipingManager piping;
    public required WaterOilManager waterOilManager;

    public readonly Signal CogwheelGame = new(), PipingGame = new(), GameOverEvent = new();

    /// <summary>The part that is under the finger, and the one that is wanted.</summary>
    ChooseDetail? currentDetail, brokenDetailButton;
    Tween? pulse;

    DetailController? broken;
    Picture? happy;

    protected override void OnWake()
    {
        foreach (var detail in details)
        {
            detail.FingerUp.Add(this, CheckPositionBrokenDetail);
            detail.Belongs = () => trashcan.IsHere ? trashcan.Node.Place : null;
        }
        newDetail.Belongs = () => broken!.glow.Place;
        foreach (var button in buttons)
        {
            button.ButtonPress.Add(this, PressButtonNewDetailPanel);
            button.TouchUpEvent.Add(this, CheckPositionNewDetail);
        }
        fixMotor.ObjTouchUp += _ => GoTo(fixMotor, CogwheelGame);
        fixWire.ObjTouchUp += _ => GoTo(fixWire, PipingGame);
        waterOilManager.PanelShowed.Add(this, waterOilPanelShowed);
        waterOilManager.WaterOilGameOverEvent.Add(this, gameOverWaterOil);
    }

    public void SetColorHood(SKColor paint)
    {
        // the parts must stand out from it
        var pale = NodeTweens.Mix(paint, SKColors.White, 0.25f);
        foreach (var sprite in new[] { brokenMotorCarColor, hoodColor }) sprite.Picture = sprite.Picture!.Tinted(pale);
    }

    // ---- what is broken

    public void StartGame()
    {
        AdsManager.HideSmallBanner();
        AudioControllerHelper.StopAllVoicesIfAnySpeaking();
        hood.Open();
        // worried until it is mended
        happy = brokenMotorCarColor.Picture!;
        brokenMotorCarColor.Picture = happy.With("face:sad");
        Reset(null);
    }

    /// <param name="brokenDetailName">null: another one at each visit.</param>
    public void Reset(string? brokenDetailName)
    {
        string name = brokenDetailName ?? GameSettings.GetBrokenEngineDetail();
        broken = details.First(d => d.detailName == name);
        waterOilManager.Reset();
        foreach (var detail in details) detail.AssignDetail(detail == broken);
        foreach (var trouble in new[] { smoke, sparks_rain })
        {
            trouble.Stop();
            trouble.Clear();
        }
        fixMotor.Node.On = name == "motor";
        fixWire.Node.On = name == "battery";
        LayOutPanel(name);
        switch (name)
        {
            case "motor":
                cog.SetLevel(random: true, 0);
                smoke.Play();
                Narrator.Ask(this, "hp-028");
                break;
            case "battery":
                piping.SetLevel(random: true, 0);
                sparks_rain.Play();
                Narrator.Ask(this, "n-48");
                break;
            default:
                broken.PlayPazleGame = true;
                After(1, AskForBin);
                return;
        }
        TutorialManager.Instance?.SetState(gameState.brokenMotorPipingAndCogwheel);
    }

    void GoTo(SpriteTouchHandler button, Signal puzzle)
    {
        if (!button.Node.On) return;
        button.Node.On = false;
        Narrator.Done();
        TutorialManager.Instance?.TurnOff();
        puzzle.Raise();
    }

    // ---- the old part

    void AskForBin()
    {
        trashcan.ShowTrashcan();
        Narrator.Ask(this, "n-45");
        TutorialManager.Instance?.SetState(gameState.brokenMotorBrokenDetails);
    }

    public void CheckPositionBrokenDetail(DetailController detail)
    {
        if (Vector2.Distance(detail.Node.Place, trashcan.Node.Place) >= BinReach)
        {
            detail.TurnBack();
            TutorialManager.Instance?.SetState(gameState.brokenMotorBrokenDetails);
            return;
        }
        AudioController.PlaySound("trash_" + (1 + Chance.Below(3)));
        detail.HideObj(trashcan.Node.Place);
        TutorialManager.Instance?.TurnOff();
        congratulation();
        After(1, AskForNewDetail);
    }

    // ---- the new part

    void AskForNewDetail()
    {
        trashcan.HideTrashcan();
        panel.ShowPanel();
        Narrator.Ask(this, "n-46");
        TutorialManager.Instance?.SetState(gameState.brokenMotorNewDetails);
    }

    /// <summary>The right part lies among three others.</summary>
    void LayOutPanel(string wanted)
    {
        brokenDetailButton = buttons.First(b => b.DetailID == wanted);
        var row = buttons.Where(b => b != brokenDetailButton).Take(shown - 1).ToList();
        row.Insert(Chance.Below(shown), brokenDetailButton);
        foreach (var button in buttons)
        {
            int place = row.IndexOf(button);
            button.Node.On = place >= 0;
            button.Node.Size = 1;
            button.Node.Frame!.Position = new(firstX + stepX * place, 0);
        }
    }

    public void PressButtonNewDetailPanel(ChooseDetail button)
    {
        if (broken is not { Hide: true } || currentDetail != null) return;       // the new part is fitted already, or nearly
        TutorialManager.Instance?.SwellLater();
        if (button != brokenDetailButton)
        {
            button.Node.PunchAngle(8, 0.4f, swings: 4);
            Narrator.SayNotThis();
            return;
        }
        currentDetail = button;
        button.Node.Size = 0;
        newDetail.Take(button);
    }

    public void CheckPositionNewDetail()
    {
        if (broken is not { Hide: true } || newDetail.IsSent) return;
        TutorialManager.Instance?.SetState(gameState.brokenMotorNewDetails);
        if (currentDetail == null) return;
        bool fits = Vector2.Distance(broken.StartPosition, newDetail.Node.Place) < PlaceReach;
        newDetail.StopDrag();
        if (!fits) currentDetail.Node.SizeTo(1, 0.2f);
        currentDetail = null;
        if (!fits) return;

        broken.AssignDetail(broken: false);
        TutorialManager.Instance?.TurnOff();
        AudioController.PlaySound("detali");
        broken.Node.PunchSize(0.15f, 0.5f, swings: 3);
        panel.HidePanel();
        congratulation();
        AdsManager.ShowSmallBanner();
        waterOilManager.ShowWaterOilPanel();
    }

    public void ShowHelpNewDetails()
    {
        if (brokenDetailButton == null) return;
        HideHelpNewDetails();
        pulse = brokenDetailButton.Node.SizeTo(1.1f, 0.5f).Loop(-1, LoopKind.BackAndForth);
    }

    public void HideHelpNewDetails()
    {
        if (pulse is not { IsActive: true }) return;
        pulse.KillAndClear();
        pulse = null;
        brokenDetailButton!.Node.Size = 1;
    }

    // ---- water, oil, and the end

    void waterOilPanelShowed()
    {
        Narrator.Ask(this, "n-47");
        TutorialManager.Instance?.SetState(gameState.brokenMotorWaterOil);
    }

    void gameOverWaterOil()
    {
        congratulation();
        brokenMotorCarColor.Picture = happy;
        hood.Close();
        After(CloseTime, GameOverEvent.Raise);
    }

    public void congratulation()
    {
        Narrator.Done();
        stars.Play();
        AudioController.PlaySound("StarsSound");
    }

    // ---- what a waiting child is shown

    internal Node? RepairButton => Array.Find([fixMotor.Node, fixWire.Node], b => b.On);
    internal IEnumerator ToTheBin(FingerSkeleton hand) => hand.Drag(broken!.Node, trashcan.Node);
    internal IEnumerator? ToItsPlace(FingerSkeleton hand) => currentDetail == null ? hand.Drag(brokenDetailButton!.Node, broken!.glow) : null;
}
