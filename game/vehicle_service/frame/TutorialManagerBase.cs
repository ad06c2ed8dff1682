namespace Airport.VehicleService;

/// <summary>Base of the help in a game that goes through stages. The help itself writes <see cref="instance"/> when it wakes.</summary>
public abstract class TutorialManagerBase<I, S> : Component where I : TutorialManagerBase<I, S> where S : struct, Enum
{
    /// <summary>Seconds that a child may think before it gets help.</summary>
    public float timeWait;
    /// <summary>The wait that runs.</summary>
    protected Tween? timer;

    protected static readonly Living<I> instance = new();
    public static I? Instance => instance.Value;

    /// <summary>The game has come to this stage.</summary>
    public abstract void SetState(S gameState);
    /// <summary>No more help, and none to come.</summary>
    public abstract void TurnOff();
}
