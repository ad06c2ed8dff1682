/*
 * Offers two panels, each a dropdown with two buttons. The dropdowns are made here without
 * options; DeveloperCanvasController and ForTovikLoader fill them on waking and read or store the
 * choice. The buttons call methods of these components directly.
 */
using AirPortNew.DeveloperScene;
using SkiaSharp;

namespace Airport;

/// <summary>Opens scenes in ways in which no child can: any of them at once, and the older boarding with another hint.</summary>
[SceneContent("Launcher", Set = ContentSet.Developer)]
sealed class LauncherRoom : SceneBuilder
{
    static readonly TextStyle words = new() { Size = 36, Colour = SKColors.Black, BestFit = true };

    protected override void Build()
    {
        Camera(5);
        Picture("places/ticket_hall");
        var screen = Screen();

        var scenes = Panel(screen, "scenes", 160);
        var picker = scenes.Add(new DeveloperCanvasController { drop = Choice(scenes, "scene") });
        // The scene name is read from the dropdown at the click, so the latest choice counts.
        Button(scenes, "open", 340, picker.ClickCommonSceneButton);
        Button(scenes, "quit", 570, scenes.Add(new FP_EXIT()).OnClikck);

        var boarding = Panel(screen, "boarding", -60);
        var loader = boarding.Add(new ForTovikLoader { drop = Choice(boarding, "hint") });
        // ClickTwoPlus switches off the node of its loader, and with it this whole boarding panel.
        Button(boarding, "2+", 340, loader.ClickTwoPlus);
        Button(boarding, "exit", 570, loader.Exit);
    }

    static Node Panel(Node screen, string name, float y) => screen.AddFrame(name, 1400, 120, 0, y);

    static Dropdown Choice(Node panel, string name)
    {
        // The box reaches from -590 to 210 in a panel 1400 wide, which leaves the right side for
        // the buttons at 340 and 570.
        var box = panel.AddFrame(name, 800, 90, -190);
        box.Add(new Image { Colour = SKColors.White, Round = 12 });
        return box.Add(new Dropdown { Caption = box.AddText("", words, 12) });
    }

    static void Button(Node panel, string text, float x, Action click) =>
        panel.AddButton("controls/button_wide", click, x, 0, 0.5f, text).Node.AddText(text, words with { Colour = SKColors.White });
}
