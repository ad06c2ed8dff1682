using ZUB.Utility;

namespace ZUB.Localization;

/// <summary>A list that slides out from behind something, and back.</summary>
public class SlidingPanel : Component
{
    public bool default_hidden = true;
    public ScrollView? scroller;
    /// <summary>Turns half round while the list moves, such as an arrow.</summary>
    public Node? Rotator;
    /// <summary>How many of its own sizes the list slides.</summary>
    public Vector2 slide_direction = new(1, 0);
    public float sliderDeuration = 0.5f;

    Frame Slider = null!;
    LangToggle[] children = [];
    public bool sliderShown { get; private set; }
    public bool isMoving { get; private set; }

    protected override void OnWake()
    {
        Slider = Node.NeedFrame();
        scroller ??= Node.GetBelow<ScrollView>(true);
    }

    protected override void OnStart() => Init();

    // a card that closes over a moving list finds it at its goal when it opens again, not stuck on the way
    protected override void OnDisable()
    {
        if (!isMoving) return;
        StopRoutines();
        Place = GetSlidingTarget(sliderShown, Slider);
        if (Rotator != null) Rotator.LocalAngle = sliderShown ? 180 : 0;
        OnStopMove();
    }

    protected virtual void Init()
    {
        if (scroller != null) children = [.. scroller.Content.GetAll<LangToggle>()];
        else ZUBDebug.Localization.Warning("SlidingPanel have no ScrollRect in childrens");
        if (Rotator != null) Rotator.LocalAngle = 0;
        isMoving = false;
        sliderShown = !default_hidden;
        if (default_hidden) Place = default;
    }

    Vector2 Place { get => Slider.Position; set => Slider.Position = value; }

    /// <summary>Out if it is in, in if it is out.</summary>
    public void ShowMenu()
    {
        if (isMoving) StopRoutines();
        sliderShown = !sliderShown;
        int active = Array.FindIndex(children, c => c.lang == LocalizationManager.GetLanguage());
        if (sliderShown && scroller != null && active >= 0) NextFrameCall.Add(() => ScrollToActive(GetScrollPos(active)));
        isMoving = true;
        if (Rotator != null) Run(new DoSmoothInstruction(Rotator.LocalAngle, sliderShown ? 180 : 0, sliderDeuration, a => Rotator.LocalAngle = a).OnComplete(OnStopMove));
        Run(new DoSmoothInstruction(new Vector3(Place, 0), new Vector3(GetSlidingTarget(sliderShown, Slider), 0), sliderDeuration, p => Place = new(p.X, p.Y)).OnComplete(OnStopMove));
    }

    public Vector2 GetSlidingTarget(bool show, Frame rect) => show ? rect.FullSize * slide_direction : default;
    public float GetScrollPos(int active_item) => children.Length < 2 ? 1 : active_item / (children.Length - 1f);
    public void ScrollToActive(float pos)
    {
        if (!scroller.Alive()) return;
        if (scroller.Vertical) scroller.VerticalPosition = 1 - pos;
        else scroller.HorizontalPosition = pos;
    }
    public void OnStopMove() => isMoving = false;
}
