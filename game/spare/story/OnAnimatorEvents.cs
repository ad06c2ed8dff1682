/// <summary>What movements of the story's things call at their moments.</summary>
public sealed class OnAnimatorEvents : Component
{
    static readonly PerRun<Signal> onAnimationEnded = new(() => new());
    public static Signal OnAnimationEnded => onAnimationEnded.Value;

    public void EventAnimEnded() => OnAnimationEnded.Raise();

    /// <summary>A cloud that was tapped has puffed away.</summary>
    public void Scene7_CloudFinish() => Node.On = false;
}
