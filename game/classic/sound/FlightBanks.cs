/*
 * Lists the sounds of four scenes, from the take-off to the arrival. The banks hold only keys and
 * paths; the base class calls these overrides while it is constructed and again at a change of
 * language, and does the loading and playing.
 */
namespace Airport.Classic;

/// <summary>The take-off.</summary>
public sealed class FlyAwaySoundAndMusicContainer1 : ASoundsHolder1
{
    protected override void Loadsounds() => AddSounds(("PlaneSound", "Sounds/FlyAway/plane_sound"));
}

/// <summary>The flight over the map.</summary>
public sealed class DestanationFlyMapSoundAndMusicContainer1 : ASoundsHolder1
{
    protected override void Loadsounds() => AddSounds(("CameraZoom", "sounds/camera_zoom"));
}

/// <summary>The landing.</summary>
public sealed class PlaneLandingSoundAndMusicContainer1 : ASoundsHolder1
{
    protected override void Loadsounds() => AddSounds(("CameraZoom", "sounds/camera_zoom"));
}

/// <summary>The arrival.</summary>
public sealed class PointOfDestanationSoundAndMusicContainer1 : ASoundsHolder1
{
    protected override void Loadsounds() => AddSounds(("Fireworks", "Sounds/fireworks2"));

    /// <summary>
    /// The path does not end in "- ", so no language letters follow: in German it is
    /// "DE/PointOfDestination/hp-18".
    /// </summary>
    protected override void LoadVoices(string languagePrefix) => AddVoices(("VacationAwaits", "/PointOfDestination/hp-18"));
}
