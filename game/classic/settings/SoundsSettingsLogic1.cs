using Airport.Classic;

namespace SoundAndMuteLogic;

public interface ISoundsSettingsLogic1 { void ClickOnSoundButton(); }

/// <summary>A switch with a red cross over its picture while it is off.</summary>
public abstract class ASoundsSettingsLogic1 : ISoundsSettingsLogic1
{
    protected readonly PlayerSettings1 playerSetting = PlayerSettings1.Instance;
    readonly Node? image;
    bool isPlay;

    protected ASoundsSettingsLogic1(Node? image, bool isPlay)
    {
        (this.image, this.isPlay) = (image, isPlay);
        ShowCross();
    }

    public void ClickOnSoundButton()
    {
        isPlay = !isPlay;
        Remember(isPlay);
        ShowCross();
        Apply(isPlay);
    }

    void ShowCross() { if (image.Alive()) image.On = !isPlay; }

    protected abstract void Remember(bool isPlay);
    protected abstract void Apply(bool isPlay);
}

public sealed class SoundsSettingsLogic1(Node? image) : ASoundsSettingsLogic1(image, PlayerSettings1.Instance.IsSoundPlay())
{
    protected override void Remember(bool isPlay) { if (isPlay) playerSetting.LetSoundsPlay(); else playerSetting.MuteSound(); }
    protected override void Apply(bool isPlay) => SoundManager1.Instanse?.SoundSwithc(isPlay);
}

public sealed class MusicSettingsLogic1(Node? image) : ASoundsSettingsLogic1(image, PlayerSettings1.Instance.IsMusicPlay())
{
    protected override void Remember(bool isPlay) { if (isPlay) playerSetting.LetMusicPlay(); else playerSetting.MuteMusic(); }
    protected override void Apply(bool isPlay) => SoundManager1.Instanse?.MusicSwithc(isPlay);
}
