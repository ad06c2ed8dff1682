namespace Scaner;

/// <summary>A tray at an edge of the view. It slides in and out, and looks equally large however near the view is.</summary>
public sealed class PanelAlign : Component
{
    public enum PanelType { left, right, top, bottom }
    public enum PanelState { hide, show, shownNow, hiddenNow }

    const float speed = 12, near = 0.05f;
    const int inFront = 100;

    public PanelType currentPanelType;
    public PanelState currentPanelState;
    /// <summary>Shares of the view: so far outside it hides, so far inside it is shown.</summary>
    public float deltaStepHide = 0.1f, deltaStepShow = 0.1f;
    /// <summary>While it is shown its pictures lie in front of others.</summary>
    public bool needChangeLayers;
    public bool _changeSize = true, isNeverHide;

    float defaultCameraOrtoSize;
    (Renderer Picture, int Order)[] list_orderParams = [];

    static IEnumerable<PanelAlign> All => World.Current.Scenes.Active.All<PanelAlign>(alsoInactive: true);
    public static PanelAlign? GetPanel(string name) => All.FirstOrDefault(p => p.Node.Name == name);

    public static PanelAlign? ShowPanel(string name)
    {
        var panel = GetPanel(name);
        panel?.ShowPanel();
        return panel;
    }

    public static void HidePanel(string name) => GetPanel(name)?.HidePanel();
    public static void ShowAllPanels() { foreach (var panel in All) panel.ShowPanel(); }
    public static void HideAllPanels() { foreach (var panel in All.Where(p => !p.isNeverHide)) panel.HidePanel(); }

    protected override void OnWake() => list_orderParams = [.. Node.GetAll<Renderer>(alsoInactive: true).Select(r => (r, r.Order))];

    // not earlier: the view for which it was made must stand
    protected override void OnStart()
    {
        defaultCameraOrtoSize = Camera.Main!.Size;
        Node.Place = Place(IsShown ? deltaStepShow : Outside);
    }

    bool IsShown => currentPanelState is PanelState.show or PanelState.shownNow;
    /// <summary>The buttons at the upper edge leave less room there.</summary>
    float Outside => -deltaStepHide * (currentPanelType == PanelType.top ? 1 : 3);

    public void ShowPanel()
    {
        currentPanelState = PanelState.show;
        if (needChangeLayers) SetManual__OrderInLayer(inFront);
    }

    public void HidePanel()
    {
        currentPanelState = PanelState.hide;
        if (needChangeLayers) ReturnDefault__OrderInLayer();
    }

    public void SetManual__OrderInLayer(int order) { foreach (var (picture, own) in list_orderParams) picture.Order = own + order; }
    public void ReturnDefault__OrderInLayer() => SetManual__OrderInLayer(0);

    protected override void OnLateUpdate()
    {
        if (_changeSize) Node.Size = Camera.Main!.Size / defaultCameraOrtoSize;
        if (currentPanelType == PanelType.bottom) return;       // it stands where it stands
        Vector2 goal = Place(IsShown ? deltaStepShow : Outside);
        bool arrived = currentPanelState is PanelState.shownNow or PanelState.hiddenNow;
        float step = speed * Time.Delta, way = Vector2.Distance(Node.Place, goal);
        Node.Place = arrived || way <= step ? goal : Vector2.Lerp(Node.Place, goal, step / way);
        if (!arrived && Vector2.Distance(Node.Place, goal) < near) currentPanelState = IsShown ? PanelState.shownNow : PanelState.hiddenNow;
    }

    /// <summary>In the middle of its edge, by a share of the view inside.</summary>
    Vector2 Place(float inside)
    {
        var view = Camera.Main!.View;
        return currentPanelType switch
        {
            PanelType.left => new(view.Left + inside * view.Width, view.Centre.Y),
            PanelType.right => new(view.Right - inside * view.Width, view.Centre.Y),
            PanelType.top => new(view.Centre.X, view.Top - inside * view.Height),
            _ => new(view.Centre.X, view.Bottom + inside * view.Height),
        };
    }
}
