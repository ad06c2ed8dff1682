namespace Airport.Classic;

/// <summary>The folded map on the counter: a tap opens the big one, and so does the dog when he has asked.</summary>
public sealed class OnLittleMapClick1 : Component, IClick
{
    static readonly Living<OnLittleMapClick1> instanse = new();
    public static OnLittleMapClick1? Instanse => instanse.Value;

    public bool IsClicked { get; private set; }

    protected override void OnWake()
    {
        instanse.Value ??= this;
        EventsManager1.Instance.StartListening("OnLittleMapClick->OnMouseUpAsButton", OnMouseUpAsButton);
    }

    public void OnClick(Touch touch) => OnMouseUpAsButton();

    public void OnMouseUpAsButton()
    {
        if (IsClicked) return;      // the big one opens once
        IsClicked = true;
        EventsManager1.Instance.TriggerEvent("BigMapActivate");
    }
}
