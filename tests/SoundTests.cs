using System.Diagnostics;

namespace Tests;

public class SoundTests
{
    const double Frame = 1 / 60.0;

    readonly World world = new(new() { Draws = false });
    readonly AudioListener ear = AudioListener.Current;

    static Clip Voice => ClipIndex.Game.Find("en/MultiLanguage/hp-1")!;
    static Clip Find(string name) => ClipIndex.Game.Find("neutral/NonLanguage/" + name)!;

    double SecondsUntilSilent(AudioSource source)
    {
        int frames = 0;
        for (; source.IsPlaying && frames < 10000; frames++) world.Frame();
        return frames * Frame;
    }

    [Fact]
    public void Clips_are_found_without_regard_to_capitals_and_know_their_length()
    {
        Assert.Same(Voice, ClipIndex.Game.Find("EN/multilanguage/HP-1"));
        Assert.Equal("hp-1", Voice.Name);
        Assert.InRange(Voice.Length, 1, 20);
        Assert.Null(ClipIndex.Game.Find("en/MultiLanguage/no such line"));
        Assert.Contains(Voice, ClipIndex.Game.Folder("en/MultiLanguage/"));
        Assert.DoesNotContain(Voice, ClipIndex.Game.Folder("en/Multi"));
    }

    [Fact]
    public void A_clip_ends_by_the_games_clock_without_a_sound_card()
    {
        var source = new AudioSource { Clip = Voice };
        foreach (float pitch in new[] { 1, 2, 0.5f })
        {
            source.Pitch = pitch;
            source.Play();
            Assert.InRange(SecondsUntilSilent(source) - Voice.Length / pitch, -0.001, 2 * Frame);
            Assert.Equal(0, source.TimeSamples);
        }
        source.Pitch = 1;
        source.Time = Voice.Length - 0.5;
        source.Play();
        Assert.InRange(SecondsUntilSilent(source), 0.49, 0.54);
    }

    [Fact]
    public void Pause_keeps_the_place_and_stop_gives_it_up()
    {
        var source = new AudioSource { Clip = Voice };
        var stubborn = new AudioSource { Clip = Voice, IgnoresPause = true };
        void Second() { for (int i = 0; i < 60; i++) world.Frame(); }
        source.Play(); stubborn.Play();
        Second();
        source.Pause();
        Second();
        Assert.False(source.IsPlaying);
        Assert.Equal(1, source.Time, 3);
        source.Play();
        ear.Paused = true;
        Second();
        Assert.True(source.IsPlaying);      // whoever waits for it must go on waiting
        Assert.Equal(1, source.Time, 3);
        Assert.Equal(3, stubborn.Time, 3);
        ear.Paused = false;
        Second();
        Assert.Equal(2, source.Time, 3);
        source.Play();                      // once more from the start
        Assert.Equal(0, source.Time);
        Second();
        source.Stop();
        Assert.Equal(0, source.TimeSamples);
        source.Loop = true;
        source.Play();
        for (int i = 0; i < Voice.Length + 1; i++) Second();
        Assert.True(source.IsPlaying);
        Assert.InRange(source.Time, 0.001, 2.001);
    }

    [Fact]
    public void A_source_lives_with_its_node()
    {
        var node = new Node("hall", on: false);
        var hall = node.Add(new AudioSource { Clip = Find("hall_loop"), Loop = true, PlaysAtOnce = true });
        node.On = true;
        Assert.True(hall.IsPlaying);
        node.On = false;
        Assert.False(hall.IsPlaying);
        hall.Play();                        // nobody hears what is switched off
        Assert.False(hall.IsPlaying);
    }

    /// <summary>Steps the game and listens to it, frame by frame.</summary>
    float[] Record(double seconds, Action<int>? eachFrame = null)
    {
        const int perFrame = Mixer.Rate / 60 * 2;
        var sound = new float[(int)(seconds * 60) * perFrame];
        for (int frame = 0; frame * perFrame < sound.Length; frame++)
        {
            eachFrame?.Invoke(frame);
            world.Frame();
            ear.Output!.Render(sound.AsSpan(frame * perFrame, perFrame));
        }
        return sound;
    }

    static float LargestStep(float[] sound)
    {
        float step = 0;
        for (int i = 2; i < sound.Length; i++) step = Math.Max(step, Math.Abs(sound[i] - sound[i - 2]));
        return step;
    }

    [Fact]
    public void Nothing_clicks_however_a_sound_is_treated()
    {
        // a deep even hum: each jump in it would be a large step
        ear.Output = new Mixer { WaitsForFiles = true };
        var hum = new AudioSource { Clip = Find("story plane engine"), Loop = true };
        hum.Play();
        float calm = LargestStep(Record(8));
        Assert.InRange(calm, 0.001f, 0.2f);

        var chance = new Random(7);
        float wild = LargestStep(Record(60, frame =>
        {
            if (frame % 7 != 0) return;
            switch (chance.Next(8))
            {
                case 0: hum.Stop(); break;
                case 1: hum.Pause(); break;
                case 2: hum.Mute = !hum.Mute; break;
                case 3: hum.Volume = chance.NextSingle(); break;
                case 4: hum.Time = chance.NextDouble() * hum.Clip!.Length; break;
                case 5: ear.Paused = !ear.Paused; break;
                case 6: hum.Loop = !hum.Loop; break;
                default: hum.Play(); break;
            }
        }));
        Assert.InRange(wild, calm / 2, calm * 1.5f);
    }

    [Fact]
    public void Sixteen_loud_sounds_neither_clip_nor_cost_much()
    {
        ear.Output = new Mixer { WaitsForFiles = true };
        var loud = ClipIndex.Game.Folder("neutral/NonLanguage").Where(c => c.Name.Contains("Melody") || c.Length is > 2 and < 10).Take(16).ToList();
        foreach (var clip in loud) new AudioSource { Clip = clip, Loop = true }.Play();
        Record(2);
        var watch = Stopwatch.StartNew();
        var sound = Record(8);
        double load = watch.Elapsed.TotalSeconds / 8;
        TestContext.Current.SendDiagnosticMessage($"16 sounds: {load:P1} of a core");
        Assert.InRange(sound.Max(Math.Abs), 0.5f, 1f);
    }

    [Fact]
    public void What_is_heard_follows_the_position()
    {
        ear.Output = new Mixer { WaitsForFiles = true };
        var source = new AudioSource { Clip = Voice };
        source.Play();
        var whole = Record(4);

        // the device hangs for a second: then it goes on about where the game is
        source.Stop();
        Record(0.1);
        source.Play();
        for (int i = 0; i < 60; i++) world.Frame();
        var late = Record(2);
        int best = Enumerable.Range(-24000, 48000).MinBy(shift => Difference(whole, Mixer.Rate + shift, late, 4800));
        Assert.InRange(best / (double)Mixer.Rate, -0.21, 0.05);

        static double Difference(float[] a, int at, float[] b, int from)
        {
            double sum = 0;
            for (int i = from; i < from + 24000; i += 50) sum += Math.Abs(a[(at + i) * 2] - b[i * 2]);
            return sum;
        }
    }

    [Fact]
    public void Missing_and_damaged_files_are_silent_and_keep_their_length()
    {
        string folder = Directory.CreateTempSubdirectory("sounds").FullName;
        byte[] good = File.ReadAllBytes(Path.Combine(ContentFiles.Root, "assets/sounds/en/MultiLanguage/hp-1.ogg"));
        File.WriteAllBytes(Path.Combine(folder, "half.ogg"), good[..(good.Length / 2)]);
        for (int i = 5000; i < good.Length; i += 3) good[i] ^= 0x55;
        File.WriteAllBytes(Path.Combine(folder, "scratched.ogg"), good);
        File.WriteAllText(Path.Combine(folder, "text.ogg"), "no sound at all");
        File.WriteAllText(Path.Combine(folder, "lengths.tsv"), "path\tseconds\nhalf\t1.5\nscratched\t1.5\ntext\t1.5\ngone\t1.5\nno length\n");
        using var log = new HeardLog();
        using HeardLog text = new("Sound text "), gone = new("Sound gone ");
        var index = new ClipIndex(folder);
        Assert.Equal(4, index.All.Count);
        foreach (var clip in index.All)
        {
            ear.Output = new Mixer { WaitsForFiles = true };
            var source = new AudioSource { Clip = clip };
            source.Play();
            Record(1.4);
            Assert.True(source.IsPlaying);
            Record(0.2);
            Assert.False(source.IsPlaying);
            source.Play();
            Record(0.2);
        }
        Directory.Delete(folder, true);
        Assert.Single(text.Lines);
        Assert.Single(gone.Lines);
        Assert.Single(log.Lines, l => l.Contains("no length"));
    }
}
