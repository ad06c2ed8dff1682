using Plane = AirportNew.NonInteractiveEntities.Plane;
using AirportNew.CommonAbstractClasses;

namespace AirportNew.DutyFreeCharacterBoughtItem;

/// <summary>Lets the plane fly past the windows.</summary>
public sealed class DutyFreeCharacterBoughtItemPlaneController : ABaseController, IPlaneController
{
    public required Plane _plane;
    public float _poinWherePlaneMove = 18;
    float _time;

    public void Init(float time = 17) => _time = time;

    public void MakeActions()
    {
        _plane.MoveX(_time, _poinWherePlaneMove);
        AudioController.PlaySound("plane_passes", volume_override: 0.3f);       // below the voices
    }
}
