namespace Brask.Extenders;

public static class ComponentExtender
{
    /// <summary>Adds a component of the same kind to another node, with all that one can set from outside.</summary>
    public static T CopyComponent<T>(this T source, Node destination) where T : Component
    {
        var type = source.GetType();
        var copy = (T)Activator.CreateInstance(type)!;
        foreach (var field in type.GetFields())
            if (field is { IsStatic: false, IsInitOnly: false }) field.SetValue(copy, field.GetValue(source));
        foreach (var property in type.GetProperties())
            if (property.GetMethod is { IsStatic: false, IsPublic: true } && property.SetMethod is { IsPublic: true } && property.GetIndexParameters().Length == 0)
                property.SetValue(copy, property.GetValue(source));
        return destination.Add(copy);
    }
}
