namespace Airport.Cabin;

/// <summary>The stewardess pushes it in front of her. When she turns round, it rolls over to her other side.</summary>
public sealed class Trolley : Component
{
    /// <summary>Seconds in which it rolls to her other side.</summary>
    const float rolling = 0.8f;
    const float wheelTurn = 360;

    public required Node stewardess;
    /// <summary>It always points to her. Nothing else is turned, so all that lies on the trolley looks as it should.</summary>
    public required Node handle;
    /// <summary>Those that are seen to turn.</summary>
    public Node[] wheels = [];

    float differenceTrolleyAndStewardessByXAxis, side;

    /// <param name="place">Where it stands at first, in front of her.</param>
    /// <param name="look">With a group "handle".</param>
    public static Trolley Add(Node place, Picture look, PersonBase stewardess)
    {
        place.Add(new SortingGroup { Layer = CabinSet.AisleLayer, Order = 60 });
        place.Add(new Sprite(look.Without("handle")));
        var handle = place.AddChild("handle");
        handle.Add(new Sprite(look.Only("handle")) { Order = -1 });
        return place.Add(new Trolley { stewardess = stewardess.Node, handle = handle });
    }

    /// <summary>She pushes it along until she is at a place.</summary>
    /// <param name="seconds">0: at her own pace.</param>
    public static IEnumerator Push(PersonBase stewardess, Vector2 place, float seconds = 0) =>
        stewardess.GetPersonMovement().MoveTo(new(place, 0), null, AnimatorState.Walk_trolley, AnimatorState.Idle1, speed: seconds).WithSteps();

    protected override void OnStart()
    {
        side = Node.Place.X - stewardess.Place.X;
        differenceTrolleyAndStewardessByXAxis = Math.Abs(side);
    }

    protected override void OnLateUpdate()
    {
        bool left = stewardess.IsMirrored;
        float goal = left ? -differenceTrolleyAndStewardessByXAxis : differenceTrolleyAndStewardessByXAxis;
        float most = 2 * differenceTrolleyAndStewardessByXAxis / rolling * Time.Delta;
        side += Math.Clamp(goal - side, -most, most);
        float step = stewardess.Place.X + side - Node.Place.X;
        Node.Place += new Vector2(step, 0);
        foreach (var wheel in wheels) wheel.LocalAngle -= step * wheelTurn;
        handle.Turn = side < 0 ? 0 : 180;
    }
}
