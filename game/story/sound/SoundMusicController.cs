using ZUB.Audio;
using ZUB.Localization;

/// <summary>Plays the story's melodies one after another. A melody goes on from scene to scene.</summary>
public sealed class SoundMusicController : Component
{
    static readonly PerRun<Clip[]> list_font_music = new(() => [.. ClipStore.Folder("Sounds/").Where(c => c.Name.Contains("music"))]);
    static readonly PerRun<PlayingSound> melody = new(() => PlayingSound.Empty);

    protected override void OnUpdate()
    {
        if (!GameSettings.IsMusicEnabled()) melody.Value.Stop();
        else if (!melody.Value.IsPlaying() && AudioController.IsValidPlay()) melody.Value = AudioController.PlayMusic(Chance.Of(list_font_music.Value), 0.4f, loop: false);
    }

    /// <summary>A child leaves the scene: the melody ends, and no other begins.</summary>
    public static void End()
    {
        melody.Value.Stop();
        foreach (var player in World.Current.Scenes.Active.All<SoundMusicController>().ToArray()) player.Node.Destroy();
    }
}
