using Airport.VehicleService;

/// <summary>The muddy truck. It looks like the plane that was sent.</summary>
public sealed class DirtWash : Component
{
    public required WashController controller;
    /// <summary>The truck without face, wheels and mud, before it is painted.</summary>
    public required Picture look;
    public required Sprite body;
    /// <summary>Layers of mud; each is a picture with more of them below it.</summary>
    public required Node[] StagesDirt;
    public required Node happy, dirty;

    protected override void OnWake()
    {
        var sent = SentPlane.Look;
        string cargo = sent.Shape == 1 ? "box" : "tank";
        body.Picture = look.Tinted(sent.Paint).With("cargo:" + cargo, "cargo-trim:" + cargo);
        controller.OnAllBubbleActive.Add(this, DeActiveDirt);
        controller._flow.OnWashComplite.Add(this, GoOut);
    }

    /// <summary>Under the foam the mud goes, and the truck is glad.</summary>
    public void DeActiveDirt()
    {
        foreach (var mud in StagesDirt.SelectMany(layer => layer.GetAll<Sprite>())) mud.FadeTo(0, 1);
        After(0.5f, () => (happy.On, dirty.On) = (true, false));
    }

    public void GoOut()
    {
        AudioController.PlaySound("GetCar");
        Node.MoveXTo(25, 3).With(Eases.InOutCubic);
    }
}
