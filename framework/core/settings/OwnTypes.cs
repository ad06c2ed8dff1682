using System.Reflection;

namespace ZUB;

/// <summary>
/// The types of the game and its framework, for everything that is found by a mark in place of a list: scenes,
/// start-up hooks, templates, offers. Looked through once a program.
/// </summary>
public static class OwnTypes
{
    static readonly Lock gate = new();
    static Type[]? all;

    /// <summary>All types of the loaded assemblies that build on the framework, the framework included.</summary>
    public static IReadOnlyList<Type> All
    {
        get { lock (gate) return all ??= Find(); }
    }

    /// <summary>Static methods with a mark.</summary>
    public static IEnumerable<(MethodInfo Method, T Mark)> Methods<T>() where T : Attribute =>
        from type in All
        from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        let mark = method.GetCustomAttribute<T>()
        where mark != null
        select (method, mark);

    static Type[] Find()
    {
        var own = typeof(OwnTypes).Assembly;
        string name = own.GetName().Name!;
        // what the program refers to may not be loaded yet
        var known = new Dictionary<string, Assembly>();
        void Add(Assembly a)
        {
            if (a.IsDynamic || !known.TryAdd(a.FullName!, a)) return;
            foreach (var r in a.GetReferencedAssemblies())
                if (!r.Name!.StartsWith("System") && !r.Name.StartsWith("Microsoft") && !r.Name.StartsWith("SkiaSharp"))
                    try { Add(Assembly.Load(r)); }
                    catch (Exception e) when (e is IOException or BadImageFormatException) { }
        }
        Add(Assembly.GetEntryAssembly() ?? own);
        foreach (var a in AppDomain.CurrentDomain.GetAssemblies()) Add(a);
        return [.. known.Values.Where(a => a == own || a.GetReferencedAssemblies().Any(r => r.Name == name)).SelectMany(a => a.GetTypes())];
    }
}
