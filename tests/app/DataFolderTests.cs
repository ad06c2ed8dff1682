using Airport.App;

namespace Tests;

public class DataFolderTests
{
    [Fact]
    public async Task Only_one_program_plays_in_a_folder_and_a_second_start_calls_it()
    {
        string folder = Path.Combine(Directory.CreateTempSubdirectory("data").FullName, "new");
        var first = DataFolder.Hold(folder)!;
        Assert.False(first.WasCalled);
        var second = Task.Run(() => DataFolder.Hold(folder), TestContext.Current.CancellationToken);
        while (!first.WasCalled && !second.IsCompleted) Thread.Sleep(20);      // an await comes back late while other tests keep all threads busy
        Assert.Null(await second);

        // one that is just closing does not answer: the next starts wait until it has written all, and two of them call at the same moment
        using var call = File.Create(Path.Combine(folder, "call"));
        var third = Task.Run(() => DataFolder.Hold(folder), TestContext.Current.CancellationToken);
        Thread.Sleep(300);
        Assert.False(third.IsCompleted);
        first.Dispose();
        using var held = await third;
        Assert.NotNull(held);
    }
}
