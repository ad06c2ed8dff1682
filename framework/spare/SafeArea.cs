/*
 * Works out which part of the view is clear of the platform's safe margins and applies it in two
 * ways. SafeAreaContainer turns it into anchors for its node's frame and does so again whenever
 * the area changes. SafeAreaAlignment shifts a place in the world by the gap between the view's
 * edge and the safe one. Both start from SafeArea, whose origin is the lower left corner of the
 * view; the world properties pass its corners and centre through the camera.
 */
namespace ZUB.Utility;

/// <summary>Keeps screen buttons away from notches and round corners: their parent fills only what is safe.</summary>
public sealed class SafeAreaContainer : Component
{
    public bool ignoreX, ignoreY;
    Frame? container;
    Area lastSafeArea;

    /// <summary>In pixels of the view.</summary>
    public static Area SafeArea
    {
        get
        {
            var m = World.Current.Options.Platform.SafeMargins;
            var screen = World.Current.Screen;
            var view = screen.View;
            // the calm bars beside the view may already cover a notch
            float left = Math.Max(0, m.Left - view.Left), right = Math.Max(0, m.Right - (screen.WindowWidth - view.Right));
            // Margins count from the window's edge, so the bar outside the view is taken off
            // first. With a top margin of 80, a bar of 50 leaves 30 to avoid, and a bar of 100
            // leaves 0, not a negative number.
            float bottom = Math.Max(0, m.Bottom - view.Bottom), top = Math.Max(0, m.Top - (screen.WindowHeight - view.Top));
            return new(left, bottom, view.Width - left - right, view.Height - top - bottom);
        }
    }

    /// <summary>
    /// Without a camera the result is the zero point.
    /// </summary>
    static Vector2 InWorld(float x, float y) => GetScreen.FindCamera()?.ToWorld(new(x, y)) ?? default;
    public static Vector2 MinSafeAreaWorld => InWorld(SafeArea.Left, SafeArea.Bottom);
    public static Vector2 MaxSafeAreaWorld => InWorld(SafeArea.Right, SafeArea.Top);
    public static Vector2 CenterSafeAreaWorld => InWorld(SafeArea.Centre.X, SafeArea.Centre.Y);
    public static float left => MinSafeAreaWorld.X;
    public static float bottom => MinSafeAreaWorld.Y;
    public static float right => MaxSafeAreaWorld.X;
    public static float top => MaxSafeAreaWorld.Y;

    protected override void OnWake()
    {
        container = Node.Frame;
        if (container == null) Log.Error("Cannot apply safe area - no RectTransform found on " + Node.Name);
        else Apply();
    }

    /// <summary>
    /// The area is worked out anew in each update, but the anchors are only written when it differs
    /// from the last one.
    /// </summary>
    protected override void OnUpdate() { if (container != null && SafeArea != lastSafeArea) Apply(); }

    void Apply()
    {
        lastSafeArea = SafeArea;
        Refresh();
    }

    /// <summary>
    /// Uses the area measured last, so a change of ignoreX or ignoreY takes effect through this
    /// call.
    /// </summary>
    public void Refresh() { if (container != null) Refresh(lastSafeArea, container, ignoreX, ignoreY); }
    public static void Refresh(Frame rect, bool IgnoreX = false, bool IgnoreY = false) => Refresh(SafeArea, rect, IgnoreX, IgnoreY);

    public static void Refresh(Area safeArea, Frame rect, bool IgnoreX, bool IgnoreY)
    {
        var view = World.Current.Screen.View;
        if (view.Width < 1 || view.Height < 1)
        {
            // A view under one pixel cannot serve as a divisor below. The retry goes through the
            // overload that measures SafeArea again, since the area passed in may stem from the
            // same unready view, and it repeats each frame until the view has a size.
            NextFrameCall.Add(() => Refresh(rect, IgnoreX, IgnoreY));
            return;
        }
        // An ignored axis spans the whole view, so its anchors become 0 and 1.
        if (IgnoreX) safeArea = safeArea with { X = 0, Width = view.Width };
        if (IgnoreY) safeArea = safeArea with { Y = 0, Height = view.Height };
        // Anchors are shares of the view: in a view 1000 wide with 40 to avoid on the left only,
        // they run from 0.04 to 1.
        rect.AnchorMin = new(safeArea.Left / view.Width, safeArea.Bottom / view.Height);
        rect.AnchorMax = new(safeArea.Right / view.Width, safeArea.Top / view.Height);
    }
}

/// <summary>Keeps a thing of the world at an edge of the safe part of the screen.</summary>
public sealed class SafeAreaAlignment : EdgeAlignment
{
    public bool relativeSafeArea = true;

    public override void SetAlignment()
    {
        if (GetScreen.FindCamera() is { } camera) Node.Position = CalculatePosition(Node.Position, camera, hAlign, vAlign, xOffset, yOffset, relativeSafeArea);
    }

    public static Vector3 CalculatePosition(Vector3 current, Camera mainCamera, Alignment.hAlignment horizontal, Alignment.vAlignment vertical, float xOffset, float yOffset, bool relativeSafeArea)
    {
        var place = Alignment.CalculatePosition(current, mainCamera, horizontal, vertical, xOffset, yOffset);
        if (!relativeSafeArea) return place;
        var view = mainCamera.View;
        Vector2 min = SafeAreaContainer.MinSafeAreaWorld, max = SafeAreaContainer.MaxSafeAreaWorld, middle = SafeAreaContainer.CenterSafeAreaWorld;
        // The place so far counts from the view's edge; adding the gap to the safe edge keeps the
        // offset intact. With the view's left at -5, the safe left at -4.6 and an offset of 1, -4
        // becomes -3.6. The alignments none and centerRelative are not shifted.
        place.X += horizontal switch { Alignment.hAlignment.left => min.X - view.Left, Alignment.hAlignment.right => max.X - view.Right, Alignment.hAlignment.center => middle.X - view.Centre.X, _ => 0 };
        place.Y += vertical switch { Alignment.vAlignment.bottom => min.Y - view.Bottom, Alignment.vAlignment.top => max.Y - view.Top, Alignment.vAlignment.center => middle.Y - view.Centre.Y, _ => 0 };
        return place;
    }

    /// <summary>
    /// Counts from the edges of the view, which matches CalculatePosition with relativeSafeArea
    /// off.
    /// </summary>
    public static Vector2 CalculateOffsetForPosition(Vector3 position, Camera mainCamera, Alignment.hAlignment horizontal, Alignment.vAlignment vertical) =>
        Alignment.CalculateOffsetForPosition(position, mainCamera, horizontal, vertical);
}
