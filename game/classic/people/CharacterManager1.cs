/*
 * Keeps characters by name in one shared dictionary, so that scenes can fetch, show and hide them
 * without holding references. CreateAllFamily fills it from the templates and leaves everybody
 * hidden; Activate then shows them one by one. Switching and keeping go through Find, which passes
 * over missing and destroyed characters, so a wrong name does nothing.
 */
namespace Airport.Classic;

/// <summary>A pool of characters that may live longer than a scene.</summary>
public static class CharacterManager1
{
    static readonly PerRun<Dictionary<string, Character1>> objectsCollection = new(() => []);
    static readonly PerRun<bool> isAllFamilyWasMade = new(() => true);

    /// <summary>The family as templates; its members are named like them.</summary>
    static readonly Template<Character1>[] family =
    [
        new("Kavuk", node => ClassicPeople.Add<Kavuk1>(node, "kavuk")), new("Loffa", node => ClassicPeople.Add<Loffa1>(node, "loffa")),
        new("WumpoMama", node => ClassicPeople.Add<WumpoMama1>(node, "mother")), new("WumpoPapa", node => ClassicPeople.Add<WumpoPapa1>(node, "father")),
    ];

    public static IReadOnlyDictionary<string, Character1> ObjectsCollection => objectsCollection.Value;
    public static bool IsAllFamilyWasMade { get => isAllFamilyWasMade.Value; private set => isAllFamilyWasMade.Value = value; }

    public static void CreateAllFamily()
    {
        foreach (var member in family) Add(member.Name, member.Copy(on: false));
        // Hides everybody in the pool, also those a scene has added itself.
        foreach (string name in ObjectsCollection.Keys) Deactivate(name);
        IsAllFamilyWasMade = true;
    }

    /// <summary>One of the parents, unless it is there already.</summary>
    public static void CreateCharacter(string name)
    {
        // The two names are one pattern and bind before the &&, so the check for an existing entry
        // holds for both parents. Other names are ignored.
        if (name is "WumpoPapa" or "WumpoMama" && !ObjectsCollection.ContainsKey(name)) Add(name, family.Single(m => m.Name == name).Copy());
    }

    /// <summary>
    /// A second character under the same name takes the entry over; the former one is neither
    /// hidden nor destroyed.
    /// </summary>
    public static void Add(string name, Character1 obj) => objectsCollection.Value[name] = obj;

    public static void RemoveFromPool(string key)
    {
        // Only the entry goes, the node stays as it is. Removing any name, even an unknown one,
        // marks the family as incomplete until CreateAllFamily runs again.
        objectsCollection.Value.Remove(key);
        IsAllFamilyWasMade = false;
    }

    public static void RemovePers(string name) => RemoveFromPool(name);

    public static void Activate(string name) => Switch(name, true);
    public static void Deactivate(string name) => Switch(name, false);

    static void Switch(string name, bool on) { if (Find(name) is { } who) who.Node.On = on; }
    static Character1? Find(string name) => ObjectsCollection.GetValueOrDefault(name) is { IsDestroyed: false } who ? who : null;

    /// <summary>Lives on when the scene ends.</summary>
    public static void SaveOnScene(Character1 character) => character.Node.Keep();
    /// <inheritdoc cref="SaveOnScene(Character1)"/>
    public static void SaveOnScene(string character) => Find(character)?.Node.Keep();
}
