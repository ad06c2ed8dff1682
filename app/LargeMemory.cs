using System.Runtime.InteropServices;

namespace Airport.App;

/// <summary>
/// Pictures come and go in pieces of some megabytes. The C library of Linux would soon keep them all for later use, and
/// the game would seem to grow with every scene: so it is told to give large pieces back at once.
/// </summary>
static partial class LargeMemory
{
    const int MmapThreshold = -3;

    public static void GiveBackAtOnce()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { _ = SetOption(MmapThreshold, 256 * 1024); }
        catch (Exception e) when (e is EntryPointNotFoundException or DllNotFoundException) { }     // another C library, with habits of its own
    }

    /// <summary>Behind the curtain, when the last scene is gone: what it needed is free at once, not some minutes later.</summary>
    public static void GiveBack()
    {
        GC.Collect();
        if (!OperatingSystem.IsLinux()) return;
        try { _ = Trim(0); }
        catch (Exception e) when (e is EntryPointNotFoundException or DllNotFoundException) { }
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint keep);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
