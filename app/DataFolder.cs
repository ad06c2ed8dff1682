namespace Airport.App;

/// <summary>
/// The folder in which a game remembers, held by one program at a time: two would write over each other's coins. The
/// system lets go of it however a program ends.
/// </summary>
public sealed class DataFolder : IDisposable
{
    const int Patience = 5000, Pause = 100;      // milliseconds
    /// <summary>What Linux and macOS, and what Windows say of a disk that can only be read.</summary>
    const int ReadOnlyDisk = 30, WriteProtectedDisk = unchecked((int)0x80070013);

    readonly string call;
    readonly FileStream? held;
    long looked;

    DataFolder(string folder)
    {
        call = CallIn(folder);
        string file = Path.Combine(folder, "lock");
        try
        {
            Directory.CreateDirectory(folder);
            held = new(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (UnauthorizedAccessException) { }     // nothing can be written there, so nothing can be lost
        catch (IOException e) when (!File.Exists(file) || e.HResult is ReadOnlyDisk or WriteProtectedDisk) { }
    }

    // a file that one start of the game leaves for the other
    static string CallIn(string folder) => Path.Combine(folder, "call");

    /// <returns>null: another program plays there, and comes to the front because it was called.</returns>
    /// <exception cref="WrongStart">The other program does not answer.</exception>
    public static DataFolder? Hold(string folder)
    {
        string call = CallIn(folder);
        for (int waited = 0; waited < Patience; waited += Pause)
            try { return new(folder); }     // also as soon as the other one has ended
            catch (IOException)
            {
                if (waited == 0) Call(call);
                else if (!File.Exists(call)) return null;
                Thread.Sleep(Pause);
            }
        throw new WrongStart(Complaint.Words("already_open", "The game is already open, but does not answer. Please close it first."));
    }

    static void Call(string call)
    {
        try { File.Create(call).Dispose(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }      // an impatient hand: another start calls just now
    }

    /// <summary>The game was started once more: this one should come to the front. Can be asked in every frame.</summary>
    public bool WasCalled
    {
        get
        {
            if (Environment.TickCount64 - looked < Pause) return false;
            looked = Environment.TickCount64;
            if (!File.Exists(call)) return false;
            try { File.Delete(call); }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return false; }
            return true;
        }
    }

    public void Dispose() => held?.Dispose();
}
