namespace Airport.Classic;

/// <summary>Answers questions about the line that is spoken.</summary>
public sealed class SoundInfo1 : Component
{
    static readonly Living<SoundInfo1> instance = new();
    public static SoundInfo1? Instance => instance.Value;

    protected override void OnWake() => instance.Value ??= this;

    public bool isPlaying() => SoundManager1.Instanse?.IsPlaying() ?? false;
    public float GetLengthOfAudio() => (float)(SoundManager1.Instanse?.Phrase?.Length ?? 0);
    public bool IsHooraySound() => SoundManager1.Instanse?.HasSaid("Hooray", "Ahoy") ?? false;
}

/// <summary>For a control that leaves the scene: whoever speaks on the same node falls silent.</summary>
public sealed class PhraseCrutch : Component
{
    static readonly Living<PhraseCrutch> instance = new();
    public static PhraseCrutch? Instance => instance.Value;

    protected override void OnWake() => instance.Value = this;

    public void OnExitScene() => Get<IStopsPhrase>()?.StopPhrase();
}
