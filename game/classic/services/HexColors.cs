using System.Globalization;
using SkiaSharp;

// Both capitals of "color convertor" are Cyrillic: copy the name, nobody can type it.
namespace AirportNew.СolorСonvertor;

public static class HexColorToColor32Converter
{
    /// <summary>Red, green and blue from a text such as "#80B4D3" or "0x80B4D3"; a fourth pair does not count.</summary>
    public static SKColor HexToColor(string hex)
    {
        hex = hex.Replace("0x", "").Replace("#", "");
        byte Part(int place) => byte.Parse(hex.AsSpan(place, 2), NumberStyles.HexNumber);
        return new(Part(0), Part(2), Part(4));
    }
}
