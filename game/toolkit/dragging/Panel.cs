using timBOtak.Extensions;

/// <summary>A tray in the scene that slides in and out, together with the things on it.</summary>
public sealed class Panel : Component
{
    public enum Direction { vertical, horizontal }

    public Direction direction;
    public required Node hidePosition, showPosition;
    /// <summary>Units a second.</summary>
    public float speed = 12;
    public SpriteTouchHandler[] panelItems = [];
    public Action? ShowPanelEvent, HidePanelEvent;

    readonly List<Tween> slides = [];

    protected override void OnStart() => Node.Position = hidePosition.Position;

    /// <summary>In it comes. Empty: with all things; else one of them stays where it is.</summary>
    public void ShowPanel(string notShowDetail = "") => Slide(showPosition, notShowDetail, () => ShowPanelEvent?.Invoke());

    /// <summary>Out it goes. From now on nothing on it can be dragged.</summary>
    public void HidePanel(string notHideDetail = "")
    {
        foreach (var item in panelItems) item.SwitchDrag(false);
        Slide(hidePosition, notHideDetail, () => HidePanelEvent?.Invoke());
    }

    void Slide(Node goal, string except, Action done)
    {
        // an older, longer way must not end after this one
        foreach (var slide in slides) slide.KillAndClear();
        slides.Clear();
        foreach (var item in panelItems)
            if (item.Node.Name != except && item.SlideTo(OnWay(Direction.horizontal, goal.Place.X), OnWay(Direction.vertical, goal.Place.Y), speed) is { } slide)
                slides.Add(slide);
        slides.Add(Node.MoveTo(goal.Position, speed > 0 ? Vector3.Distance(goal.Position, Node.Position) / speed : 0).OnDone(done));
    }

    float? OnWay(Direction way, float place) => way == direction ? place : null;

    /// <summary>Sends a thing home, or with an empty name all of them.</summary>
    public void ReturnItemOnPanel(string itemName)
    {
        if (itemName.Length > 0) Array.Find(panelItems, i => i.Node.Name == itemName)?.TurnBack();
        else foreach (var item in panelItems) item.TurnBackByTime(0.5f);
    }
}
