/*
 * Checks that SavedValues brings values back from its file, also when that file is broken,
 * blocked, locked or half written. Each test takes a path from NewFile, sets and saves through one
 * instance, and reads through a new one, so that what is compared has come from the disk and not
 * from memory. Troubles are staged with plain file calls between those steps.
 */
namespace Tests;

public class SavedValuesTests
{
    /// <summary>
    /// The folder exists but the file does not, so a test starts without saved values unless it
    /// writes some itself.
    /// </summary>
    static string NewFile() => Path.Combine(Directory.CreateTempSubdirectory("saved").FullName, "values.json");

    [Fact]
    public void Values_come_back_with_their_kinds()
    {
        string file = NewFile();
        var saved = new SavedValues(file);
        saved.Set("coins", 20);
        saved.Set("volume", 1f);
        saved.Set("language", "Русский");
        saved.Save();
        saved = new SavedValues(file);
        Assert.Equal((20, 1f, "Русский"), (saved.GetInt("coins"), saved.GetFloat("volume"), saved.GetString("language")));
        // A value asked for as another kind counts as missing and gives the fallback. So the 1f
        // must still be known as a float after the trip through the file, or GetInt would answer 1
        // instead of 7.
        Assert.Equal((7, 0f, "none"), (saved.GetInt("volume", 7), saved.GetFloat("coins"), saved.GetString("coins", "none")));
    }

    [Fact]
    public void The_last_of_many_values_is_kept()
    {
        string file = NewFile();
        var saved = new SavedValues(file);
        for (int i = 0; i <= 100; i++)
        {
            saved.Set("coins", i);
            saved.SaveSoon();
        }
        // Has to leave 100 in the file although 101 calls of SaveSoon came before; an older value
        // landing later would show in the next line.
        saved.Save();
        Assert.Equal(100, new SavedValues(file).GetInt("coins"));
    }

    [Theory]
    [InlineData("{\"coins\": 20"), InlineData(""), InlineData("[1, 2]"), InlineData("\0\0\0")]
    public void A_broken_file_is_kept_aside(string text)
    {
        string file = NewFile();
        File.WriteAllText(file, text);
        var saved = new SavedValues(file);
        Assert.Empty(saved.Keys);
        Assert.Equal(text, File.ReadAllText(file + ".broken"));
        // The same instance must stay usable after it has put the broken text aside.
        saved.Set("coins", 1);
        saved.Save();
        Assert.Equal(1, new SavedValues(file).GetInt("coins"));
    }

    [Fact]
    public void After_a_broken_file_play_goes_on_from_what_the_last_run_found()
    {
        string file = NewFile();
        File.WriteAllText(file, """{ "coins": 50 }""");
        // Opening and saving the good file once is what gives the later run its 50 to fall back
        // on.
        new SavedValues(file).Save();
        File.WriteAllText(file, "{");
        new SavedValues(file).Save();
        Assert.Equal(50, new SavedValues(file).GetInt("coins"));
    }

    [Fact]
    public void What_could_not_be_written_is_written_later()
    {
        string file = NewFile();
        var saved = new SavedValues(file);
        // A folder of the same name makes the write fail. The value has to stay pending, since the
        // second Save succeeds without another Set.
        Directory.CreateDirectory(file);        // in the way
        saved.Set("coins", 20);
        Assert.False(saved.Save());
        Directory.Delete(file);
        Assert.True(saved.Save());
        Assert.Equal(20, new SavedValues(file).GetInt("coins"));
    }

    [Fact]
    public void A_number_beyond_all_limits_counts_as_missing_and_can_be_saved_over()
    {
        string file = NewFile();
        File.WriteAllText(file, """{ "volume": 1e999, "coins": 3 }""");
        var saved = new SavedValues(file);
        Assert.Equal((0.5f, 3), (saved.GetFloat("volume", 0.5f), saved.GetInt("coins")));
        // The number that no float can hold must not make the saving of the others fail.
        saved.Set("coins", 4);
        saved.Save();
        Assert.Equal(4, new SavedValues(file).GetInt("coins"));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_file_that_another_program_holds_is_waited_for_and_never_written_over(bool isFreeSoon)
    {
        string file = NewFile();
        File.WriteAllText(file, """{ "coins": 50 }""");
        var held = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None);
        // a thread of its own: the pool is busy with other tests
        if (isFreeSoon) new Thread(() => { Thread.Sleep(200); held.Dispose(); }).Start();
        var saved = new SavedValues(file);
        // When the file is freed after 200 ms, loading has waited and finds 50. Otherwise it gives
        // up, answers 0 and reports the lock.
        Assert.Equal((isFreeSoon ? 50 : 0, !isFreeSoon), (saved.GetInt("coins"), saved.IsLocked));
        saved.Set("volume", 1f);
        saved.Save();
        held.Dispose();
        // By now the file is free in both cases, yet an instance that could not read the 50 must
        // not replace it with what little it knows.
        saved.Save();
        Assert.Equal(50, new SavedValues(file).GetInt("coins"));
        Assert.False(File.Exists(file + ".broken"));
    }

    [Fact]
    public void A_kill_while_writing_leaves_the_old_values()
    {
        string file = NewFile();
        var saved = new SavedValues(file);
        saved.Set("coins", 20);
        saved.Save();
        File.WriteAllText(file + ".new", "{\"coi");     // what a killed program leaves
        Assert.Equal(20, new SavedValues(file).GetInt("coins"));
    }
}
