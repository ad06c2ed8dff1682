using System.Net.NetworkInformation;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Airport.App;

/// <summary>The real machine, as far as the game may ask for it.</summary>
sealed class DesktopPlatform(Window window) : Platform
{
    const int NetworkHoldsFor = 2000;

    Network network;
    long networkAsked = -NetworkHoldsFor;

    /// <summary>The languages that the player told the system, the best one first.</summary>
    public static unsafe string[] SystemLanguages()
    {
        using var locales = SDL_GetPreferredLocales();
        var languages = new string[locales?.Count ?? 0];
        for (int i = 0; i < languages.Length; i++) languages[i] = Marshal.PtrToStringUTF8((nint)locales![i].language) ?? "";
        return languages;
    }

    /// <summary>Where this system keeps what programs remember; null if it gives no place.</summary>
    public static string? SystemDataFolder() => SDL_GetPrefPath((string?)null, "loffas-airport");

    // Asking takes a while, and some waits ask in every frame.
    public override Network Network
    {
        get
        {
            if (Environment.TickCount64 - networkAsked < NetworkHoldsFor) return network;
            networkAsked = Environment.TickCount64;
            return network = NetworkInterface.GetIsNetworkAvailable() ? Network.Local : Network.None;
        }
        set { }
    }

    public override Margins SafeMargins { get => window.SafeMargins; set { } }

    public override bool KeepAwake
    {
        get => !SDL_ScreenSaverEnabled();
        set { if (value) SDL_DisableScreenSaver(); else SDL_EnableScreenSaver(); }
    }

    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    protected override void Show(Uri address)
    {
        if (!SDL_OpenURL(address.AbsoluteUri)) Log.Warning($"{address} cannot be opened: {SDL_GetError()}");
    }
}
