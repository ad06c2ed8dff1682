using System.Diagnostics;

/// <summary>The programs that do the work, and what to install when one is missing.</summary>
static class Tools
{
    public const string Font = "/usr/share/sounds/sf2/FluidR3_GM.sf2", En = "/usr/share/festival/voices/us/cmu_us_slt_arctic_hts/hts/cmu_us_slt_arctic_hts.htsvoice";
    static readonly (string Need, string Package)[] Needed = [("festival", "festival"), ("hts_engine", "htsengine"), ("oggenc", "vorbis-tools"), ("fluidsynth", "fluidsynth"), ("abc2midi", "abcmidi"),
        (Font, "fluid-soundfont-gm"), (En, "festvox-us-slt-hts"), ("/usr/share/festival/voices/russian/msu_ru_nsh_clunits/festvox/msu_ru_nsh_clunits.scm", "festvox-ru")];
    public static bool Check()
    {
        var dirs = (Environment.GetEnvironmentVariable("PATH") ?? "").Split(':');
        var missing = Needed.Where(n => !(n.Need[0] == '/' ? File.Exists(n.Need) : dirs.Any(d => File.Exists(Path.Combine(d, n.Need))))).Select(n => n.Package).ToList();
        if (missing.Count > 0) Console.Error.WriteLine($"Some tools are missing. Install them with:\n  apt-get install --no-install-recommends {string.Join(' ', missing)}");
        return missing.Count == 0;
    }
    public static void Run(string cmd, params string[] a)
    {
        // The shell drops what the tool prints; only its errors are read.
        var s = new ProcessStartInfo("/bin/sh") { RedirectStandardError = true };
        foreach (var x in new[] { "-c", "exec \"$0\" \"$@\" > /dev/null", cmd }.Concat(a)) s.ArgumentList.Add(x);
        using var p = Process.Start(s)!;
        string e = p.StandardError.ReadToEnd(); p.WaitForExit();
        if (p.ExitCode != 0) throw new Exception($"{cmd} ended with {p.ExitCode}: {e.Trim()}");
    }
}
