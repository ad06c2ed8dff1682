namespace FlightControl;

/// <summary>Hears which plane or landing place was tapped below its node.</summary>
public interface ITapped { void Tapped(Node what); }

/// <summary>Lies over a plane or a landing place and tells whoever leads the planes.</summary>
public sealed class TapPoint : Component, IPress
{
    public void OnPress(Touch touch) => Node.GetAbove<ITapped>()?.Tapped(Node);
}

/// <summary>Two taps lead a plane: one on it, one on a landing place of its colour.</summary>
public sealed class InputManager : Component, ITapped
{
    /// <summary>So long a pad shines for a chosen helicopter.</summary>
    const float padShines = 2;

    static readonly Living<InputManager> instance = new();
    static readonly PerRun<bool> planeTapped = new();

    string planeTag = "", pointTag = "";
    bool helicopterTapped;
    /// <summary>The helicopter whose pads shine.</summary>
    PlaneController? padsOf;

    public static InputManager? Instance => instance.Value;
    /// <summary>A plane is chosen and waits for its landing place.</summary>
    public static bool PlaneTapped { get => planeTapped.Value; private set => planeTapped.Value = value; }
    public PlaneController? PlaneScript { get; private set; }

    protected override void OnWake()
    {
        instance.Value = this;
        PlaneTapped = false;        // the last level may have ended with a chosen plane
    }

    public void Tapped(Node what)
    {
        if (GameManager.IsOver) return;
        if (what.Tag is "plane" or "helicopter")
        {
            if (what.GetAbove<PlaneController>() is { InUse: false } plane) Choose(plane, what.Tag == "helicopter");
        }
        else Send(what);
    }

    void Choose(PlaneController plane, bool helicopter)
    {
        PlaneScript?.Choose(false);
        (PlaneScript, PlaneTapped, helicopterTapped) = (plane, true, helicopter);
        (planeTag, pointTag) = (plane.Colour, "");
        plane.Choose(true);
        ShowPlaces(plane);
    }

    /// <summary>The lamps of a runway go out by themselves, those of a pad do not.</summary>
    void ShowPlaces(PlaneController plane)
    {
        Cancel(PutOut);
        PutOut();
        plane.ShowLendingLights(true);
        if (!helicopterTapped) return;
        padsOf = plane;
        After(padShines, PutOut);
    }

    void PutOut()
    {
        padsOf?.ShowLendingLights(false);
        padsOf = null;
    }

    void Send(Node place)
    {
        pointTag = place.Tag;
        if (!PlaneTapped || planeTag.Length == 0 || planeTag != pointTag)
        {
            // not this one: the lamps show once more where the plane belongs
            place.GetAbove<LendingArea>()?.ShakeHead();
            if (PlaneTapped && planeTag != pointTag) ShowPlaces(PlaneScript!);
            return;
        }
        var plane = PlaneScript!;
        Forget(plane);
        plane.Lead(place.Parent!, helicopterTapped);
        helicopterTapped = false;
    }

    /// <summary>It is no longer chosen: it was sent somewhere, or has left the sky.</summary>
    public void Forget(PlaneController plane)
    {
        if (PlaneScript != plane) return;
        plane.Choose(false);
        (PlaneScript, PlaneTapped, planeTag, pointTag) = (null, false, "", "");
    }
}
