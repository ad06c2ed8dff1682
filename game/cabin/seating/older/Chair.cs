using Airport.Cabin;
using AirportNew.AirportEnums;
using AirportNew.CommonAbstractClasses;
using AirportNew.CommonInterfaces;

namespace Airport.Seating;

/// <summary>A seat that can be tapped while somebody at the door looks for one.</summary>
public sealed class Chair : AClickable, IColorSettable, IColorReturnable
{
    public required CabinSeat seat;
    /// <summary>From the aisle to the seat.</summary>
    public required Node[] way;
    public required PassangersSeatingsMiniGameTapController _tapController;
    ColorsEnum _backrestColor;
    bool _isCanClick;

    public void SetColor(ColorsEnum color)
    {
        _backrestColor = color;
        seat.Paint(color.Seen());
    }

    public ColorsEnum GetColor() => _backrestColor;

    public void ChangeIsCanClik(bool can) => _isCanClick = can;
    public override void OnPointerDown(Touch touch) => ClickAutomatic();
    public void ClickAutomatic() { if (_isCanClick) _tapController.ReceiveClickElementAndCheckIt(this); }
}
