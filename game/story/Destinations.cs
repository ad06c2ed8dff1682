public enum CountryTo { UAE, Hawaii, Egypt, Cyprus, Miami, Thailand, SriLanka, Mexico }

namespace Airport.Story
{
    /// <summary>The places that can be won. The one that was drawn last is where the family flies.</summary>
    static class Destinations
    {
        /// <summary>By these names chapters find each other's place; what a player reads is translated.</summary>
        public const string NameKey = "CurrentCity", NumberKey = "CurrentCityEnum";

        /// <summary>In the order of <see cref="CountryTo"/>. A name is also a spoken line.</summary>
        public static readonly IReadOnlyList<string> Names = ["UAE", "Hawaii", "Egypt", "Cyprus", "Miami", "Thailand", "Sri Lanka", "Mexico"];

        /// <summary>The end of the names of a place's pictures: "place_sri_lanka".</summary>
        public static string Picture(string name) => "place_" + name.ToLowerInvariant().Replace(' ', '_');

        public static string Translated(string name) => LocalizationManager.GetString(Picture(name), name);

        public static void Save(CountryTo place)
        {
            World.Current.Saved.Set(NameKey, Names[(int)place]);
            World.Current.Saved.Set(NumberKey, (int)place);
        }

        /// <summary>A chapter in the middle of the story is opened, and nobody has won anything yet.</summary>
        public static void DrawIfNone()
        {
            if (!Names.Contains(World.Current.Saved.GetString(NameKey))) Save((CountryTo)Chance.Below(Names.Count));
        }
    }
}
