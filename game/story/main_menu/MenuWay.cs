/// <summary>A dotted path that draws itself. The dots hang below it and bear numbers from 0.</summary>
public sealed class MenuWay : Component
{
    Node[] list_Way = [];
    Routine? curIeOpen;

    public bool isUnlockingNow { get; private set; }

    protected override void OnWake() => list_Way = [.. Node.Children];

    public void ShowPath(float delay)
    {
        isUnlockingNow = true;
        curIeOpen = Run(Open(delay));
    }

    IEnumerator Open(float delay)
    {
        for (int i = 0; i <= list_Way.Length; i++)
        {
            if (Array.Find(list_Way, dot => dot.Name.Contains(i.ToString())) is { } dot) dot.On = true;
            yield return delay;
        }
        isUnlockingNow = false;
    }

    public void HidePath()
    {
        curIeOpen?.Stop();
        foreach (var dot in list_Way) dot.On = false;
    }
}
