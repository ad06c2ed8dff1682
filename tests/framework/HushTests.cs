/*
 * Checks that a film and a ringing thing lower the volume of a sound group for a while and then
 * give back what was there before. Both tests read the group's multiplier before, during and after
 * the quiet, and compare it with the first reading instead of a fixed number.
 */
using Airport.Cabin;

namespace Tests;

public class HushTests
{
    static float Volume(StreamGroup group) => AudioController.GetGroup(group).VolumeMultiplierForStreams();

    [Fact]
    public void The_film_is_quiet_and_gives_the_family_its_music_back()
    {
        var (_, finger) = GamePlay.Open(Scenes.SecurityTwo, seed: 1);
        // The player's own volume is set first, so the return must lead to that and not to a
        // default.
        AudioController.SetMusicVolume(0.5f, save_prefs: true);
        float before = Volume(StreamGroup.MUSIC);
        GamePlay.GoTo(finger, Scenes.SecurityMeasuresTvClip);
        finger.Wait(0.1);
        Assert.Equal(before * 0.1f, Volume(StreamGroup.MUSIC), 1e-4f);
        GamePlay.GoTo(finger, Scenes.SecurityTwo);
        Assert.Equal(before, Volume(StreamGroup.MUSIC));
    }

    [Fact]
    public void A_thing_that_rings_softens_all_sounds_until_its_state_or_itself_ends()
    {
        var (_, finger) = GamePlay.Open(Scenes.SecurityTwo, seed: 1);
        float before = Volume(StreamGroup.FX);
        var lamp = new Node("lamp");
        var animator = lamp.Add(new Animator { First = "dark", States = new() { ["dark"] = new(), ["rings"] = new() } }.On("call", "rings").On("calm", "dark"));
        lamp.Add(new AlarmBehaviour { state = "rings" });
        finger.Wait(0.1);
        Assert.Equal((false, before), (AudioController.IsSoundPlaying("serena"), Volume(StreamGroup.FX)));
        // The order matters: "calm" leaves the lamp alive to ring a second time, while Destroy
        // ends it for good and has to come last. The second round also shows that the softening
        // starts again from the full value, not from 0.4 of it.
        foreach (var end in new Action[] { () => animator.Trigger("calm"), lamp.Destroy })
        {
            animator.Trigger("call");
            finger.Wait(0.1);
            Assert.Equal((true, before * 0.4f), (AudioController.IsSoundPlaying("serena"), Volume(StreamGroup.FX)));
            end();
            finger.Wait(0.1);
            Assert.Equal(before, Volume(StreamGroup.FX));
        }
    }
}
