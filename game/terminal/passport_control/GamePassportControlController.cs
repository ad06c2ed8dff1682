namespace Airport.PassportControl;

public enum PassportControlMiniGameType { PassportTable, PassportPanel }

/// <summary>
/// The story of passport control. The family walks in and is greeted; then one after another steps up, the child finds
/// the stamp or hands over the passport, ka-chunk, and on they go.
/// </summary>
public sealed class GamePassportControlController : Component
{
    const string steps = "shagi";
    /// <summary>So far they reach to each side.</summary>
    const float ears = 1.6f;
    /// <summary>From the beginning of her movement until the stamp meets the paper; the sound has a short run-up, too.</summary>
    const float swing = 0.22f;

    public required PassportControlPerson[] wumpoFamily;
    public required PersonBase officer;
    public required Node stamp, officerRightHand, tableWalkPoint;
    public required Node[] walkPoints, finishWalkPoints;
    public required PassportTableController passportTableController;
    public required PassportPanelController passportPanelController;

    public PassportControlMiniGameType currentPassportControlMiniGameType { get; private set; }
    public PassportControlPerson? currentPerson { get; private set; }

    bool isLastPersonOnItsPlace;
    Routine? askingAgain;
    WrongAnswer wrong = null!;

    protected override void OnStart()
    {
        GameProgress.Begin(PassportControlScene.Card);
        wumpoFamily[^1].OnPersonWalkOnItsPlace.Add(this, LastPersonReachItsPlace);
        currentPassportControlMiniGameType = (PassportControlMiniGameType)Chance.Below(2);
        passportPanelController.OnPassportDrop.Add(this, ChoosePassport);
        passportPanelController.onWrongPassportChoice.Add(this, SayOfficerWrongVoice);
        passportTableController.onSuccessStampChoice.Add(this, ChoosePassport);
        passportTableController.onWrongStampChoice.Add(this, SayOfficerWrongVoice);
        wrong = new() { say = () => officer.SayMeanwhile("gf-3"), wish = Ask };
        passportTableController.Init();
        StayOutOfSight();
        Run(GameRoutine());
    }

    // a wide window would show them waiting at its edge, before and after
    void StayOutOfSight()
    {
        var view = Camera.Main!.View;
        var further = new Vector2(Math.Max(0, wumpoFamily[0].Node.Place.X + ears - view.Left), 0);
        foreach (var member in wumpoFamily) member.Node.Place -= further;
        var end = finishWalkPoints[^1];
        end.Place = end.Place with { X = Math.Max(end.Place.X, view.Right + ears) };
    }

    public void LastPersonReachItsPlace() => isLastPersonOnItsPlace = true;

    IEnumerator GameRoutine()
    {
        yield return 0.5f;
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        AudioController.PlaySound(steps, loop: true);
        for (int i = 0; i < wumpoFamily.Length; i++)
        {
            wumpoFamily[i].MoveToWalkPointByX(walkPoints[i]);
            yield return 0.5f;
        }
        yield return Wait.Until(() => isLastPersonOnItsPlace || wumpoFamily[^1].IsAt(walkPoints[wumpoFamily.Length - 1]));
        AudioController.StopSound(steps);

        yield return wumpoFamily.First(m => m.personBase.type == PersonType.Wumpo).personBase.Say("hp-16");
        yield return officer.Say("gf-1");
        if (currentPassportControlMiniGameType == PassportControlMiniGameType.PassportPanel) passportPanelController.Node.On = true;
        for (int i = 0; i < wumpoFamily.Length; i++)
        {
            currentPerson = wumpoFamily[i];
            // the others move up: nobody has a long way when it is called
            for (int next = i + 1; next < wumpoFamily.Length; next++) wumpoFamily[next].MoveToWalkPointByX(walkPoints[next - i - 1]);
            yield return PassportControl(currentPerson);
            yield return 1f;
        }
        yield return 2.5f;
        NextLevel();
    }

    /// <summary>One member's turn, until it walks away.</summary>
    IEnumerator PassportControl(PassportControlPerson member)
    {
        member.MoveToWalkPointByX(tableWalkPoint, isMovingToTable: true);
        yield return Wait.Until(() => member.IsApproachedToTable);
        askingAgain = Run(AskingAgain.With(Ask));
        Ask();      // what she asks for is there at once: a quick child need not hear her out
        if (currentPassportControlMiniGameType == PassportControlMiniGameType.PassportTable)
        {
            passportTableController.Node.On = true;
            passportTableController.SetTablePassportControl(member.openPassport);
        }
        else passportPanelController.ActivatePassport(member.uiPassport);

        yield return Wait.Until(() => member.IsPassChecked);
        yield return member.TakePassport();
        AudioController.PlaySound(steps, loop: true);
        member.personBase.GetPersonMovement().MovePath([.. finishWalkPoints.Select(p => p.Position)], () => AudioController.StopSound(steps), member.personBase.GetWalkAnimatorState());
    }

    /// <summary>Your passport, please; or the stamp that fits into it.</summary>
    void Ask() => officer.StartSaying(currentPassportControlMiniGameType == PassportControlMiniGameType.PassportTable ? "gf-5" : "gf-2");

    /// <summary>The child has found the right stamp, or handed the passport over.</summary>
    public void ChoosePassport()
    {
        askingAgain?.Stop();
        PersonStories.SilenceEverybody();
        if (currentPassportControlMiniGameType == PassportControlMiniGameType.PassportTable) After(0.2f, passportTableController.Node.Need<FadesIn>().Leave);
        Run(Stamping(currentPerson!));
    }

    IEnumerator Stamping(PassportControlPerson member)
    {
        yield return currentPassportControlMiniGameType == PassportControlMiniGameType.PassportTable ? member.GivePassport() : member.LayPassportDown();
        var (parent, place) = (stamp.Parent!, stamp.LocalPosition);
        MoveStamp(officerRightHand, Vector3.Zero);
        After(swing, () => AudioController.PlaySound("shtamp"));
        yield return officer.Do(AnimatorState.to_seal);
        MoveStamp(parent, place);
        yield return officer.Say("gf-4");
        member.isPassChecked = true;
    }

    void MoveStamp(Node parent, Vector3 place)
    {
        stamp.SetParent(parent);
        stamp.LocalMoveTo(place, 0.1f).With(Eases.InExpo);
        stamp.Angle = 0;
    }

    /// <summary>Friendly: the same task stays open.</summary>
    public void SayOfficerWrongVoice() => wrong.Give();

    public void NextLevel() => GameProgress.Finish(PassportControlScene.Card);
}
