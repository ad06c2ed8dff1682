using SkiaSharp;

namespace Engine;

/// <summary>
/// One letter, or one word of a script whose letters hang together, as a font draws it. Solid letters have no holes.
/// Places and width are for lines of height 1.
/// </summary>
sealed record TextShape(SKTypeface Typeface, ushort[] Glyphs, ushort[] Solid, SKPoint[] Places, float Advance);
