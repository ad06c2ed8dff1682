using Airport.VehicleService;

/// <summary>The fan that dries the truck. A tap starts it; after a while it starts by itself.</summary>
public sealed class Flow : Component, IClick
{
    const float Here = 8, Away = 20, HalfWidth = 2.2f;

    public required Particles _wind;
    /// <summary>The hand that taps it.</summary>
    public required Node fingerTouch;

    bool _isActive, isHere;

    /// <summary>The truck is dry and may go.</summary>
    public readonly Signal OnWashComplite = new();

    // in a narrow window it stands nearer
    public void MoveAndStart() => Node.LocalMoveXTo(Math.Min(Here, Node.Parent!.ToLocal(new(Camera.Main!.View.Right - HalfWidth, 0)).X), 1).OnDone(() =>
    {
        isHere = true;
        Narrator.Ask(this, "n-412");
        fingerTouch.On = true;
        After(6, Begin);
    });

    public void OnClick(Touch touch) => Begin();

    void Begin()
    {
        if (_isActive || !isHere) return;
        _isActive = true;
        Narrator.Done();
        ActiveFlow();
    }

    public void ActiveFlow()
    {
        fingerTouch.On = false;
        Node.Need<Animator>().Play("spins");
        _wind.Play();
        WashController.Instance?._rain.On = false;
        AudioController.PlaySound("acceleratio_test", volume_override: 0.8f);
        After(2, HideFlow);
    }

    public void HideFlow()
    {
        _wind.Stop();
        Node.LocalMoveXTo(Away, 4).With(Eases.InOutSine).OnDone(() => NewSaveStatus.Instance?.PlaneNewStatus());
        After(1, () => AudioController.PlaySound("horn_double"));
        After(2, OnWashComplite.Raise);
    }
}
