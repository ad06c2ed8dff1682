namespace Airport;

/// <summary>The game as its window and its players know it.</summary>
public static class AirportGame
{
    public static string Title => "Loffa's Airport";
}
