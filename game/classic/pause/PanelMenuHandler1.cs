using Airport.Classic;
using SoundAndMuteLogic;

namespace ButtonMenu;

/// <summary>The big buttons of the pause board: music, sound, and the way back to the ticket hall. There the last one only goes on.</summary>
public sealed class PanelMenuHandler1 : Component
{
    public required Node crossOutNote, crossOutSound;
    public required ClickOnMenu1 menu;
    ASoundsSettingsLogic1 soundsSettingsLogic = null!, musickSettingsLogic = null!;

    protected override void OnWake() => (soundsSettingsLogic, musickSettingsLogic) = (new SoundsSettingsLogic1(crossOutSound), new MusicSettingsLogic1(crossOutNote));

    protected override void OnUpdate()
    {
        soundsSettingsLogic.ShowCross();
        musickSettingsLogic.ShowCross();
    }

    public void ClickOnSoundButton() => soundsSettingsLogic.ClickOnSoundButton();
    public void ClickOnMusicButton() => musickSettingsLogic.ClickOnSoundButton();

    public void GoToMenuClick()
    {
        if (SceneLoader.IsLoadingLevel()) return;
        Tween.Kill(Node.Scene);
        menu.GoOn();        // the next scene must not start silent
        SoundManager1.Instanse?.SoundPlay("OtherButton");
        var scene = SceneLoader.GetCurrentScene();
        if (scene == Scenes.Menu) return;
        if (scene == Scenes.Game1Remade) EventsManager1.Instance.TriggerEvent("ControllerOfSounds->StopCorutine");
        SoundManager1.Instanse?.FallSilent();
        SceneLoader.SwitchToScene(Scenes.Menu);
    }
}
