/*
 * Runs the game with language packs that are made on the spot, and looks at the language, the
 * words and the keys of the voices that come out. WritePack fills Source; BundleMaker.Make turns
 * that into what the server offers from Served, while a test that passes Source as its packs needs
 * no such step. Start launches a world and runs it to RoomA, and Close ends it. What the game
 * keeps lies in Data and outlives a world, so a later Start in the same test finds what the
 * earlier one has left.
 */
using System.IO.Compression;
using ZUB.AssetBundles;
using static Languages;

namespace Tests;

/// <summary>More languages from a folder or a server: each in a pack that is checked before it is used.</summary>
public sealed class PackTests : IDisposable
{
    /// <summary>
    /// The one name stands for the pack's folder in Source, for its file among the served ones and
    /// for its folder in Kept.
    /// </summary>
    const string german = "german.locale";

    /// <summary>
    /// xUnit makes a new instance for each test case, so no case finds the packs or saved games of
    /// another.
    /// </summary>
    readonly string home = Directory.CreateTempSubdirectory("packs").FullName;
    string Source => Path.Combine(home, "source");
    string Served => Path.Combine(home, "served");
    string Data => Path.Combine(home, "data");
    string Kept => Path.Combine(Data, "packs");

    readonly PackServer server;

    public PackTests()
    {
        Directory.CreateDirectory(Served);
        server = new(Served);
        WritePack(german, "Spielen", "hp-1");
    }

    public void Dispose()
    {
        server.Dispose();
        Directory.Delete(home, true);
    }

    /// <summary>
    /// Writes over the words and the named voices, but leaves older voices where they are: who
    /// wants fewer lines has to delete the pack's folder first. Each voice is a copy of the same
    /// recording, so tests tell voices apart by their keys and not by their sound.
    /// </summary>
    void WritePack(string name, string play, params string[] lines)
    {
        string pack = Path.Combine(Source, name), voices = Path.Combine(pack, "MultiLanguage");
        Directory.CreateDirectory(voices);
        Directory.CreateDirectory(Path.Combine(pack, "Story"));
        // With two dollar signs only the doubled braces are filled in and single ones stay JSON.
        // The text goes in as it is, so it must hold no quote or backslash.
        File.WriteAllText(Path.Combine(pack, "Textgerman.json"), $$"""{"data":[{"key":"play_btn","text":"{{play}}"}]}""");
        // A line may lead out of the folder: "../Story/hp-15" becomes
        // MultiLanguage/../Story/hp-15.ogg and lands in Story, which is why that folder is made
        // beforehand.
        foreach (string line in lines) File.Copy(Path.Combine(ContentFiles.Root, "assets/sounds/ru/MultiLanguage/hp-1.ogg"), Path.Combine(voices, line + ".ogg"), true);
    }

    /// <summary>Starts the game on a machine that speaks a language, and plays until the title is there.</summary>
    (World, Finger) Start(string language = "de", string? packs = null, Action<World>? first = null)
    {
        var world = GameRun.Start(new()
        {
            Draws = false, Seed = 1, Packs = packs ?? server.Address, Platform = new() { Language = language, DataFolder = Data },
        });
        SafeWeb.TrustOnly(server.Certificate);
        ZUBSettings.settings.first_scene_name = "RoomA";
        // This comes after the usual settings and before the game runs on to RoomA, so a test can
        // still replace the certificate, the saved values or the addresses.
        first?.Invoke(world);
        // the server and the disk get the time they need, unless it is in vain
        var finger = new Finger(world) { OnFrame = () => Settle(world) };
        // The limit has to stay well above 70 seconds, since one test lets the player wait that
        // long for a network.
        Assert.True(finger.Until(() => world.Scenes.Active.Name == "RoomA", 200));
        return (world, finger);
    }

    /// <summary>
    /// Holds the frame back in real time, up to a minute, until the background work is done. A
    /// server that has fallen silent would keep that work busy, so then the frames go on and the
    /// game's own patience can run out.
    /// </summary>
    bool Settle(World world) => SpinWait.SpinUntil(() => server.IsSilent || !world.Background.IsBusy, 60_000);

    /// <summary>What was given up has a moment to clean up after itself.</summary>
    void Close(World world)
    {
        world.Close();
        // While the server counts as silent, Settle returns at once; only after this does it truly
        // wait for the background work to end.
        server.IsSilent = false;
        Assert.True(Settle(world));
    }

    /// <summary>
    /// The key tells where a voice comes from: "en/" or "ru/" in front means the game's own, and a
    /// bare "MultiLanguage/hp-1" comes from a pack.
    /// </summary>
    static string? Voice(string name) => LocalizationManager.GetSound(name)?.Key;
    static string Play => LocalizationManager.GetString("play_btn");
    /// <summary>
    /// Makes the saved time of the list eight days old, more than the week in which the game is
    /// content with the list it has.
    /// </summary>
    static void AWeekLater(World world) => world.Saved.Set(MainManifest.timeKey, DateTime.Now.AddDays(-8).ToBinary().ToString());

    /// <summary>
    /// Follows one pack through five starts on the same Data folder: fetched, used again, lost from
    /// the disk, renewed and withdrawn. Each step builds on what the one before has kept, so their
    /// order matters.
    /// </summary>
    [Fact]
    public void A_language_is_fetched_checked_spoken_updated_and_removed()
    {
        BundleMaker.Make(Source, Served);
        var (world, finger) = Start();
        Assert.Equal((Language.German, "Spielen", "MultiLanguage/hp-1"), (GetLanguage(), Play, Voice("hp-1")));
        Assert.Equal([Language.English, Language.Russian, Language.German], available_languages);
        SetLanguage(Language.Russian);
        finger.Wait(0.1);
        Assert.Equal(("Играть", "ru/MultiLanguage/hp-1"), (Play, Voice("hp-1")));
        SetLanguage(Language.German);
        Assert.True(finger.Until(() => Play == "Spielen"));
        Close(world);

        // the same week: all of it is here already
        server.Asked.Clear();
        (world, _) = Start("en");
        // The machine speaks English now, but the German chosen in the last run is saved and wins.
        Assert.Equal("Spielen", Play);
        Assert.Empty(server.Asked);
        Close(world);

        // a newer pack than the list of this machine knows
        WritePack(german, "Auf!", "hp-1");
        BundleMaker.Make(Source, Served);
        // With its kept copy gone the pack must be fetched, though the saved list still describes
        // the one that says "Spielen". "Auf!" shows that the old list does not stand in the way.
        Directory.Delete(Path.Combine(Kept, german), true);
        (world, _) = Start();
        Assert.Equal("Auf!", Play);
        Close(world);

        WritePack(german, "Los!", "hp-1", "hp-2");
        BundleMaker.Make(Source, Served);
        (world, _) = Start(first: AWeekLater);
        Assert.Equal(("Los!", "MultiLanguage/hp-2"), (Play, Voice("hp-2")));
        // One folder is left for the pack, so the new version has taken the place of the old one.
        Assert.Single(Directory.GetDirectories(Path.Combine(Kept, german)));
        Close(world);

        Directory.Delete(Path.Combine(Source, german), true);
        BundleMaker.Make(Source, Served);
        (world, _) = Start(first: AWeekLater);
        // German is still the saved choice, but nobody offers it any more, so the game falls back
        // to English and drops the kept copy as well.
        Assert.Equal((Language.English, "Play"), (GetLanguage(), Play));
        Assert.False(Directory.Exists(Path.Combine(Kept, german)));
        Close(world);
    }

    [Theory]
    [InlineData("Story", "Story/hp-15")]
    [InlineData("MultiLanguage", "en/Story/hp-15")]      // nothing for the story in it: she speaks on as before
    public void The_story_takes_its_voices_from_a_pack(string folder, string heard)
    {
        WritePack(german, "Spielen", $"../{folder}/hp-15");
        BundleMaker.Make(Source, Served);
        var (world, finger) = Start(first: world => world.Saved.Set(settings_lang_pref, (int)Language.English));
        new Node("voice").Add(new SoundEffectsController());
        SoundEffectsController.CreateLoadObject();
        Assert.NotNull(world.Scenes.Kept.Find("percent"));
        // The loader stands among the kept nodes while the voices are fetched and goes when it is
        // done; asking for a voice sooner would not show what the pack brings.
        Assert.True(finger.Until(() => world.Scenes.Kept.Find("Loader Object") == null));
        Assert.Equal(heard, SoundEffectsController.SelectSingle("hp-15")?.Key);
        // The pack has no such sound, and yet it must be found: a pack adds to the game's own
        // sounds and does not push them out.
        Assert.NotNull(SoundEffectsController.SelectSingle("story belt"));
        Close(world);
    }

    /// <summary>
    /// What stands in for a missing line depends on the pack. With hp-15 in its Story folder, hp-16
    /// is heard in English; with nothing in that folder, both are heard in Russian.
    /// </summary>
    [Theory]
    [InlineData("Story", "Story/hp-15", "en/Story/hp-16")]
    [InlineData("MultiLanguage", "ru/Story/hp-15", "ru/Story/hp-16")]       // nothing for the story in it
    public void The_story_speaks_a_language_that_only_a_pack_has(string folder, string recorded, string other)
    {
        WritePack("ukrainian.locale", "", $"../{folder}/hp-15");
        var (world, _) = Start("uk", packs: Source);
        new Node("voice").Add(new SoundEffectsController());
        Assert.Equal((recorded, other), (SoundEffectsController.SelectSingle("hp-15")?.Key, SoundEffectsController.SelectSingle("hp-16")?.Key));
        Close(world);
    }

    [Fact]
    public void A_translator_who_begins_with_the_words_still_hears_somebody()
    {
        // The constructor has already put hp-1 into this pack, and WritePack would leave it there.
        Directory.Delete(Path.Combine(Source, german), true);
        WritePack(german, "Spielen");
        var (world, finger) = Start(packs: Source, first: world => world.Saved.Set(settings_lang_pref, (int)Language.Russian));
        SetLanguage(Language.German);
        Assert.True(finger.Until(() => Play == "Spielen"));
        Assert.Equal(("ru/MultiLanguage/hp-1", "ru/MultiLanguage/hp-10"), (Voice("hp-1"), Voice("hp-10")));

        // the first line is recorded, and "Update bundles" brings it
        WritePack(german, "Auf!", "hp-1");
        BundlesManager.UpdateAndReloadAllBundles();
        Assert.True(finger.Until(() => Play == "Auf!"));
        // Now that the pack has a voice of its own, the lines it lacks come in English and no
        // longer in Russian.
        Assert.Equal(("MultiLanguage/hp-1", "en/MultiLanguage/hp-10"), (Voice("hp-1"), Voice("hp-10")));
        Close(world);
    }

    /// <summary>
    /// No week is made to pass here: the update asked for by hand must not wait until the list is
    /// old.
    /// </summary>
    [Fact]
    public void An_update_brings_the_new_pack_at_once()
    {
        BundleMaker.Make(Source, Served);
        var (world, finger) = Start();
        WritePack(german, "Auf!", "hp-1", "hp-2");
        BundleMaker.Make(Source, Served);
        BundlesManager.UpdateAndReloadAllBundles();
        Assert.True(finger.Until(() => Play == "Auf!"));
        Assert.Equal("MultiLanguage/hp-2", Voice("hp-2"));
        Close(world);
    }

    [Fact]
    public void A_pack_whose_sounds_cannot_be_read_gives_way_to_the_main_language()
    {
        // Takes the pack's folder away whenever a pack reports that it is loaded, so its voices
        // are gone when they are wanted. The language and the words must then go back too, not the
        // voices alone.
        var (world, _) = Start(packs: Source, first: _ => BundlesManager.settings!.localizedBundle.OnEachLoad(bundle => Directory.Delete(bundle.Folder, true)));
        Assert.Equal((Language.English, "Play", "en/MultiLanguage/hp-1"), (GetLanguage(), Play, Voice("hp-1")));
        Close(world);
    }

    [Fact]
    public void The_marks_of_the_languages_follow_the_one_in_use()
    {
        BundleMaker.Make(Source, Served);
        var (world, finger) = Start("en");
        SettingsCard.Add(new(100, 100));
        finger.Wait(1);
        finger.Tap("settings");
        finger.Wait(0.5);
        finger.Tap("open languages");
        finger.Wait(1);
        finger.Press(finger.PointOf(finger.Find("Russian")));
        finger.MoveTo(finger.PointOf(finger.Find("English")), 0.3);      // the third flag lies further right
        finger.Release();
        // Joins the names of all marked flags, so two marks at once would give "English, German"
        // and fail the comparison.
        string Marked() => string.Join(", ", finger.Find("flags").Children.Where(f => f.Get<Toggle>() is { IsOn: true }).Select(f => f.Name));
        Assert.Equal("English", Marked());
        // With 100 bytes the first download breaks off: the mark jumps to German at the tap and is
        // back on English 30 seconds later. Then the limit is lifted, and in the second round the
        // mark stays on German.
        server.MostBytes = 100;
        foreach (string answer in new[] { "English", "German" })
        {
            finger.Tap("German");
            Assert.Equal("German", Marked());
            finger.Wait(30);
            Assert.Equal(answer, Marked());
            server.MostBytes = int.MaxValue;
        }
        Close(world);
    }

    [Fact]
    public void Who_changes_the_language_to_and_fro_spoils_no_download()
    {
        BundleMaker.Make(Source, Served);
        var (world, finger) = Start("en");
        // Frames must not wait for the background here, or each download would be finished before
        // the next change of language could disturb it.
        finger.OnFrame = null;
        for (int i = 0; i < 5; i++)
        {
            SetLanguage(Language.German);
            finger.Wait(0.05);
            SetLanguage(Language.English);
            finger.Wait(0.02);
        }
        SetLanguage(Language.German);
        finger.OnFrame = () => Settle(world);
        Assert.True(finger.Until(() => Play == "Spielen", 2));
        Close(world);
        // Close has waited for the cleaning up, so a file or folder that still bears one of these
        // endings has been left behind half done.
        Assert.DoesNotContain(Directory.EnumerateFileSystemEntries(Kept, "*", SearchOption.AllDirectories), f => f.EndsWith(BundleCache.arriving) || f.EndsWith(BundleCache.unpacking));
    }

    [Theory]
    [InlineData(true, Language.German), InlineData(false, Language.English)]
    public void Without_a_network_the_player_may_wait_or_go_on(bool waits, Language spoken)
    {
        BundleMaker.Make(Source, Served);
        var (world, _) = Start(first: world =>
        {
            var platform = world.Options.Platform;
            platform.Network = Network.None;
            BundlesManager.settings!.wait_network_for_sounds = true;
            // The warning must still be there after 70 seconds. Then either the network comes, and
            // German with it, or the warning is closed and the game goes on in English; both have
            // to reach the title before second 80.
            DelayedCallHandler.DelayedCall(() =>
            {
                Assert.True(WarningPanel.IsShown);
                if (waits) platform.Network = Network.Local;
                else WarningPanel.Hide();
            }, 70);
        });
        Assert.Equal(spoken, GetLanguage());
        Assert.False(WarningPanel.IsShown);
        Assert.InRange(Time.RealNow, 70, 80);
        Close(world);
    }

    [Fact]
    public void When_the_first_server_is_gone_the_other_one_is_asked()
    {
        BundleMaker.Make(Source, Served);
        var (world, _) = Start(packs: "https://localhost:1/", first: _ => BundlesManager.settings!.global_bundle_storage_alernativePath = server.Address);
        Assert.Equal("Spielen", Play);
        Close(world);
    }

    [Fact]
    public void A_pack_is_seen_to_come_though_the_server_does_not_tell_its_length()
    {
        BundleMaker.Make(Source, Served);
        (server.TellsLength, server.MostBytes, server.Hangs) = (false, 4000, true);
        // Start would run on to the title, but this test has to look in while the pack is still on
        // its way.
        var world = GameRun.Start(new() { Draws = false, Seed = 1, Packs = server.Address, Platform = new() { Language = "de", DataFolder = Data } });
        SafeWeb.TrustOnly(server.Certificate);
        Assert.True(new Finger(world).Soon(() => BundlesManager.settings!.localizedBundle.loader is { progress: > 0 and < 1 }));
        Close(world);
    }

    string ServedFile(string name) => Path.Combine(Served, PathInfo.GetPlatformFolderName(), name);
    /// <summary>
    /// The list bears the name of its folder: for a platform folder X it is Served/X/X.
    /// </summary>
    string Manifest => ServedFile(PathInfo.GetPlatformFolderName());

    /// <summary>Puts something else in place of the pack, and lets the manifest promise just that.</summary>
    void Replace(Action<ZipArchive> fill)
    {
        File.Delete(ServedFile(german));
        // The archive is complete only once it is closed, so that has to happen before the
        // manifest is written from it. The old file goes first because this mode does not write
        // over one.
        using (var zip = ZipFile.Open(ServedFile(german), ZipArchiveMode.Create)) fill(zip);
        BundleManifest.Write(Path.GetDirectoryName(Manifest)!, Manifest);
    }

    /// <summary>
    /// Works on what BundleMaker.Make has written, so it must come after it. The faults not named
    /// here change nothing and are brought about in the test itself.
    /// </summary>
    void Spoil(string fault)
    {
        switch (fault)
        {
            case "manifest cut off": File.WriteAllText(Manifest, File.ReadAllText(Manifest)[..60]); break;
            case "manifest leaves its folder": File.WriteAllText(Manifest, File.ReadAllText(Manifest).Replace(german, "../" + german)); break;
            case "another hash":
                byte[] pack = File.ReadAllBytes(ServedFile(german));
                // One byte differs and the length stays the same, and the manifest is not written
                // anew, so it still promises the old hash.
                pack[pack.Length / 2]++;
                File.WriteAllBytes(ServedFile(german), pack);
                break;
            // Replace makes the manifest fit, so the hash is right and the pack has to be refused
            // for the name of its entry.
            case "path leaves its folder": Replace(zip => zip.CreateEntry("../../../outside.json")); break;
            case "holds a program": Replace(zip => zip.CreateEntry("Game.dll")); break;
            case "no pack at all": File.WriteAllText(ServedFile(german), "hello"); BundleManifest.Write(Path.GetDirectoryName(Manifest)!, Manifest); break;
            case "not there": File.Delete(ServedFile(german)); break;
            case "server stops in the middle": server.MostBytes = 4000; break;
            case "server falls silent": (server.MostBytes, server.Hangs) = (4000, true); break;
        }
    }

    /// <summary>Where the pack is to land lies a file that takes nothing, as on a full disk.</summary>
    void FillDisk()
    {
        // The trap below is laid for one file name, so there must be no further attempt.
        BundlesManager.settings!.localizedBundle.allowRestartAfterErrorAttemts = 0;
        string german = BundlesManager.settings.localizedBundle.GetURL(Language.German);
        // The place depends on the hash in the manifest, so this may run only once the manifest
        // has come.
        string place = BundleCache.Place(german, MainManifest.instance!.Find(PackTests.german)!.Value.Hash);
        Directory.CreateDirectory(Path.GetDirectoryName(place)!);
        File.CreateSymbolicLink(place + ".2" + BundleCache.arriving, "/dev/full");      // the second file of this run, after the list
    }

    [Theory]
    [InlineData("manifest cut off"), InlineData("manifest leaves its folder"), InlineData("another hash"), InlineData("path leaves its folder")]
    [InlineData("holds a program"), InlineData("no pack at all"), InlineData("not there"), InlineData("server stops in the middle")]
    [InlineData("server falls silent"), InlineData("disk full")]
    [InlineData("a stranger's certificate"), InlineData("not encrypted")]
    public void With_a_bad_pack_the_game_goes_on_with_what_it_has(string fault)
    {
        if (fault == "disk full" && !OperatingSystem.IsLinux()) return;
        BundleMaker.Make(Source, Served);
        Spoil(fault);
        var (world, _) = Start(packs: fault == "not encrypted" ? server.Address.Replace("https", "http") : null, first: _ =>
        {
            if (fault == "a stranger's certificate") SafeWeb.TrustOnly(new PackServer(Served).Certificate);
            // Waits for the manifest, from which FillDisk takes the hash.
            if (fault == "disk full") MainManifest.GetManifest(_ => FillDisk());
        });
        Assert.Equal((Language.English, "Play", "en/MultiLanguage/hp-1"), (GetLanguage(), Play, Voice("hp-1")));
        Close(world);
        // Beside the saved game and the list nothing may remain, neither a pack nor a part of one.
        Assert.All(Directory.EnumerateFiles(Data, "*", SearchOption.AllDirectories), f => Assert.Contains(Path.GetFileName(f), new[] { "saved.json", "saved.json.last", BundleManifest.asset }));
        // From data/packs/german.locale/x the path "../../../outside.json" would end in data,
        // which the search through home covers.
        Assert.Empty(Directory.EnumerateFiles(home, "outside*", SearchOption.AllDirectories));
    }
}
