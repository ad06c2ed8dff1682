using SkiaSharp;
using timBOtak.Extensions;

namespace Airport.VehicleService.Painting;

/// <summary>
/// Old paint that lies over the new one. Where the gun has been it gives way, and when enough is gone the rest turns by
/// itself. What is left shimmers, so that a child sees the patch that it forgot.
/// </summary>
public sealed class ObjectToPaint : Component
{
    const float FadeTime = 1, Shimmer = 0.55f;
    /// <summary>When so much of what is wanted is done, the forgotten patches begin to shimmer.</summary>
    const float NearlyThere = 0.6f;

    /// <summary>The pieces in the order of <see cref="CarBase.WholeDetails"/>, as the pictures of cars call them.</summary>
    public static readonly IReadOnlyList<string> Pieces = ["bottom", "trunk", "hood", "roof", "door"];

    public required Sprite dust;
    public required RubAway mask;
    /// <summary>A white line around a single piece.</summary>
    public required Sprite? contour;
    public required float enough;

    Tween? shimmer;

    public bool IsImageShown { get; private set; }
    public readonly Signal CleaningEnd = new();

    /// <summary>Covers some pieces of a car with a colour.</summary>
    public static ObjectToPaint Cover(CarSkeleton car, int[] pieces, SKColor colour, float enough)
    {
        var old = car.look.Tinted(colour).Only([.. pieces.Select(p => "tint-" + Pieces[p])]).With([.. pieces.Select(p => Pieces[p] + ":whole")]);
        bool isSingle = pieces.Length == 1;
        // above its own piece, and below windows and lamps
        int order = isSingle ? car.body.Find(CarBase.WholeDetails[pieces[0]])!.Need<Sprite>().Order : 7;
        var node = new Node("old paint", car.body);
        var dust = node.Add(new Sprite(old) { Order = order });
        return node.Add(new ObjectToPaint
        {
            dust = dust, mask = node.Add(new RubAway()), enough = enough,
            contour = isSingle ? new Node("contour", node, on: false).Add(new Sprite(car.look.Only("contour-" + Pieces[pieces[0]])) { Order = 12 }) : null,
        });
    }

    /// <summary>It is to be sprayed now.</summary>
    public void ViewContur()
    {
        if (contour == null) return;
        contour.Node.On = true;
        contour.FadeTo(0.3f, 0.8f).Loop(-1, LoopKind.BackAndForth);
    }

    /// <summary>A patch that has its old paint, far away from a place.</summary>
    public Vector2? Forgotten(Vector2 from) => mask.FarthestLeft(from);

    public void Spray(Vector2 from, Vector2 to, float radius)
    {
        if (IsImageShown) return;
        mask.Stroke(from, to, radius);
        if (mask.Share > NearlyThere * enough) shimmer ??= dust.FadeTo(Shimmer, 0.8f).Loop(-1, LoopKind.BackAndForth);
        if (mask.Share < enough) return;
        IsImageShown = true;
        contour?.Node.On = false;
        shimmer.KillAndClear();
        dust.FadeTo(0, FadeTime).OnDone(() =>
        {
            Node.On = false;
            CleaningEnd.Raise();
        });
    }
}
