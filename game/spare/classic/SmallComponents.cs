namespace Airport.Classic;

/// <summary>People of a scene in a fixed order: at the customs first the heroine, then the officer.</summary>
public sealed class CharacterHolder1 : Component
{
    static readonly Living<CharacterHolder1> instance = new();
    public static CharacterHolder1? GetInstance() => instance.Value;

    public required Character1[] characters;

    protected override void OnWake() => instance.Value = this;
}

/// <summary>The lizard's shadow has one place for all scenes.</summary>
public sealed class ShadowOfLizardSetter1 : Component
{
    public required Node sizeOfShadow;

    protected override void OnWake() => (sizeOfShadow.LocalPosition, sizeOfShadow.Size) = (new(2.213f, -3.452f, 0), 0.1f);
}

/// <summary>Remembers where its thing lay.</summary>
public sealed class TmpTestScript1 : Component
{
    public Vector3 startPosition { get; private set; }

    protected override void OnWake() => startPosition = Node.Position;
}
