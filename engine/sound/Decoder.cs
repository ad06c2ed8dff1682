using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Turns sound files into samples on a thread of its own, and keeps the clips heard last within a limit of memory.
/// Content never changes, so all games of one process share it.
/// </summary>
static class Decoder
{
    const long MostBytes = 16 << 20;    // some four minutes of speech

    static readonly BlockingCollection<Samples> queue = [];
    static readonly Dictionary<Clip, LinkedListNode<Samples>> known = [];
    static readonly LinkedList<Samples> byUse = new();      // the latest first
    static long bytes;

    static Decoder() => new Thread(Work) { Name = "Sounds", IsBackground = true, Priority = ThreadPriority.AboveNormal }.Start();

    /// <summary>The samples of a clip; they arrive little by little. Never asked by the device's thread.</summary>
    public static Samples Get(Clip clip)
    {
        if (Samples.IsLong(clip)) return new Samples(clip);     // each playing of a melody reads for itself
        lock (known)
        {
            if (known.TryGetValue(clip, out var node)) byUse.Remove(node);
            else
            {
                node = new(new Samples(clip));
                known.Add(clip, node);
                bytes += Size(clip);
            }
            byUse.AddFirst(node);
            while (bytes > MostBytes && byUse.Last is { } oldest && oldest != node)
            {
                // whoever still plays it holds it until the end
                byUse.RemoveLast();
                known.Remove(oldest.Value.Clip);
                bytes -= Size(oldest.Value.Clip);
            }
            return node.Value;
        }
    }

    public static void Add(Samples samples) => queue.Add(samples);

    // Effects and voices are recorded with one channel at 32,000 samples a second, two bytes each.
    static long Size(Clip clip) => (long)(clip.Length * 64000);

    // One block of each in turn, so that a click does not wait behind a long line.
    static void Work()
    {
        foreach (var samples in queue.GetConsumingEnumerable())
            if (samples.DecodeNext()) queue.Add(samples);
    }
}
