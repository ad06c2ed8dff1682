/*
 * Turns sound or music on and off at a click and shows the cross to match. The base class asks
 * IsPlay for the present state, hands the opposite to Switch and asks again for the cross. No
 * state is kept here: both subclasses pass the question and the change on to PlayerSettings1.
 */
using Airport.Classic;

namespace SoundAndMuteLogic;

public interface ISoundsSettingsLogic1 { void ClickOnSoundButton(); }

/// <summary>A switch with a red cross over its picture while it is off.</summary>
public abstract class ASoundsSettingsLogic1 : ISoundsSettingsLogic1
{
    protected readonly PlayerSettings1 playerSetting = PlayerSettings1.Instance;
    readonly Node? image;

    protected ASoundsSettingsLogic1(Node? image)
    {
        this.image = image;
        // This already calls the subclass's IsPlay during construction. It works because
        // playerSetting has a field initialiser, which runs before this body.
        ShowCross();
    }

    public void ClickOnSoundButton()
    {
        Switch(!IsPlay);
        ShowCross();
    }

    /// <summary>The pause card may have switched it, too.</summary>
    public void ShowCross() { if (image.Alive()) image.On = !IsPlay; }

    protected abstract bool IsPlay { get; }
    protected abstract void Switch(bool isPlay);
}

public sealed class SoundsSettingsLogic1(Node? image) : ASoundsSettingsLogic1(image)
{
    protected override bool IsPlay => playerSetting.IsSoundPlay();
    protected override void Switch(bool isPlay) { if (isPlay) playerSetting.LetSoundsPlay(); else playerSetting.MuteSound(); }
}

public sealed class MusicSettingsLogic1(Node? image) : ASoundsSettingsLogic1(image)
{
    protected override bool IsPlay => playerSetting.IsMusicPlay();
    protected override void Switch(bool isPlay) { if (isPlay) playerSetting.LetMusicPlay(); else playerSetting.MuteMusic(); }
}
