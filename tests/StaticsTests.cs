using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tests;

/// <summary>Tests play many games in one process: nothing of a run may hide in a plain static.</summary>
public class StaticsTests
{
    static readonly string[] shared =
    [
        // the game of a thread itself, and how many values each game keeps
        "World.current", "World.slots",
        // content that was read once, for all games and threads
        "Pictures.files", "Pictures.pictures", "Painter.filters", "SystemLetters.words", "Costume.known", "PuppetKind.known",
        "PieceSheets.entries", "Decoder.queue", "Decoder.known", "Decoder.byUse", "Decoder.bytes",
        // what the program's own types are
        "OwnTypes.all", "MomentsOf.known",
        // the log is one for the whole program
        "Log.Written", "Log.said",
        // remembered for a component, and forgotten with it
        "LayerSorter._defaultSpritesOrders",
    ];

    [Fact]
    public void No_static_keeps_the_state_of_a_run()
    {
        Assembly[] own = [typeof(World).Assembly, typeof(GameRun).Assembly, Assembly.Load("Game")];
        var found =
            from type in own.SelectMany(a => a.GetTypes())
            where !type.Name.Contains('<')      // lambdas that the compiler keeps
            from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            where !field.IsLiteral && (!field.IsInitOnly || CanChange(field.FieldType))
            select $"{type.Name}.{field.Name}";
        Assert.Empty(found.Except(shared));
    }

    /// <summary>A constant table is declared as an array or by a read-only interface.</summary>
    static bool CanChange(Type type) =>
        type.IsSubclassOf(typeof(Component)) || type == typeof(Node) || type == typeof(Signal)
        || (type.IsGenericType && (type.GetGenericTypeDefinition() is var kind && (kind == typeof(Signal<>) || kind == typeof(SafeEvent<>) || kind == typeof(ConditionalWeakTable<,>))))
        || (!type.IsArray && !type.IsInterface && type != typeof(string) && typeof(IEnumerable).IsAssignableFrom(type));
}
