using Airport.Cabin;
using SkiaSharp;

namespace Airport.OutsideInspection;

/// <summary>The older look from outside, after a shower: a rainbow, puddles, and small planes with banners.</summary>
[SceneContent(Scenes.PreflightInspectionPlaneGeneralView, Set = ContentSet.Cabin, Folder = "cabin/outside_inspection")]
sealed class CabinOutsideInspectionScene : OutsideInspectionScene
{
    Animator[] planes = [];

    protected override void BuildField()
    {
        var field = Art("apron");
        Picture("sky", field.Only("sky"), order: -4);
        Picture("rainbow", CabinSet.Art("after_rain").Only("rainbow"), order: -3);
        BuildClouds(order: -2);
        planes = [BuildSmallPlane("red plane", 3.75f, 0.62f, new(0xFFF4776A)), BuildSmallPlane("green plane", 3.05f, 0.5f, new(0xFF5CC0A8))];
        Picture("apron", field.Without("sky", "clouds", "cat-on-the-roof"));
        Picture("puddles", CabinSet.Art("after_rain").Only("puddles"), order: 1);
    }

    protected override OutsideInspectionGame BuildStory(PreflightInspectionEngine[] engines, params PreflightInspectionFlightControlSurface[] surfaces)
    {
        Plane.Size = 0.84f;         // so all parts lie in their close views
        Plane.Place = new(0, 0.1f);
        return new PI_GV_LevelController
        {
            view = View, engines = engines, viewOfEngines = ViewOf("engines"), elevators = surfaces[0], ailerons = surfaces[1], rudder = surfaces[2],
            _planes = planes,
        };
    }

    protected override (Vector2 Place, float Size) ViewOf(string part) => part switch
    {
        "elevators" => (new(-3.4f, 1.94f), 1.5f),
        "ailerons" => (new(-1.24f, 0.57f), 2.85f),
        "rudder" => (new(-3.86f, 2.49f), 2),
        _ => (new(-0.17f, 0.18f), 2.4f),
    };

    protected override void LetGlow(Node glow) => glow.Blink();

    /// <summary>Far away, until it is told to which side it flies.</summary>
    Animator BuildSmallPlane(string name, float y, float size, SKColor tone)
    {
        const float away = 12.5f;       // with its banner out of the widest view
        var look = Art("small_plane").Tinted(tone);
        var plane = Place(name, -away, y);
        plane.Size = size;
        Picture("body", look.Without("propeller"), order: -1, parent: plane);
        var propeller = Picture("propeller", look.Only("propeller"), 0.8f, -0.02f, -1, parent: plane);

        AnimatedState Flies(int side) => new()
        {
            Seconds = 9, Next = "waits",
            Show = t =>
            {
                float wave = t * 6 * MathF.PI;
                plane.Turn = side > 0 ? 0 : 180;
                plane.Place = new(side * away * (2 * t - 1), y + 0.12f * MathF.Sin(wave));
                plane.LocalAngle = 4 * MathF.Cos(wave);
                propeller.Scale = new(1, MathF.Cos(t * 300));
            },
        };
        return plane.Add(new Animator { First = "waits", States = new() { ["waits"] = new(), ["to the right"] = Flies(1), ["to the left"] = Flies(-1) } }
            .On("side1", "to the right").On("side2", "to the left"));
    }
}
