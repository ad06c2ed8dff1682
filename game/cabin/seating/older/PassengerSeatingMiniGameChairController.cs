/*
 * Gives the dealt colours to the chairs, and switches tapping for all of them at once.
 */
using Airport.Cabin;
using AirportNew.CommonAbstractClasses;
using AirportNew.CommonInterfaces;

namespace Airport.Seating;

/// <summary>All seats together.</summary>
public sealed class PassengerSeatingMiniGameChairController : ABaseController, IAwakable
{
    public required Chair[] _chairsContainer;

    public void OnAwake()
    {
        // The id is the index in _chairsContainer, so that array must keep the order of the dealt
        // seats.
        foreach (var data in CroossSceneData.GetData()) _chairsContainer[data.id].SetColor(data.color);
    }

    public void ChangeIsCanClik(bool can)
    {
        foreach (var chair in _chairsContainer) chair.ChangeIsCanClik(can);
    }
}
