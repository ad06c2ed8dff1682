using SkiaSharp;

namespace Airport;

/// <summary>
/// Chooses for which age the older games are, and opens the shop: <c>--scene Age --set Cabin</c>. The choice is saved.
/// </summary>
[SceneContent("Age", Set = ContentSet.Developer)]
sealed class AgeRoom : SceneBuilder
{
    protected override void Build()
    {
        Camera(5);
        Picture("places/ticket_hall");
        var screen = Screen();
        AddChoice(screen, "2+", -250, 1);
        AddChoice(screen, "5+", 250, 0);
    }

    static void AddChoice(Node screen, string text, float x, int isTwoPlus)
    {
        var button = screen.AddButton("controls/button_wide", () =>
        {
            World.Current.Saved.Set(Fleximo4Parameters.IS_TWO_PLUS_CHOOSEN, isTwoPlus);
            SceneLoader.SwitchToScene(Scenes.DutyFree);
        }, x, name: text);
        button.Node.AddText(text, new() { Size = 80, Colour = SKColors.White });
    }
}
