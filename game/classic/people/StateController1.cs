namespace Airport.Classic;

/// <summary>Which state a character is in. A state may be entered again; an unknown one lets the character stand.</summary>
public sealed class StateController1
{
    readonly Character1 character;
    readonly Dictionary<string, int> statesCollection = [];
    State1? currentState;

    public StateController1(Character1 character, string? first = null)
    {
        this.character = character;
        if (first != null) ChangeState(first);
    }

    public void ChangeState(string state)
    {
        currentState = State1.All.GetValueOrDefault(state);
        if (currentState == null) return;
        statesCollection[state] = statesCollection.GetValueOrDefault(state) + 1;
        currentState.Enter(character, statesCollection[state]);
    }

    /// <summary>It was entered before.</summary>
    public bool IsState(string state) => statesCollection.ContainsKey(state);
    public void ClearStates() => statesCollection.Clear();

    public void Execute() { if (currentState is { Walks: true }) character.Move(); }
}
