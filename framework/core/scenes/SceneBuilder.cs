namespace ZUB;

/// <summary>
/// Builds a scene in code. <see cref="Build"/> only places things: it runs while the old scene still stands, so it
/// asks no saved value and no other scene.
/// </summary>
public abstract class SceneBuilder
{
    /// <summary>The folder below <c>game/</c> whose pictures may be named without a path.</summary>
    protected string Folder { get; private set; } = "";

    protected abstract void Build();

    internal void Build(SceneContentAttribute content)
    {
        Folder = content.Folder;
        Build();
    }

    /// <summary>A bare name is a picture of the scene's own <c>art/</c>, a path one of <c>assets/</c>.</summary>
    protected Picture Art(string name) => name.Contains('/') || Folder.Length == 0 ? name : $"game/{Folder}/art/{name}";

    /// <summary>A node with a picture, named like it.</summary>
    protected Node Picture(string name, float x = 0, float y = 0, int order = 0, string layer = "Default", Node? parent = null) =>
        Picture(Path.GetFileName(name), Art(name), x, y, order, layer, parent);

    protected Node Picture(string name, Picture picture, float x = 0, float y = 0, int order = 0, string layer = "Default", Node? parent = null)
    {
        var node = Place(name, x, y, parent);
        node.Add(new Sprite(picture) { Order = order, Layer = layer });
        return node;
    }

    /// <summary>An empty node: a point to walk to, a parent for others.</summary>
    protected Node Place(string name, float x = 0, float y = 0, Node? parent = null) => new(name, parent) { LocalPosition = new(x, y, 0) };
    protected Node[] Places(string name, params Vector2[] points) => [.. points.Select((p, i) => Place($"{name} {i}", p.X, p.Y))];

    /// <summary>A node with one component.</summary>
    protected T Add<T>(string name, T component) where T : Component => new Node(name).Add(component);

    /// <summary>The camera of the scene.</summary>
    /// <param name="size">Half the height of what is seen, in units.</param>
    protected Camera Camera(float size, SkiaSharp.SKColor? background = null) =>
        Add("Main Camera", new Camera { Size = size, Background = background ?? SkiaSharp.SKColors.White });

    /// <summary>A canvas of 1920 × 1080 for controls.</summary>
    protected Node Screen(string name = "Screen", int order = 0) => Add(name, new Canvas { Order = order }).Node;
}
