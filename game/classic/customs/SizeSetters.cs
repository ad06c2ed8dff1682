namespace Airport.Classic.Customs;

/// <summary>How much room a thing gets in the suitcase and on its place. The game of taps asks; in the others all things have one scale.</summary>
public interface ISizeSetter1
{
    Vector2 GetSizeOfCommonItem(string name);
}

public abstract class ASizeSetter1 : ISizeSetter1
{
    static readonly Vector2 usual = new(90);
    readonly Dictionary<string, Vector2> item = [];

    protected ASizeSetter1()
    {
        SetSize();
        FillForbidden();
    }

    protected abstract void SetSize();

    void FillForbidden()
    {
        Set(75, 81, "saberOfPirat", "saberShadow");
        Set(86, 60, "pistole", "pistoleShadow");
        Set(43, 92, "bottleThree", "bottleShadow");
        Set(90, 87, "lizard", "lizardShadow", "parrot", "parrotShadow");
    }

    protected void Set(float width, float height, params string[] names)
    {
        foreach (string name in names) item[name] = new(width, height);
    }

    public Vector2 GetSizeOfCommonItem(string name) => item.GetValueOrDefault(name, usual);
}

/// <summary>For the things of the customs, and for their shadows.</summary>
public sealed class NewVersionSizeSetter1 : ASizeSetter1
{
    protected override void SetSize()
    {
        foreach (var (name, width, height) in new (string, float, float)[]
        {
            ("alarmСlock", 84, 89), ("ball", 78, 78), ("bear", 74, 94), ("binoculars", 84, 86), ("camera", 87, 68), ("markers", 94, 74),
            ("dress", 76, 90), ("hat", 94, 62), ("laptop", 94, 72), ("necklace", 91, 70), ("newspaper", 88, 94), ("notebook", 84, 91),
            ("panama", 88, 60), ("passports", 94, 68), ("phone", 50, 91), ("rubberRing", 94, 86), ("ship", 89, 92), ("shoes", 91, 70),
            ("shorts", 84, 69), ("shovel", 82, 94), ("suit", 100, 100), ("sunglasses", 90, 45), ("swimsuit", 52, 92), ("towel", 80, 70),
            ("toyСar", 88, 66), ("umbrella", 92, 88),
        }) Set(width, height, name, name + "Shadow");
    }
}

/// <summary>For the things of the packing game, which have numbers.</summary>
public sealed class OldVersionSizeSetter1 : ASizeSetter1
{
    protected override void SetSize()
    {
        (string Name, float Width, float Height)[] sizes =
        [
            ("camera", 96, 78), ("phone", 51, 98), ("ball", 83, 83), ("bear", 78, 100), ("binoculars", 90, 91),
            ("markers", 100, 78), ("dress", 81, 96), ("alarmСlock", 83, 95), ("laptop", 100, 77), ("necklace", 89, 85),
            ("hat", 102, 66), ("newspaper", 94, 100), ("notebook", 90, 97), ("panama", 94, 64), ("passports", 110, 80),
            ("umbrella", 121, 56), ("rubberRing", 104, 95), ("ship", 95, 98), ("shoes", 95, 86), ("shorts", 90, 74),
            ("shovel", 87, 100), ("suit", 98, 103), ("towel", 97, 62), ("sunglasses", 95, 50), ("toyСar", 95, 50),
        ];
        for (int i = 0; i < sizes.Length; i++) Set(sizes[i].Width, sizes[i].Height, $"obj_{i}", $"obj x-ray_{i}", sizes[i].Name);
    }
}
