namespace Airport;

/// <summary>A bus that waits at a stop while people get in.</summary>
public sealed class PassagersBus : Map.Car
{
    public Node? stop;
    public bool GetIsMoving { get; set; }
    public bool GetIsStop { get; set; }

    public IEnumerator LoadingPassagers() { yield return 5f; }
}
