namespace Game.FingerTutorials;

/// <summary>Steps back so that the child sees the whole place.</summary>
public sealed class TutorialController : Component
{
    public required Camera mainCamera;

    public void CameraTutorial() => mainCamera.SizeTo(7.33f, 2);
}
