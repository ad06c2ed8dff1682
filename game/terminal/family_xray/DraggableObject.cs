namespace Airport.FamilyXray;

public enum InteractibleMode { Easy, Hard }
public enum DraggableObjectState { Empty, Drag, Installed }

/// <summary>How exactly things must be dropped.</summary>
public static class GameProperties
{
    static readonly PerRun<InteractibleMode> mode = new(() => InteractibleMode.Hard);
    public static InteractibleMode interactibleMode { get => mode.Value; set => mode.Value = value; }
}

/// <summary>A thing out of the suitcase. It stays on the first of its places that it comes near; let go elsewhere it flies back.</summary>
public sealed class DraggableObject : SpriteTouchHandler
{
    const float close = 0.5f, anywhere = 10000;
    /// <summary>Let go, a thing has only to touch its place.</summary>
    const float letGo = 1.1f;

    readonly List<Node> _targets = [], _returnToStartTargets = [];

    public float _returnDuration = 0.4f;
    /// <summary>Its place takes it only when it is let go.</summary>
    public bool blockDragSetter;
    public DraggableObjectState state { get; private set; }

    /// <summary>With the place that it has reached.</summary>
    public readonly Signal<Node> OnStayOnPlace = new(), OnReturnToStart = new();
    public readonly Signal OnMissPlace = new();
    /// <summary>A finger took it.</summary>
    public readonly Signal OnMouseBDown = new();

    public DraggableObject() => dragOnTouch = turnBack = keepsGrip = true;

    public void AddTarget(Node place) => _targets.Add(place);
    public void RemoveTarget(Node place) => _targets.Remove(place);
    public void RemoveTargets() => _targets.Clear();
    public IReadOnlyList<Node> GetTarget() => _targets;
    /// <summary>A place that sends it back.</summary>
    public void AddReturnToStartTarget(Node place) => _returnToStartTargets.Add(place);
    public void SetInteractible(bool enabled) => Node.GetBelow<Collider>(alsoInactive: true)!.Enabled = enabled;

    public override void TouchStart(Touch gesture)
    {
        if (state == DraggableObjectState.Installed) return;
        base.TouchStart(gesture);
        state = DraggableObjectState.Drag;
        OnMouseBDown.Raise();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (state != DraggableObjectState.Drag) return;
        if (Near(_returnToStartTargets, close) is { } back)
        {
            OnReturnToStart.Raise(back);
            ReturnToStart();
        }
        else if (!blockDragSetter && Near(_targets, close) is { } place) Stay(place);
    }

    public override void TouchUp(Touch gesture)
    {
        if (state != DraggableObjectState.Drag) return;
        if (!gesture.Lost && Near(_targets, letGo) is { } place)
        {
            Stay(place);
            return;
        }
        state = DraggableObjectState.Empty;
        base.TouchUp(gesture);
        if (!gesture.Lost) OnMissPlace.Raise();
    }

    public void ReturnToStart()
    {
        state = DraggableObjectState.Empty;
        follow = false;
        TurnBack();
    }

    public override void TurnBack() => TurnBackByTime(_returnDuration);

    void Stay(Node place)
    {
        state = DraggableObjectState.Installed;
        follow = false;
        OnStayOnPlace.Raise(place);
    }

    Node? Near(List<Node> places, float distance) =>
        places.Find(p => System.Numerics.Vector2.Distance(p.Place, Node.Place) < (GameProperties.interactibleMode == InteractibleMode.Easy ? anywhere : distance));
}
