/*
 * Lists the effects and the short spoken pieces of the bag games by key; the base class loads
 * them, and callers play them one by one.
 */
namespace Airport.Classic;

/// <summary>The bag drop and the choosing of bags: Loffa puts her tasks together from short pieces.</summary>
public sealed class GameOneSoundAndMusicContainer1 : ASoundsHolder1
{
    protected override void Loadsounds() => AddSounds(
        ("OtherButton", "sounds/GamesWithBag/other_button"), ("Bag", "sounds/GamesWithBag/bag"), ("TapBag", "sounds/GamesWithBag/tap_bag"),
        ("WinBaggage", "sounds/GamesWithBag/win_baggage"));

    /// <summary>
    /// The blank after a last dash must stay, or the base class adds no language letters and looks
    /// for another file name. Counts are keyed by their digits as text, "1" to "5"; "6" has no
    /// line, so Play logs it and returns 0.
    /// </summary>
    protected override void LoadVoices(string languagePrefix) => AddVoices(
        ("NowCheck", "/Game1/hp-15"), ("Any", "/Game1/pp - _ any _ - "), ("BagsOnTheTrack", "/Game1/pp - _ bags on the conveyor belt - "),
        ("Red", "/Game1/pp - _ red _ - "), ("Yellow", "/Game1/pp - _ yellow _ - "), ("Blue", "/Game1/pp - _ blue _ - "),
        ("Green", "/Game1/pp - _ green _ - "), ("Brown", "/Game1/pp - _ brown _ - "), ("1", "/Game1/pp - 1_ - "), ("2", "/Game1/pp - 2_ - "), ("TwoAnotherVar", "/Game1/pp - _2_ - "),
        ("3", "/Game1/pp - 3_ - "), ("4", "/Game1/pp - 4_ - "), ("5", "/Game1/pp - 5_ - "), ("Ahoy", "/Game1/pp - Ahoy - "), ("Hooray", "/Game1/pp - Hooray - "),
        ("NotRight", "/Game1/pp - Not right - "), ("PutOn", "/Game1/pp - Put on_ - "), ("startPhrase", "/Game1/hp-8_ - "));
}
