namespace Airport.Classic;

/// <summary>
/// What else happens while a character's animator plays one of its states: lines, cues for others. It is made at the
/// first entry, and ends when the character is switched off; who reappears gets a new one.
/// </summary>
public abstract class StateHook
{
    public Character1 Character { get; internal set; } = null!;
    protected Animator Animator => Character.Animator;

    public virtual void OnStateEnter() { }
    public virtual void OnStateUpdate() { }
    public virtual void OnStateExit() { }
    public virtual void OnDestroy() { }
}
