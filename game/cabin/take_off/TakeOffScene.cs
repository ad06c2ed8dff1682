namespace Airport.TakeOff;

/// <summary>The reward for all the checking: the plane roars down the runway and flies off into the evening.</summary>
[SceneContent(Scenes.Scene6_2, Folder = "cabin/take_off")]
sealed class TakeOffScene : MiniGameScene
{
    const float planeSize = 1.3f, runway = -3.4f;
    static readonly Vector2 start = new(-3.1f, -1.85f), liftOff = new(1.4f, start.Y);

    protected override float CameraSize => 4.5f;

    protected override void BuildGame()
    {
        var evening = Art("take_off");
        Picture("evening", evening.Without("clouds", "watchers", "front"));
        Picture("clouds", evening.Only("clouds"), -0.4f).MoveXTo(0.6f, 25).With(Eases.InOutSine).Loop(-1, LoopKind.BackAndForth);
        Hops("sheep-1", 0.34f);
        Hops("sheep-2", 0.4f);
        Hops("hedgehog", 0.3f);
        Picture("front", evening.Only("front"), order: 20);
        BuildPlane();

        void Hops(string who, float seconds) =>
            Picture(who, evening.Only(who), order: 1).MoveYTo(0.14f, seconds).With(Eases.OutQuad).Loop(-1, LoopKind.BackAndForth);
    }

    void BuildPlane()
    {
        var shadow = Picture("plane_side_shadow", start.X, runway, order: 2);
        var plane = new EveningPlane(Place("plane", start.X, start.Y), planeSize);
        Add("Game", new GamePlaneDepartureController
        {
            enginesAnimators = plane.Engines, smokeParticles = plane.Smoke,
            planeAnimator = plane.Node.Add(new Animator
            {
                First = "stands",
                States = new() { ["stands"] = new(), ["flies"] = new() { Seconds = GamePlaneDepartureController.Flight, Show = t => Fly(t, plane.Node, plane.Wheels, shadow) } },
            }.On("Fly", "flies")),
        });
    }

    /// <summary>It rolls, faster and faster, lifts its nose, pulls up the wheels and leaves to the right.</summary>
    static void Fly(float t, Node plane, Node wheels, Node shadow)
    {
        const float onGround = 0.44f;
        float air = Math.Max(0, t - onGround) / (1 - onGround);
        plane.Place = air > 0 ? sky.At(air) : Vector2.Lerp(start, liftOff, Eases.InQuad(t / onGround));
        plane.LocalAngle = 24 * Eases.InOutSine(Math.Clamp((t - onGround) / 0.4f + 0.2f, 0, 1));
        wheels.LocalPosition = new(0, 0.6f * Math.Clamp(4 * air - 0.4f, 0, 1), 0);
        // the shadow stays on the runway and fades away
        shadow.Place = new(plane.Place.X, runway);
        shadow.Size = planeSize - air;
        shadow.On = air < 0.8f;
    }

    static readonly Curve sky = new([liftOff, new(4.2f, -1.2f), new(7, 1.1f), new(11.5f, 5.6f)]);
}
