using ZUB.SceneManagement;

namespace Airport;

/// <summary>The hub's house: tells the planes that the child goes to the title. The hub's controller does the switch.</summary>
public sealed class GoToSceneButtonChild : GoToSceneButton
{
    static readonly PerRun<Signal> going = new(() => new());
    public static Signal onGoToMenu => going.Value;

    public override void Click(Touch eventData)
    {
        if (safeTarget == nameof(Scenes.MainScene)) onGoToMenu.Raise();
    }
}
