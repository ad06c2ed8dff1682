namespace Airport;

/// <summary>Where the tickets can go: by the numbers of the places, from 1.</summary>
static class TicketPlaces
{
    /// <summary>Its pin on the map and where that stands, what the heroine says, and what the tickets cost.</summary>
    public static readonly IReadOnlyList<(string Pin, float X, float Y, string Voice, int Cost)> All =
    [
        ("uae", 2.2f, 0.7f, "hp-6_M1", 26),
        ("cyprus", 0.6f, 1.9f, "hp-4_M1", 18),
        ("egypt", 0.3f, 0.1f, "hp-9_M1", 9),
        ("hawaii", -6, -1.2f, "hp-12_M1", 23),
        ("hollywood", -5.2f, 1.5f, "hp-3_M1", 38),
        ("mexico", -4.3f, -0.4f, "hp-5_M1", 21),
        ("miami", -3, 1, "hp-11_M1", 18),
        ("sri_lanka", 3.7f, -0.9f, "hp-8_M1", 15),
        ("thailand", 5.2f, 0.4f, "hp-7_M1", 7),
    ];
}
