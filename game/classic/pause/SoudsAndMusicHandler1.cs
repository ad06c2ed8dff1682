/*
 * Pauses the scene's sounds together with one separate audio source, and remembers whether that
 * source was playing.
 */
using Airport.Classic;

namespace ButtonMenu;

/// <summary>Lets all sounds of a classic scene stand still, and go on.</summary>
public sealed class SoudsAndMusicHandler1(AudioSource? audioSourseOnManager)
{
    readonly SoundManager1? soundManager = SoundManager1.Instanse;
    bool hadMusic;

    public void TurnSoundsOff()
    {
        soundManager?.Pause(true);
        if (audioSourseOnManager is not { IsPlaying: true }) return;
        hadMusic = true;
        audioSourseOnManager.Pause();
    }

    public void TurnSoundsOn()
    {
        soundManager?.Pause(false);
        // Only music that TurnSoundsOff itself has stopped starts again; a source that was already
        // silent stays silent.
        if (hadMusic && audioSourseOnManager is { IsActive: true }) audioSourseOnManager.Play();
        hadMusic = false;
    }
}
