using MainMenuBG;

namespace Assets.Game._Airport_New.Scripts.Munto;

/// <summary>
/// The title: the logo drops in, music plays, and on the very first run Loffa waves and says hello. Later she only
/// smiles, and the hall is busy at once. A child that does not find the way in is invited again.
/// </summary>
public sealed class MainSceneController : Component
{
    const string HasRunBefore = "first_start", HasGreeted = "oneGames", invitation = "hp-title-1";

    public string _startPhrase = "hp-1";
    public required PersonBase LoffaAnimator;
    public required Animator Stewardess, Dog, Jiraff;
    public required Node logotype, endPoint_logo;

    protected override void OnWake()
    {
        Utils.SetSortingLayer(LoffaAnimator.Node, "UI");
        Utils.SetSortingLayer(Dog.Node, "UI");
        Utils.SetSortingLayer(Stewardess.Node, "dog");
        Utils.SetSortingLayer(Jiraff.Node, "Room");
    }

    protected override void OnStart() => Run(Play());

    protected override void OnDisable() => StopTalking();

    int StopTalking() => AudioController.StopSound(_startPhrase, StreamGroup.VOICE) + AudioController.StopSound(invitation, StreamGroup.VOICE);

    /// <summary>The child wants to play: Loffa neither finishes her sentence nor begins one.</summary>
    public void StopGreeting()
    {
        StopRoutines();
        if (StopTalking() > 0) LoffaAnimator.Play(AnimatorState.Idle);
    }

    IEnumerator Play()
    {
        logotype.MoveYTo(endPoint_logo.Place.Y, 3).With(Eases.InOutElastic)
            .OnDone(() => logotype.SizeTo(0.97f, 3).Loop(-1, LoopKind.BackAndForth));
        Jiraff.Enabled = true;
        AudioControllerHelper.PlayRandomMainTheme(0.5f);

        var saved = World.Current.Saved;
        if (saved.Has(HasRunBefore))
        {
            StartVisitors();
            Run(InviteAgain());
            yield break;
        }
        saved.Set(HasRunBefore, 1);
        LoffaAnimator.Play(AnimatorState.hi, false);
        yield return 2f;
        LoffaAnimator.Play(AnimatorState.Idle_talk2);
        var phrase = AudioController.PlaySound(_startPhrase, StreamGroup.VOICE);
        Run(SwitchLoffaAnimation());
        if (saved.GetInt(HasGreeted) != 0) yield break;
        yield return phrase.TimeLeft();
        saved.Set(HasGreeted, 1);
    }

    IEnumerator SwitchLoffaAnimation()
    {
        yield return LocalizationExt.GetSoundLength(_startPhrase);
        LoffaAnimator.Play(AnimatorState.Idle);
        StartVisitors();
        Run(InviteAgain());
    }

    IEnumerator InviteAgain() => AskingAgain.With(() => LoffaAnimator.SayMeanwhile(invitation));

    static void StartVisitors()
    {
        if (VisitorsLife.Instance is { } life) life.Run(life.StartVisitorLifeCycle());
    }
}
