using Airport.Cabin;
using AirportNew.CommonAbstractClasses;
using AirportNew.CommonInterfaces;

namespace Airport.Seating;

/// <summary>Deals the colours. The games after this one on board show them, too.</summary>
public sealed class PassangersSeatingsMiniGameColAndRowSetterController : ABaseController, IAwakable
{
    public void OnAwake()
    {
        CroossSceneData.Clear();
        var colors = SeatColorHelper.Deal();
        for (int seat = 0; seat < colors.Length; seat++) CroossSceneData.AddData(new(seat, colors[seat]));
    }
}
