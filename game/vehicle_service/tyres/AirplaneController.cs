using Airport.VehicleService;

namespace Game.TireService;

/// <summary>Brings the plane, hides the bolts that are missing, and changes the wheel.</summary>
public sealed class AirplaneController : Component
{
    public required Airplane _plane;
    public required Node _planeRepairPosition, _planeFinishPosition;
    /// <summary>A hello in Russian takes as long.</summary>
    public float _planeMoveTime = 3.5f;
    /// <summary>0 or less: the plane that was sent.</summary>
    public int _planeId = -1;
    /// <summary>The rims, below one parent.</summary>
    public required Node _brokenWheel, _newWheel;
    public required List<Bolt> _bolts;
    public required IReadOnlyList<UIBolt> _uIBolts;

    public readonly Signal OnShowNewWheel = new();

    public Airplane Plane => _plane;
    Node Wheel => _newWheel.Parent!;

    public void ShowPlane()
    {
        _plane.Init(_planeId);
        if (_plane.Breakage.WheelCondition == WheelCondition.MissingBolts) InitMissingBolts(_plane.Breakage.MissingBoltCount);
        ShowRim();
        _plane.MoveTo(_planeRepairPosition.Position, _planeMoveTime, null);
        _plane.OnPosition.Add(this, ShowWheel);
    }

    /// <summary>It stands: from now on the holes keep their places.</summary>
    public void ShowWheel()
    {
        _plane.OnPosition.Remove(ShowWheel);
        ShowRim();
        Wheel.Need<Rolls>().Enabled = false;
        Wheel.AngleTo(0, 0.5f);
    }

    void ShowRim()
    {
        bool isBent = _plane.Breakage.WheelCondition == WheelCondition.BentDamaged;
        (Wheel.On, _brokenWheel.On, _newWheel.On) = (true, isBent, !isBent);
    }

    /// <summary>So many are gone, by chance; their spare ones lie on the tray.</summary>
    public void InitMissingBolts(int count)
    {
        _bolts.ShuffleThis();
        for (int i = 0; i < _bolts.Count; i++)
        {
            if (i < count) _bolts[i].Init(BoltState.Hidden);
            ShowHideUIBolt(_bolts[i].Type, i < count);
        }
    }

    public void ShowHideUIBolt(BoltType type, bool isShow)
    {
        foreach (var bolt in _uIBolts.Where(b => b.Type == type)) bolt.ShowHide(isShow);
    }

    /// <summary>The new bolts roll along.</summary>
    public void HidePlane(Action onPosition)
    {
        Wheel.Need<Rolls>().Enabled = true;
        _plane.Leave(_planeFinishPosition.Position, _planeMoveTime, onPosition);
    }

    public void HideDamagedWheel()
    {
        _plane.HideWheel();
        Wheel.On = _brokenWheel.On = false;
    }

    public void ShowNewWheel()
    {
        Wheel.On = _newWheel.On = true;
        _plane.SetNewWheel();
        InitMissingBolts(Airplane.BoltCount);
        OnShowNewWheel.Raise();
    }

    public Bolt? GetBolt(bool isUnscrewed) => _bolts.Find(b => b.State == (isUnscrewed ? BoltState.Unscrewed : BoltState.ScrewedIn));
    public Bolt? GetUnsetBolt() => _bolts.Find(b => b.State == BoltState.Hidden);

    public void AddListenerToOnBoltSet(Action listener)
    {
        foreach (var bolt in _uIBolts) bolt.OnSet.Add(this, listener);
    }

    public void RemoveListenerToOnBoltSet(Action listener)
    {
        foreach (var bolt in _uIBolts) bolt.OnSet.Remove(listener);
    }
}
