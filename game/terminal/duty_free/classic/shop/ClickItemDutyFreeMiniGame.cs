using Engine;
using Korvo.DutyFree.Buying;

namespace AirportNew.DutyFreeMiniGame;

/// <summary>One of the goods on its place. It always answers a finger, and tells of the tap while it is for sale.</summary>
public sealed class ClickItemDutyFreeMiniGame : Component, IPress
{
    const float hint = 0.8f, hintTime = 0.5f, widest = 135;

    public readonly Signal<ClickItemDutyFreeMiniGame> OnTap = new();
    public ThingType Type { get; private set; }
    public bool _isCanClick;
    float size;

    protected override void OnWake() => size = Node.Size;

    /// <summary>Whatever it is, it stands on its place.</summary>
    public void Show(ThingType type)
    {
        Type = type;
        var sprite = Node.GetBelow<Sprite>()!;
        sprite.Picture = type.Look();
        var bounds = Pictures.Bounds(type.Look());
        sprite.Node.Size = Math.Min(1, widest / bounds.Width);
        sprite.Node.LocalPosition = new(0, bounds.Bottom * sprite.Node.Size / World.PixelsPerUnit, 0);
    }

    void IPress.OnPress(Touch touch)
    {
        if (!_isCanClick)
        {
            Tween.Kill(Node);
            Node.Size = size;
        }
        Node.PunchSize(-0.2f, 0.2f);
        if (_isCanClick) OnTap.Raise(this);
    }

    /// <summary>"It is me!"</summary>
    public void StartShowPrompts() => Node.SizeTo(hint, hintTime).Loop(-1, LoopKind.BackAndForth);

    public void StopShowPrompts()
    {
        Tween.Kill(Node);
        Node.SizeTo(size, hintTime).With(Eases.Linear);
    }
}
