/*
 * Adds stopping and a completion callback to routines through RoutineHandler.
 */
namespace ZUB;

public static class RoutineExtensions
{
    public static void Kill(this Routine? routine) => RoutineHandler.Stop(routine);

    /// <summary>Calls back when a routine has finished.</summary>
    public static Routine OnComplete(this Routine routine, Action complete, bool bindOnScene = true)
    {
        // A second routine waits for the first; the caller gets this second one back.
        IEnumerator Follow()
        {
            yield return routine;
            complete();
        }
        return RoutineHandler.Start(Follow(), bindOnScene)!;
    }
}
