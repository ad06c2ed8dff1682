namespace Airport;

/// <summary>Two friendly hops of something new, after a game that asked for a hint.</summary>
public sealed class PopTick : Component
{
    public bool trigerPanch;
    int check;

    protected override void OnStart() { if (World.Current.Saved.GetInt("Hint") == 1) Run(Tick()); }

    IEnumerator Tick()
    {
        while (true)
        {
            World.Current.Saved.Set("Hint", 2);
            if (trigerPanch)
            {
                trigerPanch = false;
                Node.PunchSize(0.4f, 2, 4, 0).OnDone(() => trigerPanch = ++check <= 1);
            }
            yield return 3f;
        }
    }
}
