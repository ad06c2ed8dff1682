namespace ZUB;

/// <summary>A value that goes evenly from one to another while a routine waits for it.</summary>
public sealed class DoSmoothInstruction : IEnumerator
{
    Vector3 startValue, current, target;
    readonly float multiplier;
    bool unscaledTime, likeYoyo;
    int loopCount;
    Action? complete;
    readonly Action<float>? changeFloat;
    readonly Action<Vector3>? changeVector;

    public DoSmoothInstruction(float current, float target, float duration, Action<float>? onChange)
        : this(new(current, 0, 0), new Vector3(target, 0, 0), duration) => changeFloat = onChange;

    public DoSmoothInstruction(Vector3 current, Vector3 target, float duration, Action<Vector3>? onChange)
        : this(current, target, duration) => changeVector = onChange;

    DoSmoothInstruction(Vector3 current, Vector3 target, float duration)
    {
        startValue = current;
        this.current = duration > 0 ? current : target;
        this.target = target;
        if (duration > 0) multiplier = Utils.CalcMultiplier(current, target, duration);
    }

    public DoSmoothInstruction OnComplete(Action action) { complete += action; return this; }
    public DoSmoothInstruction SetUnscaleTime(bool unscaled) { unscaledTime = unscaled; return this; }
    /// <param name="loopCount">How many runs in all; less than 0 is for ever.</param>
    public DoSmoothInstruction SetLoop(int loopCount, bool likeYoyo)
    {
        this.loopCount = loopCount > 0 ? loopCount - 1 : loopCount;
        this.likeYoyo = likeYoyo;
        return this;
    }
    public DoSmoothInstruction From() { (current, target) = (target, current); return this; }

    public object? Current => null;

    public bool MoveNext()
    {
        if (multiplier != 0)
        {
            float step = (unscaledTime ? Time.RealDelta : Time.Delta) * multiplier, way = Vector3.Distance(current, target);
            current = way <= step || way == 0 ? target : current + (target - current) / way * step;
        }
        else current = target;      // a loop without length ends, too
        changeFloat?.Invoke(current.X);
        changeVector?.Invoke(current);
        if (Vector3.DistanceSquared(current, target) > 1e-10f) return true;
        if (loopCount == 0)
        {
            complete?.Invoke();
            return false;
        }
        if (likeYoyo) (startValue, target) = (current, startValue);
        else current = startValue;
        if (loopCount > 0) loopCount--;
        return true;
    }

    public void Reset() => current = startValue;
}
