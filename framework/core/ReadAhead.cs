using Engine;

namespace ZUB;

/// <summary>Reads what nearly every scene needs while the start picture is seen, so that no curtain waits for it.</summary>
static class ReadAhead
{
    [StartUp(StartPhase.AfterFirstScene)]
    static void Begin()
    {
        if (World.Current.Options.Draws) Task.Run(() => Movements.People);
    }
}
