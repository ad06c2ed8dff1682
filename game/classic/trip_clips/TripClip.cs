namespace Airport.Classic;

/// <summary>Base of the short films of the journey. It counts taps: at the fourth, a film that can be skipped goes on.</summary>
public abstract class ANGSController1 : Component
{
    protected int count;

    /// <summary>Ends the film early. Asked again in every frame, as long as it holds; most films play on.</summary>
    protected virtual void LoadNext() { }

    protected override void OnUpdate()
    {
        if (Time.Scale != 0 && World.Current.Input is { WasPressed: true, IsOverControl: false }) count++;
        if (count == 4) LoadNext();
    }
}

/// <summary>A film that an animator plays.</summary>
public abstract class ATakeOffLanding1 : ANGSController1
{
    public required Animator animator;

    protected static AudioSource? Effects => SoundManager1.Instanse?.SoundPlayer;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (animator.Progress >= 0.99f) LoadNext();
    }

    internal static Animator Film(Action<float> show) => new() { First = "film", States = new() { ["film"] = new() { Seconds = 8, Show = show } } };

    /// <summary>How much of a stretch of the film has passed, 0 to 1.</summary>
    internal static float Passed(float moment, float from, float to) => Math.Clamp((moment - from) / (to - from), 0, 1);
}
