namespace Airport.VehicleService.Workshop;

/// <summary>
/// A dented car: its pieces go into the bin, and the child chooses new ones. That ends the visit, also if the engine is
/// still broken, so the cars of today have no dents: <see cref="DetailsController.broken"/> brings them back.
/// </summary>
public sealed class BodyRepair : Component
{
    const float placeReach = 2;

    public required Car car;
    public required CarRepairsManager hall;
    /// <summary>What one sees behind missing pieces; one for each shape of the car.</summary>
    public required Node[] insides;
    public required Trashcan trashcan;
    /// <summary>The pieces are large: one that touches the bin with an edge is meant for it.</summary>
    public float radiusTrashcan = 2.8f;
    public required PanelController panel;
    /// <summary>Each offers a piece for one kind of car: "car1-door".</summary>
    public required ChooseDetail[] ButtonsDetails;
    public required NewDetail newDetail;
    public required Counter counter;
    public int reward;

    ChooseDetail? currentButtonNewDetailPanel;

    IEnumerable<DetailsController> Broken => car.brokenDetails.Where(d => d.broken);

    protected override void OnStart()
    {
        car.Order.Add(this, CarHasParked);
        foreach (var button in ButtonsDetails)
        {
            button.ButtonPress.Add(this, ChooseDetail);
            button.TouchUpEvent.Add(this, ControllerNewDetail);
        }
    }

    void CarHasParked()
    {
        if (!car.IsDented) return;
        foreach (var inside in insides) inside.On = true;
        foreach (var detail in Broken)
        {
            detail.Look = car.LookOf(detail.type);
            detail.MakeReady(true);
            detail.TouchUpEvent.Add(this, ControllerBrokenDetail);
        }
        trashcan.ShowTrashcan();
        Narrator.Ask(this, "n-45");
        TutorialManager.Instance?.SetState(gameState.carRepairBrokenDetails);
    }

    void ControllerBrokenDetail(DetailsController detail)
    {
        TutorialManager.Instance?.SetState(gameState.carRepairBrokenDetails);
        if (Vector2.Distance(detail.Node.Place, trashcan.Node.Place) > radiusTrashcan)
        {
            detail.TurnBack();
            return;
        }
        AudioController.PlaySound("trash_" + (1 + Chance.Below(3)));
        detail.HideObj(trashcan.Node.Place);
        detail.onCar = false;
        if (!Broken.Any(d => d.onCar)) After(1, AskForNewDetails);
    }

    void AskForNewDetails()
    {
        trashcan.HideTrashcan();
        panel.ShowPanel();
        Narrator.Ask(this, "n-49");
        TutorialManager.Instance?.SetState(gameState.carRepairNewDetails);
    }

    void ChooseDetail(ChooseDetail button)
    {
        if (currentButtonNewDetailPanel != null || !button.DetailID.StartsWith(car.carrId + "-", StringComparison.Ordinal))
        {
            Narrator.SayNotThis();
            return;
        }
        currentButtonNewDetailPanel = button;
        button.Node.Size = 0;
        newDetail.Take(button);
    }

    void ControllerNewDetail()
    {
        if (currentButtonNewDetailPanel is not { } button) return;
        currentButtonNewDetailPanel = null;
        newDetail.StopDrag();
        TutorialManager.Instance?.SetState(gameState.carRepairNewDetails);
        var place = car.brokenDetails.FirstOrDefault(d => button.DetailID.EndsWith("-" + d.type, StringComparison.Ordinal) && Vector2.Distance(d.StartPosition, newDetail.Node.Place) < placeReach);
        if (place is not { broken: true, onCar: false })
        {
            if (place != null) AudioController.PlaySound("Error");
            button.Node.SizeTo(1, 0.2f);
            return;
        }
        (place.broken, place.onCar) = (false, true);
        car.ShowNewDetail(place.type);
        AudioController.PlaySound("detali");
        if (Broken.Any()) return;
        Narrator.Done();
        panel.HidePanel();
        counter.Node.On = true;
        counter.Calculation(reward);
        car.Mended();
        hall.CarMoveAway();
    }
}
