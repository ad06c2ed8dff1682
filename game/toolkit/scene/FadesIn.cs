namespace Airport;

/// <summary>Whenever its node is switched on, all below it fades in; <see cref="Leave"/> lets it fade out and switches it off.</summary>
public sealed class FadesIn : Component
{
    const float seconds = 0.25f;
    AlphaGroup? look;

    protected override void OnEnable()
    {
        look ??= Node.Add(new AlphaGroup());
        look.Alpha = 0;
        look.FadeTo(1, seconds);
    }

    public void Leave() => look?.FadeTo(0, seconds).OnDone(() => Node.On = false);
}
