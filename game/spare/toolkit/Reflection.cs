using System.Reflection;

namespace Brask;

/// <summary>Finds and makes objects by their type.</summary>
public class Reflection
{
    public static TInstanceType CreateInstance<TInstanceType>(params object?[] parameters) => (TInstanceType)Activator.CreateInstance(typeof(TInstanceType), parameters)!;

    /// <summary>All classes of the game that derive from T, directly or not.</summary>
    public static Type[] GetInheritorsTypes<T>() => GetInheritorsTypes(typeof(T));
    /// <inheritdoc cref="GetInheritorsTypes{T}"/>
    public static Type[] GetInheritorsTypes(Type checkedType) => [.. OwnTypes.All.Where(t => t.IsClass && t.IsSubclassOf(checkedType))];

    /// <summary>One new object of each of them.</summary>
    public static T[] GetInheritorsInstances<T>() => [.. GetInheritorsTypes<T>().Select(t => (T)Activator.CreateInstance(t)!)];

    public static TValueType GetPrivateField<TObjType, TValueType>(TObjType obj, string fieldName)
    {
        var field = typeof(TObjType).GetField(fieldName, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly);
        return (TValueType)(field ?? throw new MissingFieldException(typeof(TObjType).Name, fieldName)).GetValue(obj)!;
    }
}
