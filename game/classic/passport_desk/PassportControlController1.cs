using static Airport.Classic.Cues;

namespace Airport.Classic.PassportDesk;

/// <summary>
/// The family comes in and queues. Whoever is first is asked for the passport, and when it is back the next one moves up.
/// What happens between is told by the hooks of the people.
/// </summary>
public sealed class PassportControlController1 : Component
{
    const string steps = "shagi";
    const float speed = 3.4f, room = 2, outOfSight = 12.4f;

    /// <summary>In the order in which they pass.</summary>
    public required Character1[] family;
    public required Node[] queue;
    public required CanvasController1 canvas;

    int turn;
    bool isAsked, hasSteps;

    /// <summary>Whose passport is wanted.</summary>
    public Character1 First => family[turn];
    bool IsLast => turn == family.Length - 1;

    protected override void OnStart()
    {
        AudioControllerHelper.PlayRandomMainTheme(0.35f);
        Run(LetFamilyIn());
    }

    IEnumerator LetFamilyIn()
    {
        yield return 0.5f;
        LetOfficerSpeak("GoThroughPassportControl");
        yield return 0.5f;
        foreach (var member in family)
        {
            Walk(member);
            yield return 0.6f;
        }
    }

    static void Walk(Character1 member)
    {
        member.Speed = speed;
        member.ChangeStateBehaviour(member is Loffa1 or Kavuk1 ? "JoyRunState" : "MoveState");
    }

    static bool IsWalking(Character1 member) => member.Animator.Current is "walk" or "spec_run";

    protected override void OnUpdate()
    {
        for (int i = isAsked ? turn + 1 : turn; i < family.Length; i++)
            if (IsWalking(family[i]) && family[i].Node.Place.X >= queue[i - turn].Place.X) family[i].ChangeStateBehaviour("IdleState");
        if (family.Any(IsWalking) != hasSteps) LetHearSteps();

        float x = First.Node.Place.X;
        if (!isAsked && x >= queue[0].Place.X && IsSaid) Ask();
        else if (isAsked && !IsLast && x > queue[0].Place.X + room) MoveUp();
        else if (IsLast && x > outOfSight)
        {
            Enabled = false;
            canvas.LoadPointOfDest();
        }
    }

    void LetHearSteps()
    {
        hasSteps = !hasSteps;
        if (hasSteps) AudioController.PlaySound(steps, loop: true); else AudioController.StopSound(steps);
    }

    void Ask()
    {
        isAsked = true;
        canvas.SetCurrentPassport(First);
        LetOfficerSpeak("PresentYourPassport");
    }

    void MoveUp()
    {
        isAsked = false;
        turn++;
        foreach (var member in family.Skip(turn)) Walk(member);
    }
}
