namespace ZUB;

/// <summary>Reads what nearly every scene needs while the start picture is seen, so that no curtain waits for it.</summary>
static class ReadAhead
{
    [StartUp(StartPhase.AfterFirstScene)]
    static void Begin()
    {
        if (!World.Current.Options.Draws) return;
        Task.Run(() => Movements.People);
        Task.Run(() => TextBlock.Layout("0 %", new(), 0, 0));      // the first text reads all letters
        Task.Run(() => (Pictures.Bounds(Curtain.Track), Pictures.Bounds(Curtain.Plane)));
    }
}
