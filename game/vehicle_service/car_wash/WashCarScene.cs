using Airport.VehicleService;

/// <summary>The car wash: a truck full of mud, a hose, two brushes and a fan.</summary>
[SceneContent(Scenes.WashCar, Folder = "vehicle_service/car_wash")]
sealed class WashCarScene : ServiceScene
{
    /// <summary>Orders, back to front.</summary>
    const int onFloor = 10, foam = 20, drops = 30, pipe = 31, tools = 40;

    /// <summary>The truck stands a little to the left: the fan needs its room.</summary>
    const float middle = -0.8f, floor = -3.4f;

    protected override void BuildGame()
    {
        var tunnel = Art("tunnel");
        Picture("tunnel", tunnel.Without("pipe"));
        Picture("pipe", tunnel.Only("pipe"), order: pipe);

        var hose = BuildHose();
        var (scrubs, rinses) = (BuildBrush("wash brush", "brush_foam"), BuildBrush("water brush", "brush_water"));
        var washCloth = scrubs.Node.Add(new WashCloth { head = scrubs.Node, headHalf = scrubs.Half, bristles1 = scrubs.One, bristles2 = scrubs.Two });
        var brushFinal = rinses.Node.Add(new BrushFinal { head = rinses.Node, headHalf = rinses.Half, bristles1 = rinses.One, bristles2 = rinses.Two });
        var fan = BuildFan();
        var controller = Add("Game", new WashController
        {
            bubbles = BuildBubbles(), _rain = BuildRain(), _pistol = hose, _washCloth = washCloth, _brushFinal = brushFinal, _flow = fan, _explotion = BuildCelebration(),
        });
        BuildTruck(controller);
        var hand = Add("hand with tools", new FingerWash { pistol = hose, washCloth = washCloth, finger = Hand("finger") });
        Add("pointer of the stages", new WashTutorial { controller = controller, Positions = [null, null, Place("pointer place", -6.59f, -0.33f), null], pointer = hand });
        WinDisplay();
    }

    PointingHand Hand(string name, Node? parent = null)
    {
        var hand = Place(name, parent: parent);
        hand.On = false;
        return hand.Add(new PointingHand());
    }

    // ---- the truck and what lies on it

    void BuildTruck(WashController controller)
    {
        Picture whole = Art("truck"), mud = Art("mud");
        var truck = Place("truck", middle, floor);
        var body = Picture("body", whole, order: onFloor, parent: truck).Get<Sprite>()!;
        var happy = Picture("happy", whole.Only("face"), order: onFloor + 1, parent: truck);
        happy.On = false;
        var dirty = Picture("dirty", whole.Only("face").With("face:dirty"), order: onFloor + 1, parent: truck);
        foreach (string wheel in new[] { "wheel-left", "wheel-right" }) Wheel(whole, wheel, onFloor + 5, truck).Add(new Rolls { radius = 0.7f });

        // each layer: its edge, and its splashes in two pictures
        Node Mud(int layer, int splashes)
        {
            var edge = Picture($"mud-{layer}", mud.Only($"mud-{layer}-edge"), order: onFloor + 1 + layer, parent: truck);
            string[] names = [.. "abcdefg".Take(splashes).Select(s => $"mud-{layer}-{s}")];
            Picture("splash", mud.Only(names[0]), order: onFloor + 1 + layer, parent: edge);
            Picture("more", mud.Only(names[1..]), order: onFloor + 1 + layer, parent: edge);
            return edge;
        }
        truck.Add(new DirtWash { controller = controller, look = whole.Without("wheels", "face"), body = body, StagesDirt = [Mud(1, 3), Mud(2, 3), Mud(3, 5)], happy = happy, dirty = dirty });
    }

    /// <summary>Thirty, row by row; together they cover the truck.</summary>
    BubbleWash[] BuildBubbles()
    {
        (float Y, float From, int Count)[] rows = [(0.95f, -3.9f, 5), (0, -4.3f, 7), (-0.95f, -3.8f, 8), (-1.9f, -4.3f, 8), (-2.6f, -1, 2)];
        return [.. from row in rows
                   from i in Enumerable.Range(0, row.Count)
                   select BuildBubble(middle + row.From + 1.17f * i, row.Y + 0.12f * MathF.Sin(i * 2.4f + row.Y))];
    }

    BubbleWash BuildBubble(float x, float y)
    {
        var whole = Art("bubble");
        var bubble = Place("bubble", x, y);
        (Node Grows, Node Look) Layer(string name, Picture look, int order)
        {
            var grows = Place(name, parent: bubble);
            grows.Size = 0;
            return (grows, Picture("look", look, order: order, parent: grows));
        }
        var (suds, sudsLook) = Layer("foam", whole, foam + 1);
        var (water, waterLook) = Layer("water", whole.With("bubble:water"), foam);
        // no two look and wobble alike
        (sudsLook.Get<Sprite>()!.FlipX, sudsLook.LocalAngle) = (MathF.Sin(5 * x) > 0, 25 * MathF.Sin(9 * x + y));
        float Wave(float t) => MathF.Sin(t * MathF.Tau + x + 2 * y);
        var wobbles = bubble.Add(new Animator
        {
            States = new()
            {
                ["BubbleAnim"] = new() { Seconds = 1.6f, Loop = true, Show = t => sudsLook.Scale = new(1 + 0.05f * Wave(t), 1 - 0.05f * Wave(t)) },
                ["WaterAnim"] = new() { Seconds = 1.4f, Loop = true, Show = t => waterLook.LocalPosition = new(0, 0.12f * Wave(t), 0) },
            },
        });
        return bubble.Add(new BubbleWash { _spriteBubble = suds, _spriteWater = water, BuubleAnim = wobbles });
    }

    /// <summary>Drops fall out of the pipe, row after row.</summary>
    Node BuildRain()
    {
        const float rowHeight = 1.2f;
        var rain = Place("rain", middle, 3.75f);
        rain.Add(new ClipArea { Area = new(-5.2f, -10, 10.4f, 10) });
        var rows = Place("rows", parent: rain);
        foreach (float y in new[] { -1.8f, -7.8f }) Picture("rain", 0, y, drops, parent: rows);
        rain.Add(new Animator { First = "falls", States = new() { ["falls"] = new() { Seconds = 0.45f, Loop = true, Show = t => rows.LocalPosition = new(0, rowHeight * (1 - t), 0) } } });
        rain.On = false;
        return rain;
    }

    Node BuildCelebration()
    {
        var celebration = Place("celebration", middle, -0.5f);
        celebration.Streamers().Node.Add(new PlaysWhenShown());
        Place("soap bubbles", parent: celebration).Add(new Particles
        {
            Order = tools, Pictures = [Art("soap_bubble")], Burst = 30, From = new(8, 3), Life = (2, 4), Speed = (0.5f, 2.5f), Size = (0.25f, 0.8f),
            Spread = 120, Gravity = new(0, 0.6f), FadeAfter = 0.8f,
        }).Node.Add(new PlaysWhenShown());
        celebration.On = false;
        return celebration;
    }

    // ---- tools

    /// <summary>The finger holds the middle of the gun; the foam before its nozzle touches the truck.</summary>
    Pistol BuildHose()
    {
        var hose = Place("foam hose", 6.3f, 9);
        Picture("gun", Art("hose").With("foam"), -0.9f, -0.5f, tools, parent: hose);
        hose.Add(new Collider { Radius = 1.1f });
        return hose.Add(new Pistol { head = Place("nozzle", -1.6f, -1.1f, hose), headHalf = new(0.8f, 0.8f) });
    }

    /// <summary>A short roll out of the middle of the long one in the picture: so the child really has to scrub.</summary>
    (Node Node, Vector2 Half, Node One, Node Two) BuildBrush(string name, string picture)
    {
        const float high = 0.9f, wide = 1;
        var art = Art(picture);
        var brush = Place(name, -13, -0.33f);
        Picture("axle", art.Only("axle"), order: tools, parent: brush).Scale = new(1, 0.4f);
        var roll = Place("roll", parent: brush);
        roll.Add(new ClipArea { Area = new(-1.5f, -high, 3, 2 * high) });
        var one = Picture("bristles 1", art.Without("axle", "face"), order: tools + 1, parent: roll);
        var two = Picture("bristles 2", art.Without("axle", "face").With("bristles:2"), order: tools + 1, parent: roll);
        two.On = false;
        Picture("face", art.Only("face"), order: tools + 2, parent: brush);
        brush.Add(new Collider { Size = new(2 * wide, 2 * high) });
        return (brush, new(0.8f * wide, high), one, two);
    }

    Flow BuildFan()
    {
        var whole = Art("fan");
        var fan = Place("fan", 20, floor + 0.1f, Place("fan's corner", -2));
        Picture("frame", whole.Only("shadow", "foot", "ring"), order: tools, parent: fan);
        var blades = Wheel(whole, "blades", tools + 1, fan);
        Picture("cage", whole.Only("cage"), order: tools + 2, parent: fan);
        var calm = Picture("calm", whole.Only("face"), order: tools + 3, parent: fan);
        var blowing = Picture("blowing", whole.Only("face").With("face:blow"), order: tools + 3, parent: fan);
        blowing.On = false;
        fan.Add(new Collider { Centre = new(0, 2.1f), Radius = 2.1f });
        fan.Add(new Animator
        {
            States = new() { ["spins"] = new() { Seconds = 0.6f, Loop = true, OnEnter = () => (calm.On, blowing.On) = (false, true), Show = t => blades.LocalAngle = -360 * t } },
        });
        var wind = Place("wind", -1.5f, 2.3f, fan).Add(new Particles
        {
            Order = tools - 1, Pictures = [Art("wind")], Rate = 5, From = new(0, 2), Life = (0.7f, 1), Speed = (9, 12), Size = (4, 6),
            Direction = 180, Spread = 4, Gravity = default, FadeAfter = 0.3f,
        });
        var finger = Place("finger on the fan", 0, 1.7f, fan);
        finger.On = false;
        finger.Add(new SkeletonFinger { FingerAnimation = SkeletonFingerAnimation.Tap });
        return fan.Add(new Flow { _wind = wind, fingerTouch = finger });
    }
}
