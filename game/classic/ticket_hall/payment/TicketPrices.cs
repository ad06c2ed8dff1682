namespace Airport.Classic;

/// <summary>What the tickets cost, and the note with which a family pays in cash.</summary>
public static class TicketPrices
{
    static readonly IReadOnlyDictionary<string, int> prices = new Dictionary<string, int>
    {
        ["Miami"] = 33, ["Mexico"] = 28, ["Hawaii"] = 35, ["Holliwood"] = 30,
        ["Cyprus"] = 9, ["SriLanka"] = 10, ["UnitedArabEmirates"] = 13, ["Thailand"] = 11, ["Egypt"] = 12,
    };

    public static int Of(string country, int otherwise) => prices.GetValueOrDefault(country, otherwise);
    public static int PaidFor(string country) => country is "Mexico" or "Hawaii" or "Holliwood" or "Miami" ? 50 : 20;
}
