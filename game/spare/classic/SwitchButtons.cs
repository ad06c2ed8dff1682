/*
 * Passes clicks on the sound and music controls to a logic object, one kind for each setting.
 * AOnClickPreferense1 adds the animation and lets its subclasses choose the logic through
 * MakeLogic, while PlayerSettingsController1 holds both logics and animates nothing.
 */
using SoundAndMuteLogic;

namespace Airport.Classic;

/// <summary>Base of the two switches on the strip of settings. Its animator knows "Normal", "Highlighted" and "Pressed".</summary>
public abstract class AOnClickPreferense1 : Component, IPress, IRelease, IClick
{
    /// <summary>The red cross.</summary>
    public required Node image;
    Animator? animator;
    ISoundsSettingsLogic1 soundsSettingsLogic = null!;

    /// <summary>
    /// Called from OnWake and not from a constructor, because image is set only by the object
    /// initializer.
    /// </summary>
    protected abstract ISoundsSettingsLogic1 MakeLogic();

    protected override void OnWake()
    {
        // May be null: the switch then works without animation.
        animator = Get<Animator>();
        soundsSettingsLogic = MakeLogic();
    }

    public void OnPress(Touch touch) => animator?.Trigger("Highlighted");
    public void OnRelease(Touch touch) => animator?.Trigger("Normal");

    public void OnClick(Touch touch)
    {
        // The setting changes first and does not depend on the animator.
        soundsSettingsLogic.ClickOnSoundButton();
        animator?.Trigger("Pressed");
        animator?.Trigger("Highlighted");
    }
}

public sealed class OnClickSoundPrefs1 : AOnClickPreferense1
{
    protected override ISoundsSettingsLogic1 MakeLogic() => new SoundsSettingsLogic1(image);
}

public sealed class OnClickMusicPrefs1 : AOnClickPreferense1
{
    protected override ISoundsSettingsLogic1 MakeLogic() => new MusicSettingsLogic1(image);
}

/// <summary>The same two switches for controls that show no cross.</summary>
public sealed class PlayerSettingsController1 : Component
{
    ISoundsSettingsLogic1 sound = null!, music = null!;

    /// <summary>
    /// Null stands for the missing cross, so these logics have no node to show.
    /// </summary>
    protected override void OnWake() => (sound, music) = (new SoundsSettingsLogic1(null), new MusicSettingsLogic1(null));

    public void ClickOnSound() => sound.ClickOnSoundButton();
    public void ClickOnMusic() => music.ClickOnSoundButton();
}
