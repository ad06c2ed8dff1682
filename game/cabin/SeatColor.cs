using AirportNew.AirportEnums;
using SkiaSharp;

namespace Airport.Cabin;

public enum SeatColor { Blue, Green, Lightblue, Orange, Purple, Yellow }

/// <summary>
/// How a ticket tells its seat: by a colour, and by a mark for children who mix colours up. Seats, cards and the ticket
/// in a hand all show the same pair.
/// </summary>
public static class SeatColorHelper
{
    /// <summary>The pure colour of the name. What is shown is the friendlier <see cref="Tone"/>.</summary>
    public static SKColor GetColor(SeatColor color) => color switch
    {
        SeatColor.Blue => new(0, 0, 255),
        SeatColor.Green => new(0, 255, 0),
        SeatColor.Lightblue => new(135, 204, 250),
        SeatColor.Orange => new(255, 163, 0),
        SeatColor.Purple => new(255, 0, 255),
        SeatColor.Yellow => new(255, 235, 4),
        _ => SKColor.Empty,
    };

    static (uint Tone, string Mark) Look(SeatColor color) => color switch
    {
        SeatColor.Blue => (0xFF3558C9, "moon"),
        SeatColor.Green => (0xFF6CC35B, "clover"),
        SeatColor.Lightblue => (0xFF8FD6F5, "cloud"),
        SeatColor.Orange => (0xFFFF9440, "sun"),
        SeatColor.Purple => (0xFF9D6BDB, "heart"),
        _ => (0xFFFFD23C, "star"),
    };

    public static SKColor Tone(SeatColor color) => new(Look(color).Tone);

    public static Picture Ticket(SeatColor color) =>
        new Picture("game/cabin/seating/art/ticket").With("mark:" + Look(color).Mark).Tinted(Tone(color));

    /// <summary>The older games have colours of their own. One sees the friendly tones and the marks in all of them.</summary>
    public static SeatColor Seen(this ColorsEnum color) => color switch
    {
        ColorsEnum.ORANGE => SeatColor.Orange,
        ColorsEnum.YELLOW => SeatColor.Yellow,
        ColorsEnum.GREEN => SeatColor.Green,
        ColorsEnum.BLUE_LIGHT => SeatColor.Lightblue,
        ColorsEnum.BLUE_DARK => SeatColor.Blue,
        _ => SeatColor.Purple,
    };

    /// <summary>Says the name of the colour.</summary>
    public static string Line(this SeatColor color) => color switch
    {
        SeatColor.Orange => "sds-4",
        SeatColor.Yellow => "sds-5",
        SeatColor.Green => "sds-6",
        SeatColor.Lightblue => "sds-7",
        SeatColor.Blue => "sds-8",
        _ => "sds-9",
    };

    /// <summary>For six travellers: each colour that one can see once, in random order.</summary>
    public static ColorsEnum[] Deal()
    {
        ColorsEnum[] colors = [.. Enum.GetValues<ColorsEnum>().DistinctBy(Seen)];
        Chance.Shuffle(colors);
        return colors;
    }

    /// <summary>The cushion gets the colour, the headrest the mark.</summary>
    public static void Paint(this CabinSeat seat, SeatColor color)
    {
        seat.Cushion.Colour = Tone(color);
        seat.SetMark(Ticket(color).Only("sign"));
    }
}
