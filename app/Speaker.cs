using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Airport.App;

/// <summary>
/// Brings the game's sound to the sound card. Without one the game runs just the same, and as soon as one is plugged
/// in it is heard. When the card changes, the system moves the sound to the new one by itself.
/// </summary>
sealed unsafe class Speaker : IDisposable
{
    static readonly Mixer mixer = new();
    static readonly float[] buffer = new float[4096];

    SDL_AudioStream* stream;
    readonly bool hasSystem = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);

    public Speaker()
    {
        TryOpen();
        if (stream == null) Log.Info("There is no sound card: the game is silent.");
    }

    /// <summary>Opens the sound card if there is one now and none was open.</summary>
    public void TryOpen()
    {
        if (!hasSystem || stream != null || IsBareAlsa) return;
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, 0);
        if (stream == null) return;
        SDL_ResumeAudioStreamDevice(stream);
        AudioListener.Current.Output = mixer;
    }

    // Linux's lowest layer names a device even where there is none, and fills the console when it is opened.
    static bool IsBareAlsa => SDL_GetCurrentAudioDriver() == "alsa"
        && !(Directory.Exists("/proc/asound") && Directory.EnumerateDirectories("/proc/asound", "card*").Any());

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint _, SDL_AudioStream* stream, int wanted, int all)
    {
        for (int rest = wanted / sizeof(float); rest > 0; rest -= buffer.Length)
        {
            var part = buffer.AsSpan(0, Math.Min(rest, buffer.Length));
            try { mixer.Render(part); }
            catch (Exception e)
            {
                // the system called this: an exception that goes back to it ends the program
                part.Clear();
                Log.Once($"The sound was silent for a moment: {e}");
            }
            fixed (float* samples = part) SDL_PutAudioStreamData(stream, (nint)samples, part.Length * sizeof(float));
        }
    }

    public void Dispose()
    {
        if (stream != null) SDL_DestroyAudioStream(stream);
        stream = null;
    }
}
