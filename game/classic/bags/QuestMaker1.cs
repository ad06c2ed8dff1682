namespace Airport.Classic;

/// <summary>
/// Draws a bag and its one or two things as an x-ray sees them. The pictures were drawn for these numbers: change
/// sizes and places only together.
/// </summary>
/// <param name="longThings">The numbers of the straw hat and the umbrella: they fit in only one way.</param>
public class QuestMaker1(Node frame, Sprite bag, Sprite[] things, IReadOnlyList<Picture> bagSprites, IReadOnlyList<Picture> spritesInMachine, int[] longThings)
{
    /// <param name="Frame">How large the bag is shown.</param>
    /// <param name="Thing">The same for its things.</param>
    /// <param name="X">Where the first thing lies.</param>
    /// <param name="Drop">How far below the top of the bag.</param>
    /// <param name="Slant">The angle of long things.</param>
    protected record Look(Vector2 Frame, Vector2 Thing, float X, float Drop, float Slant);

    static readonly IReadOnlyList<Look> looks =
    [
        new(new(1, 1), new(0.91f, 0.91f), -0.42f, 0.45f, 12),
        new(new(1.64f, 1.34f), new(0.48f, 0.56f), -0.12f, 0.3f, 10),
        new(new(1.5f, 1.59f), new(0.61f, 0.61f), -0.15f, 0.28f, 10),
        new(new(1.5f, 1.5f), new(0.65f, 0.65f), 0, 0, 47),
        new(new(1.9f, 1.9f), new(0.6f, 0.6f), -0.09f, 0.1f, 4),
    ];

    protected virtual Look LookOf(TypeOfBagsEnum1 type) => looks[(int)type];

    public void QuestInit(BagOnTrack1 next)
    {
        var look = LookOf(next.typeOfBag);
        bag.Picture = bagSprites[(int)next.typeOfBag];
        frame.Scale = look.Frame;
        for (int i = 0; i < things.Length; i++)
        {
            var thing = things[i].Node;
            thing.On = i < next.ImageIndexes.Length;
            if (!thing.On) continue;
            int id = next.ImageIndexes[i];
            things[i].Picture = spritesInMachine[id];
            thing.Scale = look.Thing;
            thing.LocalPosition = new(Inside(things[i], i == 0 ? First(next.typeOfBag) : Second(next.typeOfBag)), 0);
            thing.LocalAngle = AngleOf(id, next.typeOfBag, look.Slant);
        }
    }

    protected virtual float AngleOf(int thing, TypeOfBagsEnum1 bag, float slant) => longThings.Contains(thing) ? slant : Chance.Range(-10, 11);

    /// <summary>The largest things would stick out a little.</summary>
    Vector2 Inside(Sprite thing, Vector2 place)
    {
        const float edge = 0.05f;
        var (room, its) = (bag.Bounds!.Value.Grown(-edge), thing.Bounds!.Value.Transformed(Matrix3x2.CreateScale(thing.Node.Scale)));
        return new Area(room.Left - its.Left, room.Bottom - its.Bottom, room.Width - its.Width, room.Height - its.Height).Nearest(place);
    }

    protected virtual Vector2 First(TypeOfBagsEnum1 type)
    {
        float height = bag.Bounds!.Value.Height;
        float top = type >= TypeOfBagsEnum1.Small ? height / 2 : height - things[0].Bounds!.Value.Height / 2;
        return new(LookOf(type).X, top - LookOf(type).Drop);
    }

    /// <summary>Beside the first, a little lower.</summary>
    protected virtual Vector2 Second(TypeOfBagsEnum1 type)
    {
        var first = things[0].Bounds!.Value;
        bool isAverage = type == TypeOfBagsEnum1.Average;
        return new(first.Centre.X + (isAverage ? 0.05f : 0.13f), frame.ToLocal(first.Size / 2).Y / (isAverage ? 1.75f : 2));
    }
}
