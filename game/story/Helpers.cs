/// <summary>Finds things by name, also those that are switched off or outlive their scenes.</summary>
public static class Helpers
{
    static IEnumerable<Node> All => World.Current.Scenes.Loaded.Append(World.Current.Scenes.Kept).SelectMany(s => s.Root.Tree());

    public static Node? Find(string name) => All.FirstOrDefault(n => n.Name == name);
    public static T? Find<T>(string name) where T : class => All.Where(n => n.Name == name).Select(n => n.Get<T>()).FirstOrDefault(c => c != null);
    /// <summary>All with this in their names.</summary>
    public static Node[] FindAll(string name) => [.. All.Where(n => n.Name.Contains(name))];
}
