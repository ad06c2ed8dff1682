/// <summary>Fills what a very wide screen has more at one side.</summary>
public sealed class RectTransformAligner : FitsWindow
{
    /// <summary>Up to this shape there is nothing to fill.</summary>
    public float aspect = 16 / 9f;

    public Frame Rt => Node.NeedFrame();
    public Canvas? C => Node.GetAbove<Canvas>();
    public float Screen_width => World.Current.Screen.View.Width;
    public float Screen_height => World.Current.Screen.View.Height;
    public float Current_aspect => Math.Max(Screen_width, Screen_height) / Math.Min(Screen_width, Screen_height);

    protected override void Fit() => UpdatePanel();
    protected override void OnStart() => UpdatePanel();

    public void UpdatePanel()
    {
        float more = Math.Max(0, Current_aspect - aspect) / 2;
        Vector2 size = Rt.FullSize;
        Rt.Size = Screen_width > Screen_height ? new(size.Y * more, 0) : new(0, size.X * more);
    }
}
