using NVorbis;

namespace Engine;

/// <summary>
/// The decoded samples of one clip, in blocks of about half a second. The first block is there a few milliseconds
/// after the clip is asked for, so nobody waits for the end of a long line. Short clips are kept whole; of a melody
/// only the blocks around the place that is playing are kept.
/// </summary>
sealed class Samples(Clip clip)
{
    const int BlockFrames = 16384, BlocksAhead = 4;
    const double LongestWhole = 20;     // seconds

    /// <summary>What the file's head tells, and the blocks; null as long as they are not decoded.</summary>
    public sealed record Content(int Rate, int Channels, int Frames, short[]?[] Blocks);

    // Written by the decoder's thread, read by the device's: whole objects change hands, never parts of them.
    volatile Content? content;
    volatile int place;                 // the block that is playing
    int queued;                         // 1 while it waits in the decoder's queue

    VorbisReader? reader;               // from here on only the decoder's thread
    int nextBlock;
    float[] decoded = [];

    public Clip Clip => clip;
    bool IsStreamed => IsLong(clip);
    public static bool IsLong(Clip clip) => clip.Length > LongestWhole;
    /// <summary>Null until the file is open. A damaged file gives silence of the right length.</summary>
    public Content? Opened => content;

    /// <summary>Called by the game's thread while the clip plays, so that the next blocks are there in time.</summary>
    public void Need(double seconds)
    {
        if (content is { } c)
        {
            if (!IsStreamed) return;
            place = Math.Clamp((int)(seconds * c.Rate) / BlockFrames, 0, c.Blocks.Length - 1);
            if (Missing(c) < 0) return;
        }
        if (Interlocked.Exchange(ref queued, 1) == 0) Decoder.Add(this);
    }

    /// <summary>Whether the samples from one frame to another are decoded.</summary>
    public static bool Has(Content c, int from, int count, bool loop)
    {
        for (int block = from / BlockFrames, last = (from + count) / BlockFrames; block <= last; block++)
        {
            if (block >= c.Blocks.Length && !loop) return true;
            if (Volatile.Read(ref c.Blocks[block % c.Blocks.Length]) == null) return false;
        }
        return true;
    }

    /// <summary>Copies samples, interleaved if there are two channels. Outside of the clip is silence, or its other end in a loop.</summary>
    public static void Read(Content c, int from, Span<float> into, bool loop)
    {
        while (into.Length > 0)
        {
            if (loop) from = (from % c.Frames + c.Frames) % c.Frames;
            int inBlock = from & (BlockFrames - 1);
            bool outside = from < 0 || from >= c.Frames;
            int frames = from < 0 ? -from : outside ? int.MaxValue : Math.Min(BlockFrames - inBlock, c.Frames - from);
            int count = (int)Math.Min((long)frames * c.Channels, into.Length);
            var block = outside ? null : Volatile.Read(ref c.Blocks[from / BlockFrames]);
            if (block == null) into[..count].Clear();
            else
            {
                var source = block.AsSpan(inBlock * c.Channels, count);
                for (int i = 0; i < source.Length; i++) into[i] = source[i] * (1 / 32767f);
            }
            into = into[count..];
            from += count / c.Channels;
        }
    }

    /// <summary>Decodes one block. Returns whether more are needed now.</summary>
    internal bool DecodeNext()
    {
        try
        {
            var c = content ?? Open();
            int block = Missing(c);
            if (block >= 0) Decode(c, block);
            if (Missing(c) >= 0) return true;
        }
        catch (Exception e)
        {
            // Whatever a damaged file makes the reader throw: the game goes on without this sound.
            Log.Once($"Sound {clip.Key} cannot be read, it stays silent: {e.Message}");
            var c = content ?? Empty(Mixer.Rate, 1, Math.Max(1, (int)(clip.Length * Mixer.Rate)));
            var silence = new short[BlockFrames * c.Channels];
            for (int i = 0; i < c.Blocks.Length; i++) c.Blocks[i] ??= silence;
            content = c;
        }
        if (!IsStreamed) (reader, decoded) = (null, []);        // it is whole and never read again
        Volatile.Write(ref queued, 0);
        return false;
    }

    static Content Empty(int rate, int channels, int frames) => new(rate, channels, frames, new short[]?[(frames - 1) / BlockFrames + 1]);

    Content Open()
    {
        Rewind();
        int frames = (int)reader!.TotalSamples;
        if (frames <= 0 || reader.Channels > 2) throw new InvalidDataException($"{frames} samples in {reader.Channels} channels");
        return content = Empty(reader.SampleRate, reader.Channels, frames);
    }

    void Rewind()
    {
        reader = new VorbisReader(new MemoryStream(File.ReadAllBytes(clip.File)));
        nextBlock = 0;
    }

    // The next block to decode, or -1.
    int Missing(Content c)
    {
        int first = IsStreamed ? place : 0, count = IsStreamed ? Math.Min(BlocksAhead, c.Blocks.Length) : c.Blocks.Length;
        for (int i = first; i < first + count; i++)
            if (Volatile.Read(ref c.Blocks[i % c.Blocks.Length]) == null) return i % c.Blocks.Length;
        return -1;
    }

    void Decode(Content c, int block)
    {
        // The reader jumps inexactly, so a way back starts at the beginning and a way forward reads on.
        if (reader == null || block < nextBlock) Rewind();
        int size = BlockFrames * c.Channels;
        if (decoded.Length == 0) decoded = new float[size];
        for (; nextBlock <= block; nextBlock++)
        {
            int got = 0;
            for (int n; got < size && (n = reader!.ReadSamples(decoded, got, size - got)) > 0;) got += n;
            Array.Clear(decoded, got, size - got);
        }
        var samples = new short[size];
        for (int i = 0; i < size; i++) samples[i] = (short)(Math.Clamp(decoded[i], -1, 1) * 32767);
        Volatile.Write(ref c.Blocks[block], samples);

        // A melody lets go of what has been heard. Its beginning stays: a loop comes back to it at once.
        if (IsStreamed)
            for (int i = BlocksAhead; i < c.Blocks.Length; i++)
                if ((i - place + c.Blocks.Length) % c.Blocks.Length is var ahead && ahead > BlocksAhead && ahead < c.Blocks.Length - 1)
                    Volatile.Write(ref c.Blocks[i], null);
    }
}
