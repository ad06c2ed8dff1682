using static Assets.Game._Airport_New.Scripts._Munto.Fleximo4Parameters;

namespace Airport.Classic;

/// <summary>Where the family flies, and whether the child is young. Both hold until the program ends.</summary>
public static class ChosenCountryAndGameModeContainer1
{
    /// <summary>The places of the world, in the order of the flight over the map.</summary>
    public static readonly string[] Places = ["Thailand", "SriLanka", "UnitedArabEmirates", "Egypt", "Cyprus", "Mexico", "Miami", "Holliwood", "Hawaii"];

    static readonly PerRun<bool> twoPlus = new();
    static readonly PerRun<string?> country = new();

    /// <summary>The games for the youngest: tap in place of drag, the answer laid out.</summary>
    public static bool isTwoPlusChosen { get => twoPlus.Value; set => twoPlus.Value = value; }
    public static bool IsTwoPlusChosen => isTwoPlusChosen;
    public static void SetGameMode(bool mode) => isTwoPlusChosen = mode;

    /// <summary>As it is remembered; who never chose gets the games for the youngest.</summary>
    public static void UseSavedMode() => isTwoPlusChosen = World.Current.Saved.GetInt(IS_TWO_PLUS_CHOOSEN, 1) != 0;

    public static string? chosenCountry { get => country.Value; set => country.Value = value; }
    public static string? ChosenCountry => chosenCountry;
    public static void SetCountry(string name) => chosenCountry = name;

    /// <summary>The number of the chosen place, or −1.</summary>
    public static int GetIndexNumberOfChosenCountry() => Array.IndexOf(Places, chosenCountry);
}
