public sealed class JiraffAlignment : Component
{
    const int LargestSide = 100;

    /// <summary>The shape of a screen in small numbers: 1920 × 1080 is 16 to 9.</summary>
    public Vector2 GetAspectRatio(int x, int y)
    {
        if (x <= 0 || y <= 0) return default;       // a minimised window
        for (int side = 1; ; side++)
        {
            double other = Math.Round((double)x / y * side, 2);
            if (other == Math.Round(other) || side == LargestSide) return new((float)other, side);
        }
    }
}
