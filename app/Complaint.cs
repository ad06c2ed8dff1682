using static SDL.SDL3;

namespace Airport.App;

/// <summary>A small window for whoever started the game with a double-click, and so sees nothing that a program writes.</summary>
static unsafe class Complaint
{
    public static void Show(string text)
    {
        // nobody gives options with a double-click; Windows has no console at all then
        if (Environment.GetCommandLineArgs().Length == 1 || Console.OpenStandardError() == Stream.Null)
            SDL_ShowSimpleMessageBox(SDL.SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, AirportGame.Title, text.Replace(". ", ".\n"), null);
    }
}
