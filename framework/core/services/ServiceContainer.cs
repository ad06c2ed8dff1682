namespace ZUB;

/// <summary>The node that carries the services for the whole run, and the canvas above every scene for those that draw.</summary>
public static class ServiceContainer
{
    const int aboveEverything = 32766;

    static readonly PerRun<Node?> container = new();
    static readonly PerRun<Node?> canvas_container = new();

    public static Node containerObject
    {
        get
        {
            if (container.Value.Alive()) return container.Value;
            return container.Value = new Node("ServiceContainer", World.Current.Scenes.Kept.Root);
        }
    }

    public static Node canvas
    {
        get
        {
            if (canvas_container.Value.Alive()) return canvas_container.Value;
            Node node = CanvasConstructor.CreateCanvas("ServiceCanvas", RenderMode.ScreenSpaceOverlay, aboveEverything);
            node.SetParent(containerObject, stay: false);
            return canvas_container.Value = node;
        }
    }

    /// <summary>A copy of a template below the container; null when there is no such template.</summary>
    public static Node? Instantiate(string template) => Templates.Copy(template, containerObject);
    public static Node? InstantiateUI(string template, bool add_beginning) => Templates.Copy(template, canvas, add_beginning);

    public static T AddComponent<T>() where T : Component, new() => containerObject.Add<T>();
    public static T AddComponentUI<T>() where T : Component, new() => canvas.Add<T>();
}
