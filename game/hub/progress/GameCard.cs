using System.Reflection;

namespace Airport;

/// <summary>How "level_finger" follows a finished game.</summary>
public enum FingerRule
{
    /// <summary>It moves on only when this game is the next one.</summary>
    OneByOne,
    /// <summary>It jumps to this game together with the highest finished level.</summary>
    WithTheHighest,
    Stays,
}

/// <summary>
/// What a mini-game is to the others. One record, a static of the game's scene class, says it all: the ring of signs, the
/// well-done card, the finish step and the idle launch read it from there. A new game only needs a place in the ring.
/// <code>static readonly GameCard Card = new() { Scene = Scenes.Scene10, Level = 8, Coins = 25, Sign = "things/sign_passport" };</code>
/// </summary>
public sealed record GameCard
{
    /// <summary>The scene that the sign on the map opens.</summary>
    public required Scenes Scene { get; init; }
    /// <summary>How far a child is who has finished this game, from 1; 0: the game leaves the levels alone.</summary>
    public int Level { get; init; }
    public required int Coins { get; init; }
    /// <summary>The sign, also shown on the well-done card.</summary>
    public required Picture Sign { get; init; }
    /// <summary>Further scenes under whose name this game may report its end.</summary>
    public Scenes[] AlsoReports { get; init; } = [];
    public FingerRule Finger { get; init; }
    public bool CountsAvtoPlane { get; init; } = true;
    public bool SetsHint { get; init; } = true;
    /// <summary>"scenes_after_complete" grows only where there are no ads.</summary>
    public bool CountsOnlyWithoutAds { get; init; }
    /// <summary>A game launched as a random level leaves the hint alone.</summary>
    public bool HintOnlyInNormalLaunch { get; init; }
    /// <summary>What else the game remembers when it was finished in a normal launch.</summary>
    public Action<SavedValues>? AtFinish { get; init; }

    public bool Reports(Scenes scene) => scene == Scene || AlsoReports.Contains(scene);

    /// <summary>All games there are, found by their records.</summary>
    public static IReadOnlyList<GameCard> All => all.Value;

    public static GameCard? Of(Scenes scene) => All.FirstOrDefault(c => c.Reports(scene));

    // the scene class of a game holds its record
    static readonly Lazy<GameCard[]> all = new(() => [.. (
        from type in OwnTypes.All
        where type.IsDefined(typeof(SceneContentAttribute), false)
        from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
        where field.FieldType == typeof(GameCard)
        select (GameCard)field.GetValue(null)!).OrderBy(c => c.Level)]);
}
