using System.Globalization;

namespace ZUB.SceneManagement;

/// <summary>Shows how far the next scene is loaded, from the moment it is switched on.</summary>
public abstract class ALoadingIndicator : Component
{
    protected abstract void Show(float progress);
    protected virtual void Reset() => Show(0);

    protected override void OnEnable()
    {
        Reset();
        SceneLoaderBase.OnLoadProgressChange += Show;
    }
    protected override void OnDisable() => SceneLoaderBase.OnLoadProgressChange -= Show;
}

/// <summary>A picture that fills up.</summary>
public sealed class LoadingIndicator : ALoadingIndicator
{
    public required Image indicator;
    protected override void Show(float progress) => indicator.Fill = progress;
}

/// <summary>A number such as "45.7 %".</summary>
public sealed class LoadingPercent : ALoadingIndicator
{
    public required Label percent_field;
    protected override void Show(float progress) => percent_field.Text = progress.ToString("P1", CultureInfo.InvariantCulture);
    protected override void Reset() => percent_field.Text = "";
}

/// <summary>A bar that grows from the left edge.</summary>
public sealed class LoadingProgressRect : ALoadingIndicator
{
    public required Frame transform;
    protected override void Show(float progress) => transform.AnchorMax = new(progress, 1);
}
