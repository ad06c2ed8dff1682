namespace Tests;

public class VibrationTests
{
    sealed class Vibrator : IVibrator
    {
        public readonly List<string> Heard = [];
        public void Vibrate(long milliseconds) => Heard.Add($"shake {milliseconds}");
        public void VibratePattern(long[] pattern) => throw new InvalidOperationException("it is broken");
        public void Stop() => Heard.Add("stop");
    }

    [Fact]
    public void Only_a_phone_shakes_and_only_if_it_may()
    {
        var vibrator = new Vibrator();
        foreach (var system in new[] { SystemKind.Desktop, SystemKind.Android })
        {
            _ = new World(new() { Draws = false, Platform = new() { System = system } });
            Vibration.UseVibrator(() => vibrator);
            Vibration.Vibrate(20);
            Vibration.SetEnabled(false, save_settings: false);
            Vibration.Vibrate(30);
            Vibration.SetEnabled(true, save_settings: false);
            Vibration.Cancel();
        }
        Assert.Equal(["shake 20", "stop"], vibrator.Heard);
        Vibration.VibratePattern([1, 2]);       // once it has failed it is left alone
        Vibration.SetEnabled(true, save_settings: true);
        Assert.False(Vibration.IsEnabled());
    }
}
