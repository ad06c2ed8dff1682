using static Airport.Classic.Cues;

namespace Airport.Classic;

/// <summary>Loffa talks until her line has ended.</summary>
public sealed class LoffaTalkIdleBehaviour1 : StateHook
{
    int counter;

    public override void OnStateEnter() { if (IsIn(Scenes.Game1Remade)) Animator.Set("ToIdle", false); }
    public override void OnStateUpdate() { if (IsSaid) Animator.Set("IsTalking", false); }

    public override void OnStateExit()
    {
        // in the hall her first words are the place she has chosen: the dog answers
        if (IsIn(Scenes.Menu) && counter++ == 0)
        {
            Speak("GreatChoice");
            Raise("DogChangeState", "IdleTalkState");
        }
        if (!IsIn(Scenes.Game1Remade) || SoundManager1.Instanse?.HasSaid("Not right") != true) return;
        Invoker1.Instance?.InVoke("LoffaChangeState", "IdleTalkState", 0.1f);
        Raise("ControllerOfSounds->AdvertOfBagsForStupid");
    }
}

/// <summary>The officer at the passport desk talks; when she has asked for a passport, the child may give one.</summary>
public sealed class GiraffeTalkIdleBehaviour1 : StateHook
{
    public override void OnStateUpdate() { if (IsSaid) Animator.Set("IsTalking", false); }
    public override void OnStateExit() { if (SoundManager1.Instanse?.HasSaid("gf-2") == true) Raise("SwitchOfGameType", true); }
}
