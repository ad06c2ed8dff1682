namespace ZUB;

/// <summary>What an editor would keep for itself, beside the settings of the project.</summary>
public class EditorZUBSettingsData;

public static class EditorZUBSettings
{
    /// <summary>null: the running game has no editor.</summary>
    public static EditorZUBSettingsData? settings => null;
}

/// <summary>Marks a field that holds the place of a bundle in the settings.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class BundleIndexAttribute : Attribute;
