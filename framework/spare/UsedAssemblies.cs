namespace ZUB.Utility;

/// <summary>Types by the name of the code module they belong to.</summary>
public static class UsedAssemblies
{
    public const string game = "Game", gameEditor = "Game-Editor", adsEditor = "ZUB.ADS-Editor", assetBundles = "ZUB.AssetBundles",
        assetBundlesEditor = "ZUB.AssetBundles-Editor", videoModule = "ZUB.VideoModule";

    /// <summary>An empty list when there is no such module.</summary>
    public static IReadOnlyList<Type> TryGetTypes(string assembly_name) => [.. OwnTypes.All.Where(t => t.Assembly.GetName().Name == assembly_name)];
    public static Type? TryGetType(string assembly_name, string type_name) => TryGetTypes(assembly_name).FirstOrDefault(t => t.FullName == type_name);
}
