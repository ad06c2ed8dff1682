namespace FlightControl;

/// <summary>A runway, a pad or a water lane. Its lamps show a chosen plane where it may land, and of several planes on their way the nearest comes first.</summary>
public sealed class LendingArea : Component
{
    const string signal = "signalu na polose posadke";
    const float fromLampToLamp = 0.3f;

    public enum TypeLanding { none, plane, smallPlane, helicopter, WaterPlane, AirShips, Balloons }

    public required TypeLanding landing;
    /// <summary>The lamps along both sides of a runway.</summary>
    public Node? LightsPoint1, LightsPoint2;
    /// <summary>The lamps around a pad.</summary>
    public Node[] lightList = [];
    /// <summary>Planes of this colour belong here.</summary>
    public required string colour;

    protected override void OnWake() => HideLendingLights();

    public void ShowLendingLights()
    {
        if (landing == TypeLanding.helicopter)
        {
            foreach (var lamp in lightList) lamp.On = true;
            return;
        }
        foreach (var side in new[] { LightsPoint1, LightsPoint2 })
            if (side != null) Run(RunLights(side));
    }

    /// <summary>The lamps go on one after another, and off again in the same way.</summary>
    static IEnumerator RunLights(Node side)
    {
        AudioController.StopSound(signal);
        AudioController.PlaySound(signal);
        foreach (bool on in new[] { true, false })
            foreach (var lamp in side.Children.ToArray())
            {
                lamp.On = on;
                yield return fromLampToLamp;
            }
    }

    /// <summary>The chosen plane does not belong here.</summary>
    public void ShakeHead()
    {
        Node.PunchAngle(5, 0.5f, swings: 4);
        AudioController.PlaySound("tap_bag");
    }

    public void HideLendingLights()
    {
        foreach (var lamp in lightList) lamp.On = false;
        foreach (var side in new[] { LightsPoint1, LightsPoint2 })
            foreach (var lamp in side?.Children ?? []) lamp.On = false;
    }

    /// <summary>Whoever is nearest to a landing point hurries, the others take their time.</summary>
    public static void Test(Node landingPoint)
    {
        var planes = landingPoint.GetAll<PlaneController>().OrderBy(p => Vector2.Distance(p.Node.Place, landingPoint.Place)).ToArray();
        for (int i = 0; i < planes.Length; i++) planes[i].Boost = i == 0 ? 3 : 1;
    }
}
