using SkiaSharp;

namespace Tests;

public class CanvasConstructorTests
{
    readonly World world = new(new() { Draws = false });
    readonly Finger finger;

    public CanvasConstructorTests() => finger = new(world);

    int EventSystems => world.Scenes.Active.All<EventSystem>(alsoInactive: true).Count();

    [Fact]
    public void Canvases_share_one_event_system_which_can_close_the_game_to_fingers()
    {
        Node scene = CanvasConstructor.CreateCanvas("scene", RenderMode.ScreenSpaceOverlay, 3);
        Node simple = CanvasConstructor.CreateSimpleCanvas();
        Assert.Equal((1, 3, -500), (EventSystems, scene.Need<Canvas>().Order, simple.Need<Canvas>().Order));

        int taps = 0;
        CanvasConstructor.AddButton(simple, "Enter", () => taps++);
        EventSystem.current!.Enabled = false;
        finger.Tap("Button");
        Assert.Equal(0, taps);
        EventSystem.current.Enabled = true;
        finger.Tap("Button");
        Assert.Equal(1, taps);

        // One that dies while it is switched off leaves nobody deaf.
        EventSystem.current.Enabled = false;
        EventSystem.current.Node.Destroy();
        world.Frame();
        finger.Tap("Button");
        Assert.Equal(2, taps);
        CanvasConstructor.CreateEventSystemIfNotExist();
        Assert.Equal(1, EventSystems);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_toggle_shows_its_first_value_but_tells_only_changes(bool isOn)
    {
        var heard = new List<bool>();
        Toggle toggle = CanvasConstructor.AddToggle(CanvasConstructor.CreateSimpleCanvas(), "Debug", isOn, (_, on) => heard.Add(on));
        Frame flag = toggle.Image!.Node.Frame!;
        (float, SKColor) on = (0, new(150, 220, 160)), off = (0.5f, new(215, 160, 160));
        Assert.Equal(isOn ? on : off, (flag.AnchorMin.X, toggle.Image.Colour));
        Assert.Empty(heard);
        finger.Tap("Toggle");
        Assert.Equal([!isOn], heard);
        Assert.Equal(isOn ? off : on, (flag.AnchorMin.X, toggle.Image.Colour));
        Assert.Equal(50, flag.FullSize.X);
    }

    [Fact]
    public void Lines_and_lists_lie_where_they_are_told()
    {
        var built = new CanvasConstructor("Window");
        Assert.Equal(ServiceContainer.canvas, built.baseObject.Parent);
        Vector2 size = built.baseTran.FullSize;
        Assert.Equal(600, size.Y, 0.1f);

        Node line = CanvasConstructor.AddHorizontal(built.baseObject, 70, 100);
        foreach (string name in new[] { "a", "b" }) CanvasConstructor.AddButton(line, name, () => { });
        Node content = CanvasConstructor.AddRectView(built.baseObject, 900, out Node view);
        view.NeedFrame().Size = new(300, 200);
        world.Frame();
        Assert.Equal((size.X, 70), (line.Frame!.FullSize.X, line.Frame.FullSize.Y));
        Assert.Equal(size.Y / 2 - 100, line.LocalPosition.Y, 0.1f);
        Assert.All(line.Children, button => Assert.Equal((size.X - 20) / 2, button.Frame!.FullSize.X, 0.1f));
        Assert.Equal((new Vector2(300, 900), 1f), (content.Frame!.FullSize, view.Need<ScrollView>().VerticalPosition));
    }
}
