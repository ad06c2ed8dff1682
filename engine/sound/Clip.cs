namespace Engine;

/// <summary>
/// One sound of the game: a voice line, an effect or a melody. It knows its length without opening the file, so that
/// a wait for a voice costs nothing and works without a sound card.
/// </summary>
public sealed class Clip(string key, double length, string folder)
{
    /// <summary>The path below assets/sounds without its ending, such as "en/MultiLanguage/hp-1".</summary>
    public string Key { get; } = key;

    /// <summary>The last part of the key: "hp-1".</summary>
    public string Name { get; } = key[(key.LastIndexOf('/') + 1)..];

    /// <summary>Seconds at normal pitch.</summary>
    public double Length { get; } = length;

    /// <summary>Whether somebody who says "hp-1" or "MultiLanguage/hp-1" means this clip.</summary>
    public bool IsCalled(string name) =>
        Key.EndsWith(name, StringComparison.OrdinalIgnoreCase) && (Key.Length == name.Length || Key[^(name.Length + 1)] == '/');

    internal string File => Path.Combine(folder, Key + ".ogg");

    public override string ToString() => Key;
}
