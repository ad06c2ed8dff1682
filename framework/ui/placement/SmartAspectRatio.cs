namespace ZUB;

/// <summary>
/// Lets the camera show more or less in windows of another shape than 16:9. It fits anew whenever the window changes.
/// </summary>
public class SmartAspectRatio : FitsWindow
{
    /// <param name="type">0 keeps the height that is seen, 2 the width, 1 goes half way.</param>
    public readonly record struct Aspect(int x, int y, float type);

    public int defaultAspectX = 16, defaultAspectY = 9;
    public Aspect[] aspects = [new(13, 6, 1), new(37, 18, 1), new(18, 9, 1), new(16, 9, 0), new(17, 10, 2), new(16, 10, 2), new(3, 2, 1), new(4, 3, 1)];

    float size;

    // before whatever keeps to the edges of the view
    protected override int WakeOrder => -900;

    protected override void OnWake()
    {
        size = Node.Need<Camera>().Size;
        Fit();
    }

    protected override void Fit()
    {
        var view = Node.Need<Camera>();
        float before = view.Fitted;
        view.Fitted = FittingSize / size;
        view.Size *= view.Fitted / before;      // a story that looks closer at something stays as close
    }

    /// <summary>What the camera shows in this window, wherever a story has led it meanwhile.</summary>
    public float FittingSize
    {
        get
        {
            float aspect = Node.Need<Camera>().Aspect;
            bool lying = aspect > 1;
            float s = lying ? aspect : 1 / aspect, d = lying ? defaultAspectX / (float)defaultAspectY : defaultAspectY / (float)defaultAspectX;
            if (Math.Abs(s - d) < 1e-3f) return size;
            s = MathF.Round(s * 100) / 100;
            foreach (var a in aspects)
            {
                float ratio = MathF.Floor(a.x * 100f / a.y) / 100;
                if (ratio <= s + 1e-4f) return a.type == 0 ? size : SizeForAspect(size, aspect, a.type, d);
            }
            return size;
        }
    }

    /// <summary>How a story goes back to all there is to see: not to what it was at first, since the window may have changed.</summary>
    public static float WholeSize(Camera view) => view.Node.Need<SmartAspectRatio>().FittingSize;

    public static float SizeForAspect(float size, float aspect, float fraction, float defaultAspect) =>
        size * defaultAspect / ((defaultAspect - aspect) * (1 - fraction / 2) + aspect);
}
