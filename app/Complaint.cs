using System.Runtime.InteropServices;
using ZUB.Localization;
using static SDL.SDL3;

namespace Airport.App;

/// <summary>A small window for whoever started the game with a double-click, and so sees nothing that a program writes.</summary>
static unsafe partial class Complaint
{
    const uint ErrorIcon = 0x10;

    /// <summary>In English: the texts may be what is missing, or what asks for the player's language.</summary>
    public const string Incomplete = "Parts of the game are missing. Please unpack or copy its whole folder, and start it there.";

    public static void Show(string text)
    {
        // nobody gives options with a double-click; Windows has no console at all then
        if (Environment.GetCommandLineArgs().Length > 1 && Console.OpenStandardError() != Stream.Null) return;
        text = text.Replace(". ", ".\n");
        if (OperatingSystem.IsWindows())
        {
            _ = MessageBox(0, text, AirportGame.Title, ErrorIcon);      // needs no file of the game: one may be what is missing
            return;
        }
        try { SDL_ShowSimpleMessageBox(SDL.SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, AirportGame.Title, text, null); }
        catch (DllNotFoundException) { }
    }

    /// <summary>What the game's table says under this key, in the player's language: also before the game has begun, and when it is over.</summary>
    public static string Words(string key, string english)
    {
        string[] languages = DesktopPlatform.SystemLanguages();
        _ = new World(new() { Draws = false, Platform = new() { Language = languages.FirstOrDefault("en"), OtherLanguages = [.. languages.Skip(1)] } });
        string words = english;
        new LoadableLangText(ZUBSettings.settings.localized_text_path, ZUBSettings.settings.locale_text_format,
            (table, _, _) => words = table?[key, english] ?? english, Languages.DetectLanguage()).LoadAsync();
        return words;
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint style);
}
