/*
 * Checks the choice of the first language, the voices and words that follow it, the reading of
 * text tables, and the lookup of clips by folder. The current language and the loaded table are
 * static, so the tests that depend on them begin with a new World. Start also initializes
 * LocalizationManager and runs three frames, after which the first table can be read. When the
 * language changes, voices follow at once and words only after more frames, once their table has
 * arrived.
 */
using ZUB.Localization;
using static Languages;

namespace Tests;

public class LocalizationTests
{
    /// <summary>
    /// A saved language wins if the game has it: 27 gives Polish from "German Polish", but German
    /// from "German English". Then come the player's languages in their order, where a related one
    /// beats English, as Russian does for "uk". Next is English, then the first of the list, and
    /// English again if the list is empty.
    /// </summary>
    [Theory]
    [InlineData("ru", 0, "English Russian", Language.Russian)]
    [InlineData("uk", 0, "English Russian", Language.Russian)]             // a related language
    [InlineData("uk", 0, "English Ukrainian Russian", Language.Ukrainian)]
    [InlineData("lv", 0, "German English", Language.English)]
    [InlineData("ca", 0, "English Spanish", Language.Spanish)]
    [InlineData("de fr ru", 0, "English Russian", Language.Russian)]       // the player's third language
    [InlineData("af", 0, "German French", Language.German)]                // no English: the first one
    [InlineData("de", 0, "", Language.English)]
    [InlineData("de", 27, "German Polish", Language.Polish)]               // chosen before
    [InlineData("de", 27, "German English", Language.German)]              // chosen before, but gone
    public void The_first_language_suits_the_player(string machine, int saved, string available, Language expected)
    {
        // The first code is the machine's main language and the rest are its others: "de fr ru"
        // gives "de" with "fr" and "ru" behind it.
        string[] machines = machine.Split(' ');
        var world = new World(new() { Draws = false, Platform = new() { Language = machines[0], OtherLanguages = machines[1..] } });
        // Without RemoveEmptyEntries the empty case would give one empty word, and Enum.Parse
        // would throw on it instead of leaving an empty list.
        ZUBSettings.settings.available_languages = [.. available.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Enum.Parse<Language>)];
        // A 0 in the table means that no language was saved, so the key stays absent.
        if (saved != 0) world.Saved.Set(settings_lang_pref, saved);
        Assert.Equal(expected, DetectLanguage());
    }

    static World Start()
    {
        var world = new World(new() { Draws = false });
        LocalizationManager.Initialize(new LocalizationResources());
        for (int i = 0; i < 3; i++) world.Frame();
        return world;
    }

    [Fact]
    public void Voices_and_words_change_with_the_language()
    {
        var world = Start();
        var heard = new List<Language>();
        OnLangChange += heard.Add;
        Assert.Equal("Play", LocalizationManager.GetString("play_btn"));
        // The name is found whatever its case, and the key begins with the folder of the current
        // language.
        Assert.Equal("en/MultiLanguage/hp-1", LocalizationManager.GetSound("HP-1")?.Key);
        SetLanguage(Language.Russian);
        Assert.Equal("ru/MultiLanguage/hp-1", LocalizationManager.GetSound("hp-1")?.Key);
        // A name with a path of its own is looked up below the language's folder as well.
        Assert.Equal("ru/ENG/Menu/hp-6", LocalizationManager.GetSound("ENG/Menu/hp-6")?.Key);
        // The voices above needed no frame, but the Russian words have to be loaded first.
        for (int i = 0; i < 3; i++) world.Frame();
        Assert.Equal("Играть", LocalizationManager.GetString("play_btn"));
        Assert.Equal((int)Language.Russian, world.Saved.GetInt(settings_lang_pref));

        // a language that the game lacks: the one before is told again
        SetLanguage(Language.German);
        // The second entry comes from the refused German: listeners hear Russian again, and the
        // current language has not moved.
        Assert.Equal([Language.Russian, Language.Russian], heard);
        Assert.Equal(Language.English, GetNextLanguage());
        Assert.Null(LocalizationManager.GetSound("no such line"));
        Assert.Equal(LocalizationText.empty, LocalizationManager.GetString("no such text"));
    }

    [Fact]
    public void A_slow_table_does_not_win_over_the_language_chosen_last()
    {
        Start();
        var refreshed = new List<Language>();
        LocalizationManager.OnTextLoaded += refreshed.Add;
        LocalizationText Table(string text) => new() { data = [new("play_btn", text)] };
        // Two tables are asked for, and their answers are handed over by hand in the opposite
        // order. The Russian one comes last but was not asked for last, so it must neither replace
        // the words nor be the latest to refresh them.
        LocalizationManager.InitLanguageText(Language.Russian);
        LocalizationManager.InitLanguageText(Language.English);
        LocalizationManager.ResultLoadTextHandler(Table("new"), true, Language.English);
        LocalizationManager.ResultLoadTextHandler(Table("old"), true, Language.Russian);
        Assert.Equal("new", LocalizationManager.GetString("play_btn"));
        Assert.Equal(Language.English, refreshed[^1]);
    }

    /// <summary>
    /// The last column is the text for key "a", or null where the table must be refused. The first
    /// of two equal keys wins, unknown fields are passed over, and "{}" is a valid table without
    /// rows, which yields the fallback "-". In the comma format the heading picks the column,
    /// quotes keep the comma in "one, two", and a row that ends before the English column makes the
    /// whole table fail.
    /// </summary>
    [Theory]
    [InlineData(TextFormat.JsonSingleRoot, """{"more":1,"data":[{"key":"a","text":"one"},{"key":"a","text":"two"}]}""", "one")]
    [InlineData(TextFormat.JsonSeveralRoot, "{}", "-")]
    [InlineData(TextFormat.JsonSingleRoot, """{"data":[{"key":""", null)]
    [InlineData(TextFormat.XmlSingleRoot, """<LocalizationText><data><String key="a" text="one"/></data></LocalizationText>""", "one")]
    [InlineData(TextFormat.XmlSingleRoot, """<Texts><data><String key="a" text="one"/></data></Texts>""", null)]
    [InlineData(TextFormat.XmlSingleRoot, """<!DOCTYPE x [<!ENTITY e SYSTEM "file:///etc/hostname">]><LocalizationText><data><String key="a" text="&e;"/></data></LocalizationText>""", null)]
    [InlineData(TextFormat.Obsolete, "Keys,German,English\r\n,skipped,skipped\na,eins,\"one, two\"", "one, two")]
    [InlineData(TextFormat.Obsolete, "Keys,German,English\na,eins", null)]
    [InlineData(TextFormat.none, "a", null)]
    public void Tables_are_read_in_every_format(TextFormat format, string content, string? text)
    {
        LocalizationText? table = null;
        bool read = false;
        // A refusal may be a false result or an exception. Both leave read at false, so the cases
        // need not tell them apart.
        try { read = LocalizationText.TryParse(content, format, out table, "English"); }
        catch (Exception) { }       // the loader logs it and takes another table
        Assert.Equal(text != null, read);
        if (read) Assert.Equal(text, table!["a", "-"]);
    }

    /// <summary>
    /// The folder has to lead to the clip in all these spellings: with a language, without one, or
    /// with a slash at the end.
    /// </summary>
    [Theory]
    [InlineData("Sounds/English/FeedPassengers", "sds-32")]
    [InlineData("Sounds/Russian", "Not right")]
    [InlineData("Sounds/Common", "wrong")]
    [InlineData("Sounds/NonLanguage/", "knopka")]
    [InlineData("Sounds/MultiLanguage/Russian", "hp-1")]
    [InlineData("Sounds/CommonSounds", "story belt")]
    public void Scenes_find_clips_by_the_folders_they_know(string folder, string name) =>
        Assert.Contains(ClipStore.Folder(folder), c => c.IsCalled(name));
}
