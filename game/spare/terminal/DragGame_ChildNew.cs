using Scaner;

namespace ScanerController;

/// <summary>A thing for a <see cref="DragGameNew"/>. It flies back to its place on whatever carries it, wherever that is now.</summary>
public sealed class DragGame_ChildNew : DragGame_Child
{
    public new PlayerTypeNew type { get => (PlayerTypeNew)base.type; set => base.type = (PlayerType)value; }
    /// <summary>Off: it is locked.</summary>
    public bool allowedToDrag = true;

    protected override void OnStart()
    {
        base.OnStart();
        layerSorter = Get<LayerSorter>();
    }

    public override void SetDefaultPosition() => defaultPosition = new(Node.LocalPosition.X, Node.LocalPosition.Y);
    internal override Vector2 Home => Node.Parent?.ToWorld(defaultPosition) ?? defaultPosition;
}

/// <summary>A place for things of its type.</summary>
public sealed class DragGame_ParentNew : DragGame_Parent
{
    public new PlayerTypeNew type { get => (PlayerTypeNew)base.type; set => base.type = (PlayerType)value; }
}
