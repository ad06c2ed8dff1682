namespace Assets.Game._Airport_New.Scripts.Munto;

/// <summary>What Loffa calls out over the airfield: always something that a child can do right now.</summary>
static class Calls
{
    /// <summary>Seconds in which she speaks of a plane in the sky, and a child finds its button.</summary>
    const float patience = 4.5f;

    static readonly string[] morePictures = ["hp-call-1", "hp-call-5"];

    /// <param name="pictures">Speaks of the signs: these are always there.</param>
    public static string Next(string pictures)
    {
        // one in the sky soon flies on: she speaks of it at once or not at all
        if (Asks((plane, b) => b == PlaneButtonType.Land && plane.PlaneMotor.SecondsToReturn > patience)) return Wording.Of(pictures, "hp-landing-1");
        List<string> calls = [pictures];
        if (Asks((_, b) => b == PlaneButtonType.TakeOff)) calls.Add("hp-call-3");
        if (Asks((_, b) => b is not (PlaneButtonType.Land or PlaneButtonType.TakeOff))) calls.Add("hp-call-2");
        if (calls.Count == 1) calls.AddRange(morePictures);     // else the planes come first
        if (AwardController.instance is { IsActive: true, trigerClisk: false }) calls.Add("hp-call-4");
        return Wording.Of([.. calls]);
    }

    /// <summary>The signs hop with these.</summary>
    public static bool IsAboutPictures(string call, string pictures) => call == pictures || morePictures.Contains(call);

    static bool Asks(Func<PlaneMap, PlaneButtonType, bool> wish) => PlaneManager.instance?.instantiatedPlanes
        .Exists(p => p.PlaneCanvas.Buttons.Any(b => b.Node.IsActive && wish(p, b.ButtonType) && Camera.Main!.View.Contains(b.Node.Place))) ?? false;
}
