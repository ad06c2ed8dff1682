using ZUB.Audio;

namespace ZUB;

/// <summary>
/// The game's way to its sounds: what <see cref="AudioControllerBase"/> can do, and effects by group.
/// <code>AudioController.PlaySound("knopka");   yield return AudioController.PlayVoice("hp-1");</code>
/// </summary>
public sealed class AudioController : AudioControllerBase
{
    AudioController() { }

    // ---- groups

    public static AudioStreamContainer GetGroup(StreamGroup group) => GetGroup((int)group);
    public static float GetGroupVolume(StreamGroup group) => GetGroup(group).Volume;
    public static float GetStreamVolume(StreamGroup group) => GetGroup(group).Volume;
    public static void SetStreamsVolume(StreamGroup group, float volume) => GetGroup(group).Volume = volume;
    public static void SetStreamsVolume(float volume, StreamGroup group) => GetGroup(group).Volume = volume;

    public static void SetStreamsVolume(float volume, bool is_music)
    {
        if (is_music) SetMusicVolume(volume); else SetSoundsVolume(volume);
    }

    public static void MuteStreams(StreamGroup group, bool param, bool save_settings = false) => GetGroup(group).Mute(param, save_settings);
    public static void EnableMusic(bool param) => MuteStreams(StreamGroup.MUSIC, !param, save_settings: true);
    public static int StopSound(string snd_name, StreamGroup group) => GetGroup(group).StopSound(snd_name, 0);
    public static void Release(StreamGroup group) => GetGroup(group).StopSounds(0);
    public static bool IsSoundPlaying(string snd_name, StreamGroup group) => GetGroup(group).IsSoundPlaying(snd_name, false);

    // ---- effects: the same one may be heard several times at once

    public static PlayingSound PlaySound(string snd_name, StreamGroup group = StreamGroup.FX, float volume_override = 1, bool loop = false) =>
        Request(Play(snd_name), group, volume_override, loop).Start();

    public static PlayingSound PlaySound(Clip? clip, StreamGroup group = StreamGroup.FX, float volume_override = 1, bool loop = false) =>
        Request(Play(clip), group, volume_override, loop).Start();

    public static PlayingSound PlaySound(Clip[] clips, StreamGroup group = StreamGroup.FX, float[]? intervals = null, float volume_override = 1, bool loop = false) =>
        Request(Play(clips), group, volume_override, loop).Intervals(intervals).Start();

    /// <summary>One after the other, with <paramref name="interval"/> seconds before each, the first one included.</summary>
    public static PlayingSound PlaySound(string[] snd_name, StreamGroup group = StreamGroup.FX, float interval = 0, float volume_override = 1, bool loop = false) =>
        Request(Play(snd_name), group, volume_override, loop).AddIntervals(Same(interval, snd_name.Length)).Start();

    // ---- the same on a source in the scene; they answer the seconds until the end

    public static float PlaySound(Clip? clip, AudioSource? custom_src, StreamGroup group, float volume_override = 1, bool loop = false, float pitch = 1, Action? on_complete = null) =>
        On(custom_src, Request(Play(clip), group, volume_override, loop), pitch, on_complete);

    public static float PlaySound(string snd_name, AudioSource? custom_src, StreamGroup group = StreamGroup.FX, float volume_override = 1, bool loop = false, float pitch = 1, Action? on_complete = null) =>
        On(custom_src, Request(Play(snd_name), group, volume_override, loop), pitch, on_complete);

    public static float PlaySound(Clip[] clips, AudioSource? custom_src, StreamGroup group = StreamGroup.FX, float[]? intervals = null, float volume_override = 1, bool loop = false, float pitch = 1, Action? on_complete = null) =>
        On(custom_src, Request(Play(clips), group, volume_override, loop).Intervals(intervals), pitch, on_complete);

    public static float PlaySound(string[] snd_name, AudioSource? custom_src, StreamGroup group = StreamGroup.FX, float interval = 0, float volume_override = 1, bool loop = false, float pitch = 1, Action? on_complete = null) =>
        On(custom_src, Request(Play(snd_name), group, volume_override, loop).AddIntervals(Same(interval, snd_name.Length)), pitch, on_complete);

    static AudioHandler Request(AudioHandler request, StreamGroup group, float volume, bool loop) => request.Group(group).Volume(volume).Loop(loop);

    static float On(AudioSource? source, AudioHandler request, float pitch, Action? on_complete)
    {
        request.Pitch(pitch);
        if (on_complete != null) request.OnComplete(on_complete);
        return request.Start(source).TimeLeft();
    }

    static float[]? Same(float interval, int count) => interval > 0 ? [.. Enumerable.Repeat(interval, count)] : null;
}
