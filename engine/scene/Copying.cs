namespace Engine;

/// <summary>
/// Copies of things that stand in a scene. Whoever builds a thing several times takes a <see cref="Template{T}"/>.
/// </summary>
public static class Copying
{
    /// <summary>
    /// A second one below another node, with all that hangs below it. What its components keep to themselves starts anew;
    /// what names a part of the thing names that part of the copy. When something cannot be copied, nothing stays.
    /// </summary>
    public static Node Copy(this Node source, Node? parent)
    {
        var copy = new Node(source.Name, parent, on: false);
        var twins = new Dictionary<object, object>();
        try
        {
            Fill(copy, source, twins);
            foreach (var component in twins.Values.OfType<Component>())
                foreach (var member in Members(component.GetType()))
                    if (member.Get(component) is { } named && twins.TryGetValue(named, out var twin)) member.Set(component, twin);
        }
        catch
        {
            copy.Destroy();
            throw;
        }
        copy.On = source.On;
        return copy;
    }

    static void Fill(Node copy, Node source, Dictionary<object, object> twins)
    {
        twins[source] = copy;
        copy.Tag = source.Tag;
        if (copy.Get<BonePoint>() == null)
            (copy.LocalPosition, copy.Scale, copy.Turn, copy.LocalAngle) = (source.LocalPosition, source.Scale, source.Turn, source.LocalAngle);
        foreach (var component in source.Components)
            if (component is not BonePoint) twins[component] = component.CopyTo(copy);
        foreach (var child in source.Children.ToArray())
        {
            // a hand belongs to the person: what lies in it lies in the copy's hand
            var twin = child.Get<BonePoint>() != null && copy.Get<FigureRenderer>() is { } person ? person.Bone(child.Name) : new Node(child.Name, copy, on: false);
            Fill(twin, child, twins);
            twin.On = child.On;
        }
    }

    /// <summary>Adds a component of the same kind to a node, with all that one can set from outside. It wakes when it is filled.</summary>
    public static T CopyTo<T>(this T source, Node node) where T : Component =>
        node.Add((T)source.Twin(), copy => { foreach (var member in Members(source.GetType())) member.Set(copy, member.Get(source)); });

    readonly record struct Member(Func<object, object?> Get, Action<object, object?> Set);

    static IEnumerable<Member> Members(Type type)
    {
        foreach (var field in type.GetFields())
            if (field is { IsStatic: false, IsInitOnly: false }) yield return new(field.GetValue, field.SetValue);
        foreach (var property in type.GetProperties())
            if (property is { GetMethod: { IsStatic: false, IsPublic: true }, SetMethod.IsPublic: true } && property.GetIndexParameters().Length == 0)
                yield return new(property.GetValue, property.SetValue);
    }
}
