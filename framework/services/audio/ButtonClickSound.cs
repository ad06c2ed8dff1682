using ZUB.Audio;

namespace ZUB;

/// <summary>Makes a button click, also while the game is paused.</summary>
public sealed class ButtonClickSound : PointerClickBase
{
    const int ShakeMilliseconds = 20;

    public override void Click(Touch eventData) => Play();

    public static void Play()
    {
        AudioControllerBase.Play(ZUBSettings.settings.click_btn_sound).Group(StreamGroup.FX).IgnorePause(true).Start();
        Vibration.Vibrate(ShakeMilliseconds);
    }
}
