using timBOtak.Components;
using timBOtak.Components.Cameras;

namespace Airport;

/// <summary>The clouds over the field of a new player, and all that shows how a plane lands.</summary>
static class FirstLandingPart
{
    /// <summary>Back to front; a few show their face.</summary>
    static readonly (float X, float Y, float Size, bool Face)[] thickClouds =
    [
        (-10.6f, 0.4f, 1.15f, false), (-4.8f, 0.7f, 1.15f, true), (1, 0.4f, 1.15f, false), (-7.7f, -1.4f, 1.15f, true), (-1.5f, -1.5f, 1.2f, false),
        (5.2f, -1.6f, 1.15f, false), (-8.9f, -3.6f, 1.1f, false), (-2.6f, -3.5f, 1.25f, true), (4.7f, -3.6f, 1.2f, true),
    ];

    /// <param name="bought">What only makes sense for a child with planes: the album's button and the chest.</param>
    /// <param name="around">What would draw the eye away from the lesson.</param>
    public static GameController Build(Camera camera, PlaneManager planes, WellDonePanel wellDone, Node[] bought, Node[] around)
    {
        var hand = PlanesPart.Point("lesson's hand", default).Add(new SkeletonFinger { FingerAnimation = SkeletonFingerAnimation.Tap });
        hand.Node.On = false;
        return new Node("First landing").Add(new GameController
        {
            camera = camera.Node.Add(new CameraController { _movable = camera.Node.Add(new Movable()) }),
            // too near for the signs, wide enough for the waiting plane and for where it will stand
            runwayFocusPoint = PlanesPart.Point("lesson's view", new(0, 1.6f)).Add(new FocusPoint { _orthoSize = 8 }),
            wellDone = wellDone, planeManager = planes, storeController = planes._storeController, finger = hand,
            planesEnterPoint = PlanesPart.Point("planes wait here", new(8, 7.45f)),
            cloudsHolder = BuildClouds(), cloudFinish = PlanesPart.Point("clouds end here", new(32, 0)),
            buyElements = bought, objectsToDisable = around,
        });
    }

    static Node BuildClouds()
    {
        var clouds = new Node("clouds over the field");
        bool mirrored = true;
        foreach (var (x, y, size, face) in thickClouds)
        {
            var look = PlanesPart.Art("cloud_thick");
            var cloud = PlanesPart.Point("cloud", new Vector2(x, y), clouds);
            cloud.Add(new Sprite(face ? look : look.Without("face")) { Order = 30 });
            cloud.Add(new AnswersTap { sound = "cloud_yawns" });
            cloud.Scale = new((mirrored = !mirrored) ? -size : size, size);
        }
        return clouds;
    }
}
