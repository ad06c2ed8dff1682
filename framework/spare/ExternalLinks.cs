namespace ZUB;

public interface IExternalLinkView
{
    bool IsStatic { get; }
    void Show(bool param);
}

/// <summary>A link that gives way to cards and panels.</summary>
public class ExternalLinkComponent : Component, IOrderedView, IExternalLinkView
{
    public bool is_static;
    public readonly Signal OnExternalLinkShow = new(), OnExternalLinkHide = new();

    public bool IsStatic => is_static;
    protected override void OnEnable() => CreateLink();
    protected override void OnDisable() => DestroyLink();
    public void CreateLink() => OrderedViewsManager.AddView(this, is_static ? -100 : 0);
    public void DestroyLink() => OrderedViewsManager.RemoveView(this);
    public void Show(bool visible) => (visible ? OnExternalLinkShow : OnExternalLinkHide).Raise();
    public virtual void OnVisibilityChanged(bool visible) => Show(visible);
}

/// <summary>Links that would be told of each other; nobody needs that any more.</summary>
public static class ExternalLinksManager
{
    public static void AddLink(IExternalLinkView link) { }
    public static void DeleteLink(IExternalLinkView link) { }
}
