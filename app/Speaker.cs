using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Airport.App;

/// <summary>
/// Brings the game's sound to the sound card. Without one the game runs just the same, and as soon as one is there it is
/// heard. When the card changes, the system moves the sound to the new one by itself.
/// </summary>
sealed unsafe class Speaker : IDisposable
{
    const int LooksEvery = 2000;    // milliseconds

    static readonly Mixer mixer = new();
    static readonly float[] buffer = new float[4096];

    SDL_AudioStream* stream;
    bool hasSystem;
    long looked;

    public Speaker()
    {
        // a busy machine is late now and then; this is 43 ms
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "2048"u8);
        Tend();
        if (stream == null) Log.Info("There is no sound card: the game is silent.");
    }

    /// <summary>Looks for a sound card that has come, or for a sound server that was started anew. Can be called in every frame.</summary>
    public void Tend()
    {
        if (looked != 0 && Environment.TickCount64 - looked < LooksEvery) return;
        looked = Environment.TickCount64;
        if (!hasSystem || IsLost) Start();
        if (stream == null && HasCard) Open();
    }

    static bool HasCard
    {
        get
        {
            using var cards = SDL_GetAudioPlaybackDevices();
            return cards is { Count: > 0 };
        }
    }

    // when Linux's sound server ends, all cards are gone, and nobody tells when it is back
    bool IsLost => stream != null && OperatingSystem.IsLinux() && !HasCard;

    void Start()
    {
        if (hasSystem)
        {
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, SDL_GetCurrentAudioDriver());    // never past the server to the card
            Dispose();
            AudioListener.Current.Output = null;
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        }
        hasSystem = CanHaveCard && SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    // Where nothing can sound, Linux's lowest layer names a device all the same, and a sound server without any output ends or holds up the program.
    static bool CanHaveCard => !OperatingSystem.IsLinux()
        || (SoundServer.HasOutput ?? (Directory.Exists("/proc/asound") && Directory.EnumerateFileSystemEntries("/proc/asound", "card*").Any()));

    void Open()
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, 0);
        if (stream == null) return;
        SDL_ResumeAudioStreamDevice(stream);
        AudioListener.Current.Output = mixer;
    }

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
