using AirportNew.AirportEnums;

namespace AirportNew.ColorsInHexContainer;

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
