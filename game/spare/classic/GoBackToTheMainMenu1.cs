using Airport.Classic;

namespace ButtonMenu;

/// <summary>A button that asks the bag drop to lead back to the ticket hall.</summary>
public sealed class GoBackToTheMainMenu1 : Component, IClick
{
    public void OnClick(Touch touch)
    {
        SoundManager1.Instanse?.SoundPlay("OtherButton");
        if (SceneLoader.GetCurrentScene() == Scenes.Game1Remade) EventsManager1.Instance.TriggerEvent("DragBagsController->LoadingMenuLevel");
    }
}
