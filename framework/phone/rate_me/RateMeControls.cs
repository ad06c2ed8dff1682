using ZUB.SceneManagement;

namespace RateMePlugin;

/// <summary>The whole card: evening falls behind it, and the question is spoken. It gives way to more important cards.</summary>
public sealed class PanelScript : Component, IOrderedView
{
    const float target_alpha = 100 / 255f;

    public int order = 1;
    public required Image background;

    protected override void OnEnable()
    {
        RateMeModule.Begin();
        background.Alpha = 0;
        background.FadeTo(target_alpha, 1);
        OrderedViewsManager.AddView(this, order);
        RateMeModule.PlaySound(true);
    }

    protected override void OnDisable()
    {
        RateMeModule.PlaySound(false);
        OrderedViewsManager.RemoveView(this);
    }

    public void OnVisibilityChanged(bool visible) => Node.Size = visible ? 1 : 0;
}

/// <summary>The written question.</summary>
public sealed class TextScript : Component
{
    protected override void OnEnable() => Get<Label>()!.Text = RateMeModule.GetLocalisedText();
}

/// <summary>A star to touch. It lights together with all to its left.</summary>
public sealed class StarScript : Component, IPress
{
    static readonly PerRun<Signal<(bool Positive, float X)>> clicked = new(() => new());
    public static Signal<(bool Positive, float X)> OnStarClicked => clicked.Value;

    public bool positive;
    public required Image starImage;

    protected override void OnEnable()
    {
        Light(false);
        OnStarClicked.Add(this, Hear);
    }

    protected override void OnDisable() => OnStarClicked.RemoveAll(this);

    public void OnPress(Touch touch) => OnStarClicked.Raise((positive, Node.Place.X));

    void Hear((bool Positive, float X) star) => Light(IsLit(Node, star.X));
    void Light(bool lit) => starImage.Alpha = lit ? 1 : 100 / 255f;

    /// <summary>A star that breathes or turns may have moved by a hair.</summary>
    internal static bool IsLit(Node star, float x) => star.Place.X <= x + 0.01f;
}

/// <summary>Sends the rating. It sleeps until a star is touched.</summary>
public sealed class RateButtonScript : Component
{
    static readonly PerRun<Signal> clicked = new(() => new());
    public static Signal OnRateClicked => clicked.Value;

    public required Button btn;
    public required Animator animator;

    protected override void OnWake() => btn.Clicked.Add(this, OnRateClicked.Raise);

    protected override void OnEnable()
    {
        Wake(false);
        StarScript.OnStarClicked.Add(this, _ => Wake(true));
    }

    protected override void OnDisable() => StarScript.OnStarClicked.RemoveAll(this);

    void Wake(bool awake) => btn.Interactable = animator.Enabled = awake;
}

/// <summary>Leaves without a rating.</summary>
public sealed class CloseButton : Component
{
    static readonly PerRun<Signal> closed = new(() => new());
    public static Signal OnClose => closed.Value;

    protected override void OnWake() => Get<Button>()!.Clicked.Add(this, Close);

    static void Close()
    {
        if (OnClose.HasListeners) OnClose.Raise();
        else SceneLoaderBase.SwitchToScene(SceneLoaderBase.first_scene);
    }
}
