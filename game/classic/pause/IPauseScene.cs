namespace Assets.Game._Airport_New.Scripts._Munto;

/// <summary>Whoever in a classic scene has more to hold than time and sounds: the pause board tells it at each pause and each return.</summary>
public interface IPauseScene
{
    bool Pause { get; }
    void OnPauseEnter();
}
