using Engine;

namespace Airport.Classic;

/// <summary>What the passport desk and its officer tell each other.</summary>
public static class ServiceContainer1
{
    sealed class Desk
    {
        public Dictionary<string, Component>? Passports = [];
        public Node? Panel;
        public string? Name;
        public bool IsSlot, IsStamp;
    }

    static readonly PerRun<Desk> desk = new(() => new());

    /// <summary>The panel of the present task.</summary>
    public static Node? Ob_ject { get => desk.Value.Panel; set => desk.Value.Panel = value; }
    /// <summary>Whose passport is wanted.</summary>
    public static string? CurrentPassportName { get => desk.Value.Name; set => desk.Value.Name = value; }
    public static bool IsSlot { get => desk.Value.IsSlot; set => desk.Value.IsSlot = value; }
    public static bool IsStamp { get => desk.Value.IsStamp; set => desk.Value.IsStamp = value; }

    /// <summary>The passports that can be tapped, by the names of their owners.</summary>
    public static Dictionary<string, Component>? GetCollection() => desk.Value.Passports;
    public static void SetContainer(Dictionary<string, Component> passports) => desk.Value.Passports = passports;
    public static void AddObject(string name, Component item) => (desk.Value.Passports ??= [])[name] = item;
    public static void ContainerToNull() => desk.Value.Passports = null;
    public static void Nullable() => desk.Value = new() { Passports = null };
}
