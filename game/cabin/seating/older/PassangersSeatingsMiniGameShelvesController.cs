using Airport.Cabin;
using AirportNew.CommonAbstractClasses;
using AirportNew.CommonInterfaces;

namespace Airport.Seating;

/// <summary>The shelves fill from the left, whoever comes.</summary>
public sealed class PassangersSeatingsMiniGameShelvesController : ABaseController, IAwakable
{
    /// <summary>Halves, each with room for one bag.</summary>
    public required Node[] _shelves;
    /// <summary>Small pale tickets on the edge, each over its seat.</summary>
    public required Sprite[] _labels;
    int full;

    public void OnAwake()
    {
        foreach (var data in CroossSceneData.GetData()) _labels[data.id].Picture = SeatColorHelper.Ticket(data.color.Seen());
    }

    /// <summary>The next free half. From now on it is taken.</summary>
    public Node GetPositionToThrow() => _shelves[full++];
}
