namespace Airport.VehicleService.Painting;

/// <summary>Base of whoever listens to the movements of cars, by their names. It writes <see cref="instance"/> itself when it wakes.</summary>
public abstract class AnimationManagerBase<T> : Component where T : AnimationManagerBase<T>
{
    protected static readonly Living<T> instance = new();
    public static T? Instance => instance.Value;

    public virtual void OnStartAnim(string trackEntry) { }
    public virtual void OnEndAnim(string trackEntry) { }
    public virtual void OnLoopComplete(string trackEntry) { }
}
