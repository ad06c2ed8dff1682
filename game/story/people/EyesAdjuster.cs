/// <summary>Lets somebody's eyes follow a thing. They blink by themselves.</summary>
public sealed class EyesAdjuster : Component
{
    /// <summary>Set from the beginning, it is looked at from the beginning.</summary>
    public Node? target;
    bool looks;

    public Node? Target
    {
        get => target;
        set
        {
            target = value;
            if (looks) Look(value);
        }
    }

    protected override void OnWake()
    {
        if (target != null) LookAtStart();
    }

    public void SetTarget(Node target) => Target = target;
    public void LookAtStart() => Look(target, true);
    public void LookAtStop() => Look(null, false);

    void Look(Node? at, bool on = true)
    {
        looks = on;
        Node.Need<FigureRenderer>().Watched = at;
    }
}
