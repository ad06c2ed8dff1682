using System.Reflection;

namespace ZUB.Utility;

/// <summary>
/// What a part of the game adds to the developers' menu, and what its method is given: a text to write on, a node that
/// lines up buttons, one that lines up rows, a node and the height that is taken (the new height is returned), nothing.
/// </summary>
public enum HiddenMenuExtension { BuildInfo, Utility, GUILine, GUIBlock, OnClosed }

/// <summary>Marks a static method that adds something to the developers' menu. The highest priority comes first.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class HiddenMenuExtensionAttribute(HiddenMenuExtension type) : Attribute
{
    public HiddenMenuExtension type { get; } = type;
    public int priority { get; init; }

    /// <summary>Calls all methods of a kind. One that fails is logged, and the menu goes on without it.</summary>
    internal static void Call(HiddenMenuExtension kind, Func<object?[]> given, Action<object?>? returned = null)
    {
        foreach (var (method, _) in OwnTypes.Methods<HiddenMenuExtensionAttribute>().Where(m => m.Mark.type == kind).OrderByDescending(m => m.Mark.priority))
        {
            try
            {
                object? result = method.Invoke(null, given());
                returned?.Invoke(result);
            }
            catch (Exception e)
            {
                Log.Error($"Hidden menu attach {kind} extension failed. Target: {method.DeclaringType!.FullName}.{method.Name}", (e as TargetInvocationException)?.InnerException ?? e);
            }
        }
    }
}
