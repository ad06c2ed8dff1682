/*
 * Builds the plane from groups of one picture, each part a child node with its own sprite order,
 * so that wheels, fans and smoke can be moved apart from the body. The constructor layers from far
 * to near: engines 4 and 3, far wing, wheels, body, engines 2 and 1, near wing.
 */
using Airport.Cabin;

namespace Airport.TakeOff;

/// <summary>The family's plane from the side, with wheels that can be pulled up and four engines that turn and smoke.</summary>
sealed class EveningPlane
{
    static readonly Picture look = "game/cabin/take_off/art/plane_side";

    public Node Node { get; }
    public Node Wheels { get; }
    public Animator[] Engines { get; } = new Animator[4];
    public Particles[] Smoke { get; } = new Particles[4];

    public EveningPlane(Node place, float size)
    {
        Node = place;
        Node.Size = size;
        Node.Add(new SortingGroup { Order = 10 });
        AddEngine(4, 0);
        AddEngine(3, 0);
        Part(4, "wing-far", "tail-far");
        Wheels = Part(5, "wheels");
        Part(6, "fin", "body", "windows", "passengers", "cockpit", "face", "tail-near");
        AddEngine(2, 7);
        AddEngine(1, 10);
        Part(13, "wing-near");
    }

    Node Part(int order, params string[] groups)
    {
        var part = new Node(groups[0], Node);
        part.Add(new Sprite(look.Only(groups)) { Order = order });
        return part;
    }

    /// <summary>
    /// An engine takes three orders: smoke at order, the engine one above, the fan two above.
    /// Engine 2 begins at 7 and fills 7 to 9, so engine 1 begins at 10. Arrays count from zero:
    /// engine 4 is at index 3.
    /// </summary>
    void AddEngine(int number, int order)
    {
        var engine = Part(order + 1, "engine-" + number);
        Engines[number - 1] = engine.AddFan(look, number, number <= 2 ? new(0.12f, 0.36f) : new(0.08f, 0.25f), order + 2);
        Smoke[number - 1] = engine.AddSmoke(look, number, size: 0.65f, rate: 9, order);
    }
}
