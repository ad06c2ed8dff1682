/*
 * Checks the sound files themselves and the table of pronunciations. Decode turns a file into
 * samples and compares its duration with the index, Loudness reduces them to a usual and a highest
 * level, and the first test holds both against limits that are narrower for voices. Faults are
 * gathered as texts, so one run names each file that doesn't fit.
 */
using NVorbis;

namespace Tests;

/// <summary>Listens to every third file, since nobody else does before a child hears them.</summary>
public class ClipFilesTests
{
    static float[] Decode(Clip clip)
    {
        using var file = new VorbisReader(Path.Combine(ContentFiles.Root, "assets/sounds", clip.Key + ".ogg"));
        var samples = new float[file.TotalSamples * file.Channels];
        // A read may bring less than was asked for, so reading goes on behind what has already
        // come until it brings nothing.
        int count = 0;
        while (file.ReadSamples(samples.AsSpan(count)) is var read and > 0) count += read;
        Assert.InRange(count / (double)file.Channels / file.SampleRate, clip.Length - 0.01, clip.Length + 0.01);
        return samples;
    }

    /// <summary>
    /// The tiny addend keeps the logarithm finite: complete silence gives -90 dB.
    /// </summary>
    static double Decibels(double power) => 10 * Math.Log10(power + 1e-9);

    /// <summary>How loud a sound is, its pauses left out, and how loud its loudest twentieth of a second.</summary>
    static (double Usual, double Most) Loudness(float[] samples)
    {
        // 1600 samples are a twentieth of a second at 32 000 samples a second on one channel.
        var moments = samples.Chunk(1600).Select(m => (double)m.Average(s => s * s)).ToArray();
        // Moments of -40 dB or less count as pauses. If nothing else is left, the average is taken
        // of a single 0 instead of failing, and the sound is found too quiet.
        return (Decibels(moments.Where(m => Decibels(m) > -40).DefaultIfEmpty().Average()), Decibels(moments.Max()));
    }

    [Fact]
    public void Voices_are_equally_loud_and_no_sound_startles()
    {
        // Sorted by ordinal comparison, so that each machine picks the same third of the files.
        var clips = ClipIndex.Game.All.Where(c => c.Length < 10).OrderBy(c => c.Key, StringComparer.Ordinal).Where((_, i) => i % 3 == 0);
        var odd = clips.AsParallel().Select(clip =>
        {
            var sound = Decode(clip);
            var (usual, most) = Loudness(sound);
            bool speaks = !clip.Key.StartsWith("neutral/");
            bool fits = sound.Max(Math.Abs) < 0.97 && most < -7 && usual is > -30 and < -10 && (!speaks || usual is > -21 and < -14);
            return fits ? "" : $"{clip}: {usual:0.0} dB, at most {most:0.0} dB";
        });
        Assert.Empty(odd.Where(o => o != ""));
    }

    [Fact]
    public void A_way_to_say_a_word_adds_no_other_words()
    {
        // Counts letters only, so spaces, hyphens and accents set as separate marks don't make a
        // spoken form longer. Two more letters are allowed: five may become seven, not eight.
        static int Letters(string text) => text.Count(char.IsLetter);
        var rows = File.ReadLines(Path.Combine(ContentFiles.Root, "tools/sounds/pronounce.tsv")).Skip(1).Select(r => r.Split('\t'));
        Assert.Empty(rows.Where(r => Letters(r[2]) > Letters(r[1]) + 2).Select(r => $"{r[1]} is said as {r[2]}"));
    }
}
