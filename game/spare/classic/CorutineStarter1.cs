namespace Airport.Classic;

/// <summary>Runs routines for those who are switched off meanwhile.</summary>
public sealed class CorutineStarter1 : Component
{
    static readonly Living<CorutineStarter1> instance = new();
    public static CorutineStarter1? Instance => instance.Value;

    protected override void OnWake() => instance.Value = this;

    public Routine StartRoutine(IEnumerator story) => Run(story);
}
