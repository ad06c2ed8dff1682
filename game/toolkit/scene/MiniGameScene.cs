using SkiaSharp;

namespace Airport;

/// <summary>
/// Base of every mini-game's scene: the camera, the way back to the map, the pause. A game adds its places, its people
/// and its controller.
/// </summary>
public abstract class MiniGameScene : SceneBuilder
{
    // where a hall is still growing, the widest windows see a strip beside it: it looks like more wall
    static readonly SKColor wall = new(0xFFFFE7CA);

    /// <summary>Wide windows see all of the height, and more to the sides; narrow ones see a little more above and below.</summary>
    internal static readonly SmartAspectRatio.Aspect[] Aspects = [new(16, 9, 0), new(17, 10, 2), new(16, 10, 2), new(3, 2, 1), new(4, 3, 1)];

    /// <summary>Half the height of the view, in units.</summary>
    protected virtual float CameraSize => 5;

    /// <summary>The pause button, from the upper left corner, or with a negative x from the upper right one; null: the scene has one of its own.</summary>
    protected virtual Vector2? PausePlace => new(-78, 78);

    /// <summary>Where the ways out lead: for most games the map.</summary>
    protected virtual Scenes Home => Scenes.MapNew;

    /// <summary>What the child sees through; for films, zooms and whatever follows the view.</summary>
    protected Camera View { get; private set; } = null!;

    /// <summary>The button back to <see cref="Home"/>.</summary>
    protected Node Exit { get; private set; } = null!;

    protected sealed override void Build()
    {
        // a wide window shows more at the sides and never cuts feet off; the pictures of the halls are as wide as the widest view
        View = Camera(CameraSize, wall);
        View.Node.Add(new SmartAspectRatio { aspects = Aspects });
        Exit = Screen("Exit", 10).AddButton("controls/button_map", x: 78, y: -78, scale: 0.75f, name: "map", anchor: new(0, 1)).Node;
        Exit.Add(new ButtonClickSound());
        var map = Exit.Add(new GoToMenuController { home = Home });
        Exit.Need<Button>().Clicked.Add(map, map.GoToMap);
        BuildGame();
        AddPause(map.GoToMapFromPause);
    }

    protected abstract void BuildGame();
    protected virtual void AddPause(Action goHome) => PauseCard.Add(goHome, PausePlace);

    /// <summary>Somebody of <c>assets/people</c>, standing at a place and looking right.</summary>
    protected PersonBase Person(string costume, PersonType type, float x, float y, int order = 0, string layer = "Default", float size = 1, bool facesLeft = false, string name = "") =>
        PersonBase.Add(Place(name.Length > 0 ? name : costume, x, y), costume, type, order, layer, size, facesLeft);
}
