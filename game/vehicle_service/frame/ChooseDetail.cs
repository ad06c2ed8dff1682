namespace Airport.VehicleService;

/// <summary>A new part on a tray. While it is pressed, whoever listens lets a finger carry the part.</summary>
public sealed class ChooseDetail : Component, IPress, IRelease, IDrag
{
    /// <summary>What it offers.</summary>
    public required string DetailID;
    /// <summary>The part as it is seen under the finger.</summary>
    public required Picture look;

    public readonly Signal<ChooseDetail> ButtonPress = new();
    public readonly Signal TouchUpEvent = new();

    /// <summary>It was given to the finger that presses.</summary>
    internal NewDetail? given;

    void IPress.OnPress(Touch touch) => ButtonPress.Raise(this);

    void IRelease.OnRelease(Touch touch)
    {
        var part = given;
        given = null;
        if (part == null) TouchUpEvent.Raise();
        else part.PutDown(touch, TouchUpEvent.Raise);
    }

    void IDrag.OnDrag(Touch touch) { }      // the part follows by itself; so no tray scrolls meanwhile
}
