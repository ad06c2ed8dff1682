using AirportNew.CommonAbstractClasses;
using Korvo.DutyFree.Buying;

namespace AirportNew.DutyFreeMiniGame;

/// <summary>One of the goods on its place. It always answers a finger, and tells of the tap while it is for sale.</summary>
public abstract class ADutyFreeMiniGameClickElement : AClickable, IClickItemInDutyFreeMiniGame
{
    const float widest = 135;

    IDutyFreeTapMiniGameController? _tapController;
    bool _isNeedToBuy, _isCanClick;

    public ThingType Type { get; private set; }

    public void SetIsThisItemNeedToBuy() => _isNeedToBuy = true;
    public bool IsThisElementNeedToBuy() => _isNeedToBuy;
    public void SetTapMiniGameController(IDutyFreeTapMiniGameController controller) => _tapController = controller;
    public void ChangeIsCanClik(bool state) => _isCanClick = state;
    public bool CanClick => _isCanClick;

    /// <summary>Whatever it is, it stands on its place.</summary>
    public void Show(ThingType type)
    {
        Type = type;
        var sprite = Node.GetBelow<Sprite>(alsoInactive: true)!;
        sprite.Picture = type.Look();
        sprite.Node.On = true;
        var bounds = Pictures.Bounds(type.Look());
        sprite.Node.Size = Math.Min(1, widest / bounds.Width);
        sprite.Node.LocalPosition = new(0, bounds.Bottom * sprite.Node.Size / World.PixelsPerUnit, 0);
    }

    /// <summary>In a bow to where it is paid.</summary>
    public void HopTo(Vector2 counter)
    {
        var picture = Node.Children[0];
        var goal = counter + picture.Place - Node.Place;
        picture.Follow([(picture.Place + goal) / 2 + new Vector2(0, 2), goal], 0.7f);
    }

    public override void OnPointerDown(Touch touch)
    {
        Node.PunchSize(-0.2f, 0.2f);
        if (_isCanClick) _tapController?.ReceiveClickElementAndCheckIt(this);
    }
}

public sealed class ClickItemDutyFreeMiniGameTwoPlus : ADutyFreeMiniGameClickElement;
public sealed class ClickItemDutyFreeMiniGameFivePlus : ADutyFreeMiniGameClickElement;
