namespace ZUB;

/// <summary>A node that joins the stack of cards and panels while the game has it switched on.</summary>
public class OrderedSceneObject : Component, IOrderedView
{
    public readonly Signal OnShown = new(), OnHide = new();
    // the stack switches the node itself; that is no wish of the game
    bool ignoreNext;

    protected override void OnEnable()
    {
        if (!ignoreNext) OrderedViewsManager.AddView(this);
        ignoreNext = false;
    }

    protected override void OnDisable()
    {
        if (!ignoreNext) OrderedViewsManager.RemoveView(this);
        ignoreNext = false;
    }

    public void OnVisibilityChanged(bool visible)
    {
        if (Node.On != visible)
        {
            ignoreNext = true;
            Node.On = visible;
            ignoreNext = false;
        }
        (visible ? OnShown : OnHide).Raise();
    }

    protected override void OnDestroy() => OrderedViewsManager.RemoveView(this);
}
