namespace Airport;

/// <summary>Calls back at a point of a movement: 0.5 is half way.</summary>
public sealed class AnimationKeySimulator(float actionTime, Action OnTime)
{
    public float actionTime = actionTime;
    public Action OnTime = OnTime;
}

/// <summary>Plays a person's movements by their numbers, and tells how long they are.</summary>
public class PersonSkeletonAnimator : Component
{
    public AnimatorState animatorState;
    FigureRenderer? _skeletonAnimation;

    FigureRenderer Skeleton => _skeletonAnimation ??= Node.Need<FigureRenderer>();

    public AnimatorState GetState() => animatorState;
    public FigureRenderer GetSkeletonAnimation() => Skeleton;

    /// <summary>
    /// Plays a movement. The callbacks are timers: they come at the first end of the movement, also of a loop, and also
    /// if something else is played meanwhile. A pause holds them, and they end with the person.
    /// </summary>
    public void SwitchAnimation(AnimatorState animState, bool loop = true, Action? OnAnimationEnd = null, List<AnimationKeySimulator>? animKeys = null)
    {
        if (animState == AnimatorState.idel_sit) animState = GetRandomIdleSit();
        Play(animState, loop);
        CallBack(GetCurrentAnimationDuration(), OnAnimationEnd, animKeys);
        // a crowd must not breathe in step; whoever did this already just goes on
        if (loop && OnAnimationEnd == null && animKeys == null && Skeleton.Figure.Track.Current is { Time: 0 } && Movements.People.IsCalm(animState.ToString())) SetTrackRandomTime();
    }

    /// <summary>Plays a movement by its name: many have no number.</summary>
    public void SwitchAnimation(string movement, bool loop = true, Action? OnAnimationEnd = null, List<AnimationKeySimulator>? animKeys = null)
    {
        if (Enum.TryParse(movement, out AnimatorState state))
        {
            SwitchAnimation(state, loop, OnAnimationEnd, animKeys);
            return;
        }
        Skeleton.Play(movement, loop);
        CallBack(Movements.People.SecondsOf(movement), OnAnimationEnd, animKeys);
    }

    void CallBack(float length, Action? end, List<AnimationKeySimulator>? keys)
    {
        if (end != null) DelayedAction(length, end);
        foreach (var key in keys ?? []) DelayedAction(length * key.actionTime, key.OnTime);
    }

    void Play(AnimatorState state, bool loop)
    {
        animatorState = state;
        Skeleton.Play(state.ToString(), loop);
    }

    public void PlayRepeatAnimation(AnimatorState animState, int countRepeat, Action? OnRepeatingAnimationEnd = null)
    {
        Play(animState, true);
        if (OnRepeatingAnimationEnd != null) DelayedAction(GetCurrentAnimationDuration() * countRepeat, OnRepeatingAnimationEnd);
    }

    public float GetCurrentAnimationDuration() => GetSpecificAnimationDuration(animatorState);
    public float GetSpecificAnimationDuration(AnimatorState state) => Movements.People.SecondsOf(state.ToString());
    public AnimatorState GetRandomIdleSit() => AnimatorState.idel_sit + Chance.Below(6);
    public void ResetAnimation() => Skeleton.Play("");
    public void DelayedAction(float duration, Action callback) => After(duration, callback);
    public void SetTrackRandomTime() { if (Skeleton.Figure.Track.Current is { } played) played.Time = Chance.Range(0f, 3f); }
}
