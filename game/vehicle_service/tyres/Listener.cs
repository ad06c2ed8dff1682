namespace Game.TireService;

/// <summary>Listens to many things at once, as long as it is switched on.</summary>
public abstract class Listener : Component
{
    readonly List<Action> forget = [];

    protected sealed override void OnEnable() => Listen();

    protected override void OnDisable()
    {
        foreach (var signal in forget) signal();
        forget.Clear();
    }

    protected abstract void Listen();

    protected void On(Signal signal, Action answer)
    {
        signal.Add(this, answer);
        forget.Add(() => signal.RemoveAll(this));
    }

    protected void On<T>(Signal<T> signal, Action<T> answer)
    {
        signal.Add(this, answer);
        forget.Add(() => signal.RemoveAll(this));
    }
}
