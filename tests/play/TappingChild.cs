namespace Tests;

/// <summary>A child that knows nothing of the game. It taps what the hand presses, what stirs, or something else; it never drags or holds.</summary>
sealed class TappingChild
{
    /// <summary>They lead out of the game, or begin it anew.</summary>
    static readonly string[] waysOut = ["map", "pause", "menu", "book", "goToMenu", "play on"];

    sealed record Thing(Node Node, Vector2 Place)
    {
        readonly Matrix3x2 before = Node.Matrix;
        /// <summary>It swells, shrinks or shakes: "take me!"</summary>
        public bool Stirs => Node.Alive() && Node.Matrix with { Translation = before.Translation } != before;
    }

    readonly World world;
    readonly Finger finger;
    readonly Random random;
    SeenHand? hand;

    public TappingChild(World world, int seed)
    {
        (this.world, finger, random) = (world, new(world), new(seed));
        // where the hand has pressed its eyes stay for a while, wherever that goes then
        finger.OnFrame = () => hand = SeenHand.In(world) is not { } now ? null : hand is { Presses: true } && random.Next(60) > 0 ? hand : now;
    }

    /// <returns>False: there was nothing to tap.</returns>
    public bool DoSomething()
    {
        finger.Wait(0.5);
        var things = Look();
        Thing? stirs = null;
        finger.Until(() => hand != null || (stirs = things.Find(t => t.Stirs)) != null, random.NextDouble());
        var wanted = random.Next(4) == 0 ? null : hand?.Tip ?? stirs?.Place;
        if ((wanted ?? (things.Count > 0 ? things[random.Next(things.Count)].Place : null)) is not { } place) return false;
        finger.Press(place);
        finger.Wait(0.1);
        finger.Release();
        return true;
    }

    /// <summary>What it finds on the screen, looking here and there.</summary>
    List<Thing> Look()
    {
        var view = world.Screen.View;
        var found = new List<Thing>();
        for (int i = 0; i < 40; i++)
        {
            var place = new Vector2(random.NextSingle() * view.Width, random.NextSingle() * view.Height);
            if (world.Input.Under(place, out _) is { } node && !waysOut.Contains(node.Name) && !found.Exists(t => t.Node == node)) found.Add(new(node, place));
        }
        return found;
    }
}
