using System.Net;

namespace ZUB.AssetBundles;

/// <summary>
/// Fetches one pack in the background, over an encrypted connection or from a folder. It lands beside its place, is
/// checked there, and is renamed when all of it is well. Whatever goes wrong, nothing half stays behind.
/// </summary>
sealed class Download : IDisposable
{
    static readonly PerRun<int> count = new();

    readonly CancellationTokenSource stop = new();
    readonly Task work;
    long received, length;

    /// <param name="place">The folder that the pack becomes.</param>
    /// <param name="unpack">Checks the file and puts its content into a folder; throws when something is wrong.</param>
    public Download(string address, string place, long mostBytes, Action<string, string> unpack)
    {
        var web = SafeWeb.Client;
        // an earlier download of the same pack may still be stopping: each has files of its own
        string own = $"{place}.{++count.Value}";
        work = World.Current.Background.Add(Task.Run(() => Fetch(web, address, place, own, mostBytes, unpack)));
    }

    public bool IsOver => work.IsCompleted;
    public bool Succeeded => work.IsCompletedSuccessfully;
    public string Error => work.Exception?.InnerException is { } e ? (e.InnerException ?? e).Message : "";
    public HttpStatusCode? Answer { get; private set; }
    public long Length => Interlocked.Read(ref length);
    public long Received => Interlocked.Read(ref received);
    public float Progress => Length > 0 ? Math.Min(1, Received / (float)Length) : 0;
    /// <summary>The server began to send, and stopped before the end.</summary>
    public bool WasCutOff => work.Exception?.InnerException is HttpIOException;

    /// <summary>All of it came, but it is not what it must be.</summary>
    public bool IsUnexpected => work.Exception?.InnerException is InvalidDataException;

    /// <summary>Also stops what is still going on.</summary>
    public void Dispose() => stop.Cancel();

    async Task Fetch(HttpClient web, string address, string place, string own, long mostBytes, Action<string, string> unpack)
    {
        string part = own + BundleCache.arriving, folder = own + BundleCache.unpacking;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            using (var file = new FileStream(part, FileMode.Create)) await Receive(web, address, file, mostBytes);
            Directory.CreateDirectory(folder);
            unpack(part, folder);
            stop.Token.ThrowIfCancellationRequested();
            if (Directory.Exists(place)) Directory.Delete(place, true);
            Directory.Move(folder, place);
        }
        finally
        {
            BundleCache.Remove(part);
            if (Directory.Exists(folder)) BundleCache.Remove(folder);
        }
    }

    async Task Receive(HttpClient web, string address, Stream file, long mostBytes)
    {
        if (!Platform.IsPage(address))
        {
            using var local = File.OpenRead(address);
            await Copy(local, file, local.Length, mostBytes);
            return;
        }
        using var answer = await web.GetAsync(address, HttpCompletionOption.ResponseHeadersRead, stop.Token);
        Answer = answer.StatusCode;
        answer.EnsureSuccessStatusCode();
        using var content = await answer.Content.ReadAsStreamAsync(stop.Token);
        // not every server says how much will come, and what is not seen to move is given up
        await Copy(content, file, answer.Content.Headers.ContentLength ?? mostBytes, mostBytes);
    }

    async Task Copy(Stream from, Stream to, long expected, long mostBytes)
    {
        Interlocked.Exchange(ref length, expected);
        var buffer = new byte[1 << 16];
        for (int n; (n = await from.ReadAsync(buffer, stop.Token)) > 0;)
        {
            if (Interlocked.Add(ref received, n) > mostBytes) throw new InvalidDataException("it is longer than it may be");
            await to.WriteAsync(buffer.AsMemory(0, n), stop.Token);
        }
    }
}
