using System.Reflection;

namespace ZUB;

/// <summary>
/// Marks a static method that builds something the framework looks up by name, such as the curtain "FadeScreen".
/// The method gets an empty, switched-off node and fills it: <c>[Template("FadeScreen")] static void Build(Node root)</c>
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class TemplateAttribute(string path) : Attribute
{
    public string Path => path;
}

public static class Templates
{
    static readonly Lazy<Dictionary<string, MethodInfo>> all = new(() =>
        OwnTypes.Methods<TemplateAttribute>().ToDictionary(t => t.Mark.Path, t => t.Method));

    /// <summary>A new copy below a parent; null when there is no such template.</summary>
    /// <param name="first">It becomes the first child: drawn below the others.</param>
    public static Node? Copy(string path, Node parent, bool first = false)
    {
        if (!all.Value.TryGetValue(path, out var build)) return null;
        var root = new Node(path, parent, false);
        if (first) root.SiblingIndex = 0;
        build.Invoke(null, [root]);
        root.On = true;
        return root;
    }
}
