using System.Runtime.InteropServices;

namespace Airport.App;

/// <summary>The program through which most Linux desktops sound.</summary>
static partial class SoundServer
{
    const int Patience = 1000;      // milliseconds
    const int Playback = 1, Float32 = 5, NothingThere = 5;

    readonly record struct Format(int Kind, int Rate, byte Channels);

    static Task<bool?> answer = Task.FromResult<bool?>(null);

    /// <summary>Whether something can sound there, be it silence; null: no such server runs.</summary>
    public static bool? HasOutput
    {
        get
        {
            // one that waits for an output itself may never answer
            if (!answer.IsCompleted) return false;
            answer = Task.Run(Try);
            return answer.Wait(Patience) ? answer.Result : false;
        }
    }

    static bool? Try()
    {
        try
        {
            nint stream = Open(null, "loffas-airport", Playback, null, "first try", new(Float32, Mixer.Rate, 2), 0, 0, out int fault);
            if (stream == 0) return fault == NothingThere ? false : null;
            Close(stream);
            return true;
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException) { return null; }
    }

    [LibraryImport("libpulse-simple.so.0", EntryPoint = "pa_simple_new", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Open(string? server, string program, int direction, string? device, string stream, in Format format, nint map, nint buffer, out int fault);

    [LibraryImport("libpulse-simple.so.0", EntryPoint = "pa_simple_free")]
    private static partial void Close(nint stream);
}
