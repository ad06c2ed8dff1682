/*
 * When a collider tagged "rack" enters, sends Loffa into her idle state and raises the cue after
 * which Kavuk's walk strategy counts down to his own stop.
 */
using static Airport.Classic.Cues;

namespace Airport.Classic;

/// <summary>Stops Loffa at the counter; her brother follows.</summary>
public sealed class OnColisionHandler1 : Component, ITrigger
{
    readonly List<string> listOfTags = ["rack"];

    public void OnEnter(Collider other)
    {
        if (!listOfTags.Contains(other.Node.Tag)) return;
        PersContainer1.Instanse.Extract("Loffa")?.ChangeStateBehaviour("IdleState");
        Raise("KavukMoveBehFlag");
    }
}
