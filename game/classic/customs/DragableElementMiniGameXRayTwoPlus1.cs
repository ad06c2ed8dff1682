using XRay;
using static Airport.Classic.Cues;

namespace Airport.Classic.Customs;

/// <summary>A thing out of the suitcase. Held, it says its name, and its place glows; let go elsewhere it flies back.</summary>
public sealed class DragableElementMiniGameXRayTwoPlus1 : UIElementDragger
{
    /// <summary>It hangs a little left of the finger, so that a hand does not hide it.</summary>
    Vector2 beside;

    public required Image picture;
    /// <summary>Where it lies, and on what.</summary>
    public required Node bag;
    public required Vector2 home;
    public MiniGameController1 game = null!;

    SlotMiniGameXRay1 slot = null!;
    IPromptsHandler1[] prompts = [];
    Vector2 missing;

    public CustomsThing Thing => slot.Thing;
    public Node Place => slot.Node;

    public void GetReady(SlotMiniGameXRay1 slot, bool isLocked = false)
    {
        this.slot = slot;
        var cell = slot.Node.Need<Image>();
        bool isWide = game.way == UnpackingWay.DragWide;
        beside = new(isWide ? -80 : -40, 0);
        prompts = isWide ? [new PromptsHandlerWithScale(cell)] : [new PromptsHandlerWithColor1(cell), new PromptsHandlerWithScale(cell)];
        wayBack = 0.7f;
        picture.Picture = Thing.Picture;
        Node.SetParent(bag);
        Node.NeedFrame().Position = home;
        Node.Size = Thing == CustomsThing.Bottle && game.sizes == null ? 0.6f : game.SizeOf(Thing);
        initialElementPosition = new(home, 0);
        canTouch = !isLocked;
    }

    /// <summary>The find: now it may be taken.</summary>
    public void Unlock()
    {
        canTouch = true;
        Node.PunchSize(0.2f, 0.6f, swings: 3);
    }

    public override void OnPress(Touch touch)
    {
        base.OnPress(touch);
        if (!canTouch)
        {
            // in its place, or a find that must wait: it only tells its name
            Node.PunchAngle(8, 0.5f, swings: 4);
            Speak(Thing.Name);
        }
        if (!dragging) return;
        if (game.way == UnpackingWay.Tap)
        {
            if (Thing != game.Find) Speak(Thing.Name);
            GoToPlace();
            return;
        }
        missing = Control.PointOn(Node.Parent!, touch.Screen) + beside - _rectTransform.Position;
        Speak(Thing.Name);
        foreach (var prompt in prompts) prompt.ExecutePrompts();
    }

    protected override void OnUpdate()
    {
        if (!dragging) return;
        var step = missing * Math.Min(1, 15 * Time.Delta);
        _rectTransform.Position += step;
        missing -= step;
    }

    public override void OnRelease(Touch touch)
    {
        if (!dragging) return;
        Calm();
        if (!touch.Lost && game.Places.Any(p => p.Catches(touch, beside))) AudioController.PlaySound("Veshi iz bagaja");
        if (!touch.Lost && (slot.Catches(touch, beside) || game.Missed(touch))) GoToPlace();
        else base.OnRelease(touch);
    }

    void GoToPlace()
    {
        Node.SetParent(slot.Node);
        Node.Size = game.SizeOf(Thing);
        slot.shadow.Node.On = false;
        initialElementPosition = default;
        wayBack = 0.5f;
        DropElement(lastTouch: true);
        game.Count();
    }

    protected override void OnDisable()
    {
        if (dragging) Calm();
        base.OnDisable();
    }

    void Calm()
    {
        foreach (var prompt in prompts)
        {
            prompt.StopPrompts();
            prompt.SetCurrentState();
        }
    }
}
