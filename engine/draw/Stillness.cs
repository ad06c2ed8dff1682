namespace Engine;

/// <summary>
/// Whether a renderer keeps its size on the screen. What grows or shrinks makes do with images that nearly fit;
/// what stands still is worth an image of exactly its size.
/// </summary>
sealed class Stillness
{
    int lastFrame = int.MinValue / 2, sameFrames;
    float lastFirst, first, lastSizes, sizes;

    /// <summary>True also when it was not drawn lately: then nobody sees a movement.</summary>
    public bool IsStill { get; private set; }

    public void Begin(int frame)
    {
        // two frames, since a thing that swings stands for one at each end
        IsStill = sameFrames >= 2 || frame - lastFrame > 10;
        lastFrame = frame;
        (lastFirst, first, sizes) = (first, 0, 0);
    }

    /// <summary>One of its pictures was drawn at this size.</summary>
    public void Add(float size)
    {
        // it begins to grow in this very frame
        if (first == 0 && lastFirst > 0 && MathF.Abs(size - lastFirst) > size * 1e-6f) IsStill = false;
        if (first == 0) first = size;
        sizes += size;
    }

    public void End()
    {
        sameFrames = MathF.Abs(sizes - lastSizes) <= sizes * 1e-6f ? sameFrames + 1 : 0;
        lastSizes = sizes;
    }
}
