using SkiaSharp;

namespace Engine;

/// <summary>
/// Whether a renderer keeps its size on the screen. What grows or shrinks makes do with images that nearly fit;
/// what stands still is worth an image of exactly its size, on whole pixels.
/// </summary>
sealed class Stillness
{
    int lastFrame = int.MinValue / 2, sameFrames, samePlaces, sameColours, lastPlaces, places, lastColours, colours;
    float lastFirst, first, lastSizes, sizes;

    /// <summary>True also when it was not drawn lately: then nobody sees a movement.</summary>
    public bool IsStill { get; private set; }

    /// <summary>Also keeps its place.</summary>
    public bool Stands { get; private set; }

    public bool KeepsColour { get; private set; }

    public void Begin(int frame)
    {
        // two frames, since a thing that swings stands for one at each end
        bool isNew = frame - lastFrame > 10;
        IsStill = sameFrames >= 2 || isNew;
        Stands = samePlaces >= 2 || isNew;
        KeepsColour = sameColours >= 2 || isNew;
        lastFrame = frame;
        (lastFirst, first, sizes, places, colours) = (first, 0, 0, 0, 0);
    }

    /// <summary>One of its pictures was drawn at this size and place, in this colour.</summary>
    public void Add(float size, in SKMatrix place, SKColor colour)
    {
        places = HashCode.Combine(places, place.TransX, place.TransY);
        colours = HashCode.Combine(colours, (uint)colour.WithAlpha(255));
        // it begins to grow in this very frame
        if (first == 0 && lastFirst > 0 && MathF.Abs(size - lastFirst) > size * 1e-6f) IsStill = false;
        if (first == 0) first = size;
        sizes += size;
    }

    public void End()
    {
        sameFrames = MathF.Abs(sizes - lastSizes) <= sizes * 1e-6f ? sameFrames + 1 : 0;
        samePlaces = places == lastPlaces ? samePlaces + 1 : 0;
        sameColours = colours == lastColours ? sameColours + 1 : 0;
        (lastSizes, lastPlaces, lastColours) = (sizes, places, colours);
    }
}
