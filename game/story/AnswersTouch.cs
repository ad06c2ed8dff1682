namespace Airport.Story;

/// <summary>For chapters that one only watches: something bursts wherever a finger touches them.</summary>
sealed class AnswersTouch : Component
{
    const float gone = 2;

    /// <summary>Gets a node under the finger, which stays for two seconds.</summary>
    public required Action<Node> burst;

    protected override void OnUpdate()
    {
        var input = World.Current.Input;
        if (!input.WasPressed || input.Touch?.Pressed?.Frame != null || Camera.Main is not { } camera) return;      // a button answers by itself
        var place = new Node("burst") { Place = camera.ToWorld(input.Position) };
        burst(place);
        After(gone, place.Destroy);
    }
}
