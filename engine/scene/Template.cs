namespace Engine;

/// <summary>
/// Something that is made several times while a scene plays. Each copy is built anew by the same method; a copy made
/// switched off can be filled before it wakes.
/// </summary>
public sealed class Template<T>(string name, Func<Node, T> build)
{
    public string Name => name;

    public T Copy(Node? parent = null, bool on = true)
    {
        var node = new Node(name, parent, false);
        T made = build(node);
        node.On = on;
        return made;
    }
}
