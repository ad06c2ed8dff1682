using Brask.Extenders;

/// <summary>The stowaway. Dropped by the officer it runs away; a finger turns it on its back for a moment.</summary>
public sealed class Bug : Component, IPress
{
    public enum AnimState { bug_walk, bug_upside_down, bug_upside_down_idle, bug_downside_up }

    const float fallSpeed = 5, runSpeed = 4;

    public Vector2 floor = new(4.5f, -2.7f), _targetPos = new(-8.5f, -2.7f);
    public required Animator animator;
    /// <summary>It lies on its back.</summary>
    public bool block { get; private set; }

    public void DropBug()
    {
        StopRoutines();         // a quick finger has turned it over in the officer's hand
        block = false;
        Show(AnimState.bug_walk);
        Run(Drop());
    }

    void Show(AnimState state) => animator.Play(state.ToString());

    IEnumerator Drop()
    {
        yield return Go(floor, fallSpeed);
        (Node.Angle, Node.Turn) = (0, 0);
        Run(RunAway());
    }

    IEnumerator RunAway() => Go(_targetPos, runSpeed).Append(Node.Destroy);

    IEnumerator Go(Vector2 goal, float speed)
    {
        while (Node.Place != goal)
        {
            float step = speed * Time.Delta, way = Vector2.Distance(Node.Place, goal);
            Node.Place = way <= step ? goal : Vector2.Lerp(Node.Place, goal, step / way);
            yield return null;
        }
    }

    void IPress.OnPress(Touch touch)
    {
        if (block) return;
        block = true;
        StopRoutines();
        AudioController.PlaySound("story beetle");
        Run(Flip());
    }

    IEnumerator Flip()
    {
        Show(AnimState.bug_upside_down);
        yield return Chance.Range(1f, 3f);
        Show(AnimState.bug_downside_up);
        yield return 0.2f;
        Show(AnimState.bug_walk);
        block = false;
        Run(RunAway());
    }
}
