namespace FlightControl;

// planes, seen from above with their nose up
partial class FlightControlScene
{
    /// <summary>Large enough for a small finger, and so high above its shadow.</summary>
    const float planeSize = 1.5f, height = 1.4f;

    Template<PlaneController> Plane(string picture) => new(picture, node => BuildPlane(node, picture));

    PlaneController BuildPlane(Node plane, string picture)
    {
        Picture whole = Art(picture);
        bool isHelicopter = picture == "helicopter_red", hasBlades = picture is not ("plane_yellow" or "plane_blue");
        string blades = isHelicopter ? "rotor" : "propeller";
        plane.Tag = picture == "plane_water" ? "blue" : picture[(picture.IndexOf('_') + 1)..];

        var parts = Place("parts", parent: plane);
        parts.Size = planeSize;
        var ring = Picture("ring", order: planeOrder - 1, parent: parts);
        ring.Add(new Turns { speed = 40 });
        ring.On = false;
        var body = Picture("body", hasBlades ? whole.Without(blades) : whole, order: planeOrder, parent: parts).Need<Sprite>();
        body.Lift = height;
        if (hasBlades)
        {
            var turning = Picture(blades, whole.Only(blades), order: planeOrder + 2, parent: parts);
            if (isHelicopter) turning.Add(new Turns { speed = 700 });
        }

        // the night darkens the body: its light shows the colour again
        var light = Place("night light", parent: parts);
        light.On = false;
        Picture("night_light", 0, 0.5f, planeOrder - 1, parent: light);
        Picture("shine", whole.Without(hasBlades ? ["edge", blades] : ["edge"]), order: planeOrder + 1, parent: light).Need<Sprite>().Alpha = 0.8f;

        var tap = Place("tap", parent: body.Node);
        tap.Tag = isHelicopter ? "helicopter" : "plane";
        tap.Add(new Collider { Radius = 0.8f / planeSize });
        tap.Add(new TapPoint());

        var controller = new PlaneController
        {
            CurrentState = isHelicopter ? PlaneController.TypeLand.Helicopter : KindOf(picture switch { "plane_yellow" => "runway_yellow", "plane_water" => "water_lane", _ => "runway" }),
            body = body, ring = ring, tap = tap, Attention = BuildMark(plane), NightLight = light, MoveTarget = Place("ahead", 0, 5, plane),
            Speed = 1.3f, sound = isHelicopter ? "zvyk vertoletika" : "zvyk samoleta",
        };
        var feeler = Place("feeler", parent: plane);
        feeler.Add(new Collider { Radius = 0.3f });
        feeler.Add(new Obstacle { plane = controller });
        return plane.Add(controller);
    }

    /// <summary>Pops up beside a plane that has understood where to go.</summary>
    Animator BuildMark(Node plane)
    {
        var mark = Picture("attention", order: planeOrder + 5, parent: plane);
        mark.Add(new StaysAbove { place = new(0.75f, 0.8f) });
        mark.Size = 0;
        void Pop(float t) => mark.Size = t < 0.15f ? Eases.OutBack(t / 0.15f) : t > 0.85f ? (1 - t) / 0.15f : 1;
        return mark.Add(new Animator { States = new() { ["obstacle"] = new() { Seconds = 1.4f, Show = Pop } } }.On("obstacle", "obstacle"));
    }
}

/// <summary>Stays upright above something that turns.</summary>
sealed class StaysAbove : Component
{
    public required Vector2 place;

    protected override void OnLateUpdate() => (Node.Angle, Node.Place) = (0, Node.Parent!.Place + place);
}

/// <summary>Goes round and round.</summary>
sealed class Turns : Component
{
    /// <summary>Degrees a second.</summary>
    public required float speed;

    protected override void OnUpdate() => Node.LocalAngle = (Node.LocalAngle + speed * Time.Delta) % 360;
}
