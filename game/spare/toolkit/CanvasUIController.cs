/*
 * Keeps one pair of arrows alive across scenes and passes their clicks on as events. The first
 * instance to wake registers itself, keeps its node and listens for scene changes, which renew
 * mainCamera; a later one destroys its own node. Escape acts like the return arrow, but only while
 * that arrow is active.
 */
using Brask.Extenders;

namespace Pomtrisk;

/// <summary>The arrows for going back and for skipping. They stay from scene to scene; each scene listens as it needs.</summary>
public sealed class CanvasUIController : Component
{
    static readonly Living<CanvasUIController> current = new();
    public static CanvasUIController? instance => current.Value;

    public event Action? OnSkipButtonClickEvent, OnReturnButtonClickEvent;

    public required Node returnButton, skipButton;
    public Canvas? canvas { get; private set; }
    public Camera? mainCamera { get; private set; }

    protected override void OnWake()
    {
        if (instance != null)
        {
            Node.Destroy();
            // Leaves before the lines below, so a duplicate neither replaces the registered
            // instance nor subscribes.
            return;
        }
        current.Value = this;
        canvas = Get<Canvas>();
        Node.Keep();
        // Waking does not look for a camera, so mainCamera stays null until the active scene next
        // changes.
        World.Current.Scenes.ActiveChanged += FindCamera;
    }

    /// <summary>
    /// For a duplicate that never subscribed, removing the handler changes nothing.
    /// </summary>
    protected override void OnDestroy() => World.Current.Scenes.ActiveChanged -= FindCamera;

    void FindCamera(Scene old, Scene now) => mainCamera = Camera.Main;

    protected override void OnUpdate()
    {
        if (returnButton.IsActive && World.Current.Input.Pressed(Key.Escape)) OnReturnButtonClick();
    }

    public void OnReturnButtonClick() => OnReturnButtonClickEvent.InvokeSafe();
    public void OnSkipButtonClick() => OnSkipButtonClickEvent.InvokeSafe();
    public void SetSkipButtonActive(bool isActive) => skipButton.On = isActive;
    public void SetReturnButtonActive(bool isActive) => returnButton.On = isActive;
}
