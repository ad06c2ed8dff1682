using System.Globalization;
using AirportNew.AirportEnums;
using SkiaSharp;

namespace AirportNew.ColorsInHexContainer
{
    /// <summary>The colours of the older games on board, as their pictures were made. What a child sees are the friendlier tones of the tickets.</summary>
    public sealed class ColorsInHexRepresenContainer
    {
        readonly Dictionary<ColorsEnum, string> _colorsInHexContainer = new()
        {
            [ColorsEnum.ORANGE] = "#D96811FF", [ColorsEnum.YELLOW] = "#FDEB00FF", [ColorsEnum.GREEN] = "#00FF0CFF", [ColorsEnum.BLUE_LIGHT] = "#5AC9E3FF",
            [ColorsEnum.BLUE_DARK] = "#3366CCFF", [ColorsEnum.VIOLET] = "#D24BF9FF", [ColorsEnum.BLACK] = "#000000FF", [ColorsEnum.GRAY] = "#A3A3A3FF",
        };

        public string GetHexColorRepresent(ColorsEnum color) => _colorsInHexContainer[color];
    }
}

// Both capitals of "color convertor" are Cyrillic: copy the name, nobody can type it.
namespace AirportNew.СolorСonvertor
{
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
}
