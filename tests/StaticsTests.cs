using System.Reflection;
using System.Runtime.CompilerServices;
using Engine;
using ZUB;

namespace Tests;

/// <summary>Tests play many games in one process: nothing of a run may hide in a plain static.</summary>
public class StaticsTests
{
    // what is the same for every game: content that was read once, and the game of a thread itself
    static readonly string[] shared = ["World.current", "World.slots", "OwnTypes.all", "Log.Written", "Decoder.bytes"];

    [Fact]
    public void No_static_keeps_the_state_of_a_run()
    {
        Assembly[] own = [typeof(World).Assembly, typeof(GameRun).Assembly, Assembly.Load("Game")];
        var found =
            from type in own.SelectMany(a => a.GetTypes())
            where !type.IsDefined(typeof(CompilerGeneratedAttribute)) && !type.Name.Contains('<')
            from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            where !field.IsLiteral && !field.IsInitOnly && !field.IsDefined(typeof(CompilerGeneratedAttribute))
            let name = $"{type.Name}.{field.Name}"
            where !shared.Contains(name)
            select name;
        Assert.Empty(found);
    }
}
