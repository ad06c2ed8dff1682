using Game.FingerTutorials;

namespace Airport.VehicleService.Workshop;

/// <summary>The thirsty engine: a tray brings a bottle of water and one of oil, and each belongs to the cap of its colour.</summary>
public sealed class WaterOilManager : Component
{
    const float Reach = 1.5f, SlideTime = 1, FlyTime = 0.6f;

    public required Node waterOilPanel, visiblePositionWaterOilPanel, invisiblePositionWaterOilPanel;
    public required OilWaterController[] bottles;

    public readonly Signal PanelShowed = new(), WaterOilGameOverEvent = new();

    int poured;

    protected override void OnWake()
    {
        foreach (var bottle in bottles)
        {
            bottle.PositionCheck.Add(this, CheckPosition);
            bottle.Belongs = () => bottle.place.Place;
        }
    }

    public void Reset()
    {
        poured = 0;
        waterOilPanel.Place = invisiblePositionWaterOilPanel.Place;
        foreach (var bottle in bottles) bottle.BackToPanel();
    }

    public void ShowWaterOilPanel() => waterOilPanel.MoveTo(visiblePositionWaterOilPanel.Place, SlideTime).OnDone(() =>
    {
        foreach (var bottle in bottles) bottle.cap.On = !bottle.AtPosition;
        PanelShowed.Raise();
    });

    void CheckPosition(OilWaterController bottle)
    {
        bottle.AtPosition = Vector2.Distance(bottle.Node.Place, bottle.place.Place) < Reach;
        if (bottle.AtPosition) Run(Pour(bottle));
        else
        {
            bottle.TurnBack();
            TutorialManager.Instance?.SetState(gameState.brokenMotorWaterOil);
        }
    }

    IEnumerator Pour(OilWaterController bottle)
    {
        AudioController.Play("waterBottlePourOut").Intervals([FlyTime + 0.3f]).Start();
        bottle.cap.On = false;
        if (bottles.All(b => b.AtPosition)) waterOilPanel.MoveTo(invisiblePositionWaterOilPanel.Place, SlideTime).After(FlyTime);
        bottle.Node.SizeTo(1, FlyTime);
        yield return bottle.Node.MoveTo(bottle.place.Place, FlyTime);
        bottle.Node.On = false;
        yield return bottle.pours.Pour();
        // who pours both at once has finished once
        if (++poured == bottles.Length) WaterOilGameOverEvent.Raise();
        else
        {
            Narrator.GotOn();
            TutorialManager.Instance?.SetState(gameState.brokenMotorWaterOil);
        }
    }

    public void ShowHelp()
    {
        foreach (var bottle in bottles) bottle.ShowHelp();
    }

    public void HideHelp()
    {
        foreach (var bottle in bottles) bottle.HideHelp();
    }

    internal IEnumerator? ToItsCap(FingerSkeleton hand) => Array.Find(bottles, b => !b.AtPosition) is { } bottle ? hand.Drag(bottle.Node, bottle.cap) : null;
}
