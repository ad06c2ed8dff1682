/*
 * Plays through the character, sound and dialog classes of older games inside a running scene. The
 * constructor starts that scene and lets a second pass, so tests begin with it under way. Sounds
 * are followed by asking which clip is playing after measured waits, and by the seconds that the
 * Play calls return, which dialogs add up. Characters are judged by the animation on their track.
 * Small dialog classes at the end supply lines to the controllers: one controller makes a new
 * dialog for each request, the other hands out the same one again.
 */
using AirportNew.AirportEnums.States;
using AirportNew.Character;
using AirportNew.CommonAbstractClasses;
using AirportNew.SoundManager;
using AirportNew.TypeOfDialogEnumContainer;

namespace Tests;

/// <summary>What the older games on board are told with: characters with states, dialogs, one sound of each kind.</summary>
public class OlderFrameworkTests
{
    /// <summary>
    /// The test framework makes a new instance for each test case, so each gets its own run. Field
    /// initialisers go before the constructor body, which needs the world for its Finger.
    /// </summary>
    readonly World world = GameRun.Start(new() { Draws = false, IsFast = true, Scene = "Gallery", Platform = new() { Language = "en" } });
    readonly Finger finger;

    public OlderFrameworkTests()
    {
        finger = new(world);
        finger.Wait(1);
    }

    static Loffa AddLoffa() => PersonBase.Add<Loffa>(new("loffa"), "loffa", PersonType.Wumpo);

    [Theory]
    [InlineData(StateEnum.MOVE_STATE, "Walk4", "Walk4")]
    [InlineData(StateEnum.IDLE_TALK_STATE, "idle_talk", "idle_talk")]
    [InlineData(StateEnum.THROW_VERTICAL_STATE, "throw_bag", "Idle1")]
    [InlineData(StateEnum.SEAT_PROCESS_STATE, "hop_on_skiff", "idel_sit")]
    public void A_character_does_what_its_state_says(StateEnum state, string movement, string afterwards)
    {
        var loffa = AddLoffa();
        string Moves() => loffa.GetPersonAnimator().GetSkeletonAnimation().Figure.Track.Current!.Name;
        // The second pass sets the state the character already has; a one-time movement must then
        // play again and not be skipped as no change.
        for (int i = 0; i < 2; i++)
        {
            loffa.ChangeStateBehaviour(state);
            Assert.Equal(movement, Moves());
            finger.Wait(3);
            // Compares the beginning of the name only, so a resting animation with a longer name
            // also passes.
            Assert.StartsWith(afterwards, Moves());
        }
    }

    [Fact]
    public void A_character_glides_and_tells_when_it_has_arrived()
    {
        var loffa = AddLoffa();
        int arrived = 0;
        // Two seconds to x = 4: after one second the character is at 2, halfway, and the callback
        // has not run yet. After the end it has run exactly once.
        loffa.MoveX(2, 4, () => arrived++);
        finger.Wait(1);
        Assert.Equal((2, 0), (MathF.Round(loffa.Node.Place.X, 1), arrived));
        finger.Wait(2);
        Assert.Equal((4, 0, 1), (loffa.Node.Place.X, loffa.Node.Place.Y, arrived));
    }

    [Fact]
    public void Each_sound_ends_the_one_before_and_a_missing_line_is_hummed()
    {
        var sounds = SoundManager.Instance;
        Assert.Equal(LocalizationExt.GetSoundLength("sds-1"), sounds.PlayVoice("sds-1"));
        sounds.PauseVoice();
        Assert.False(sounds.IsPlayingVoice());
        sounds.RestorePlayingVoice();
        Assert.True(sounds.IsPlayingVoice());
        // An unknown line falls back to hm_hm and returns that sound's length. It also ends sds-1,
        // which was still playing.
        Assert.Equal(LocalizationExt.GetSoundLength("hm_hm"), sounds.PlayVoice("nobody says this"));
        Assert.Equal((false, true), (AudioControllerHelper.IsSpecificAudioVoicePlaying("sds-1"), AudioControllerHelper.IsSpecificAudioVoicePlaying("hm_hm")));
        finger.Wait(3);
        Assert.False(sounds.IsPlayingVoice());
        AudioController.MuteStreams(StreamGroup.VOICE, true);       // the family wants no voices: a story goes on all the same
        Assert.Equal(LocalizationExt.GetSoundLength("sds-1"), sounds.PlayVoice("sds-1"));
    }

    [Fact]
    public void A_voice_tells_when_it_talks_and_a_new_line_ends_the_old_one()
    {
        var told = new List<bool>();
        var voice = new Node("officer").Add(new Brask.SoundBehavior { PlayTalkingAnimation = told.Add });
        // Stopping while nothing is said still reports false, which is the first entry in the
        // list.
        voice.StopTalking();
        Assert.Equal([false], told);
        voice.Talk("sds-1");
        finger.Wait(0.3);
        voice.Talk("sds-13");
        Assert.Equal((false, true), (AudioControllerHelper.IsSpecificAudioVoicePlaying("sds-1"), voice.IsTalking));
        Assert.True(finger.Until(() => !voice.IsTalking, 10));
        finger.Wait(0.1);
        // After that first false, the first line gives true, its interruption false, the second
        // line true and its natural end false. So the old line's end is told before the new line's
        // start.
        Assert.Equal([false, true, false, true, false], told);
        AudioController.MuteStreams(StreamGroup.VOICE, true);
        // When voices are muted, Talk returns null and reports nothing, so the count stays at 5.
        // SoundManager.PlayVoice, in contrast, still returns the length.
        Assert.Null(voice.Talk("sds-1"));
        Assert.Equal(5, told.Count);
    }

    [Fact]
    public void A_looped_sound_is_followed_by_a_looped_one_and_a_missing_one_is_silent()
    {
        var sounds = SoundManager.Instance;
        float seconds = sounds.PlaySound("Bagaj");
        Assert.InRange(seconds, 0.1f, 5);
        finger.Wait(seconds + 0.5);
        Assert.False(sounds.IsPlayingSound());
        // Looping is asked for before the sound is played. Bagaj then still plays after twice its
        // length, and the setting carries over to the next sound.
        sounds.LoopSound();
        sounds.PlaySound("Bagaj");
        finger.Wait(2 * seconds + 0.5);
        Assert.True(sounds.IsPlayingSound());
        sounds.PlaySound("Zvyk zaleta");
        Assert.False(AudioController.IsSoundPlaying("Bagaj"));
        finger.Wait(10);
        Assert.True(sounds.IsPlayingSound());
        sounds.StopSound();
        Assert.False(sounds.IsPlayingSound());
        // An unknown name gives a length of 0 and no exception, so a caller adding up seconds can
        // go on.
        Assert.Equal((0, 0), (sounds.PlaySound("no such sound"), sounds.PlayMusic("no such sound")));
    }

    sealed record Talk(params string[] Lines) : ITypeOfDialogEnumContainer;

    sealed class Lines : ADialog
    {
        readonly string[] lines;
        /// <summary>
        /// The lines must be stored before FillListOfDialogs runs, because it loops over that
        /// field.
        /// </summary>
        public Lines(string[] lines) : base(SoundManager.Instance) { this.lines = lines; FillListOfDialogs(); }
        protected override void FillListOfDialogs()
        {
            // Nothing is played while filling. Each function, when its turn comes, plays its own
            // line, adds the length to _time and returns it.
            foreach (string line in lines) AddFunction(() => { float seconds = _soundManager.PlayVoice(line); _time += seconds; return seconds; });
        }
    }

    sealed class Talks : ADialogController
    {
        protected override void SetDialogsInContainer() { }
        /// <summary>
        /// A new dialog for each request starts with its own _time and the lines carried by the
        /// Talk.
        /// </summary>
        protected override ADialog GetDialog(ITypeOfDialogEnumContainer dialog) => new Lines(((Talk)dialog).Lines);
    }

    sealed class OneTalk : ADialogController
    {
        /// <summary>
        /// One shared dialog, whatever is asked for, so _time survives from one start to the next.
        /// </summary>
        readonly Lines lines = new(["sds-1", "sds-2"]);
        protected override void SetDialogsInContainer() { }
        protected override ADialog GetDialog(ITypeOfDialogEnumContainer dialog) => lines;
    }

    [Fact]
    public void A_dialog_is_said_again_from_its_first_line_and_its_time_adds_up()
    {
        var talks = new Node("talks").Add<OneTalk>();
        float first = LocalizationExt.GetSoundLength("sds-1"), both = first + LocalizationExt.GetSoundLength("sds-2");
        Assert.Equal(first, talks.StartDialog(new Talk()), 0.01f);
        finger.Wait(both + 0.5);
        Assert.False(AudioControllerHelper.IsVoiceSpeaking());
        // The first run left _time at the length of both lines, and the new start adds the first
        // line again. Though the time goes on, the lines begin anew at sds-1.
        Assert.Equal(both + first, talks.StartDialog(new Talk()), 0.01f);
        Assert.True(AudioControllerHelper.IsSpecificAudioVoicePlaying("sds-1"));
    }

    [Fact]
    public void A_new_dialog_cuts_off_the_one_before()
    {
        var talks = new Node("talks").Add<Talks>();
        talks.StartDialog(new Talk("sds-1", "sds-2"));
        finger.Wait(0.5);
        talks.StartDialog(new Talk("sds-13", "sds-14"));
        Assert.False(AudioControllerHelper.IsSpecificAudioVoicePlaying("sds-1"));
        var heard = new List<string>();
        // A line is noted when it differs from the last one noted, so frames of the same line
        // count once. Silence ends the wait only after two lines, so a gap between them does not
        // stop it early.
        Assert.True(finger.Until(() =>
        {
            string[] now = ["sds-1", "sds-2", "sds-13", "sds-14"];
            foreach (string line in now.Where(AudioControllerHelper.IsSpecificAudioVoicePlaying)) if (heard.LastOrDefault() != line) heard.Add(line);
            return heard.Count > 1 && !AudioControllerHelper.IsVoiceSpeaking();
        }, 20));
        Assert.Equal(["sds-13", "sds-14"], heard);
    }
}
