namespace Assets.Game._Airport_New.Scripts.Munto;

/// <summary>What Loffa calls out over the airfield: always something that a child can do right now.</summary>
static class Calls
{
    static readonly string[] morePictures = ["hp-call-1", "hp-call-5"];

    /// <param name="pictures">Speaks of the signs: these are always there.</param>
    public static string Next(string pictures)
    {
        List<string> calls = [pictures];
        if (Asks(b => b == PlaneButtonType.Land)) calls.Add("hp-landing-1");
        if (Asks(b => b == PlaneButtonType.TakeOff)) calls.Add("hp-call-3");
        if (Asks(b => b is not (PlaneButtonType.Land or PlaneButtonType.TakeOff))) calls.Add("hp-call-2");
        if (calls.Count == 1) calls.AddRange(morePictures);     // else the planes come first
        if (AwardController.instance is { IsActive: true, trigerClisk: false }) calls.Add("hp-call-4");
        return Wording.Of([.. calls]);
    }

    /// <summary>The signs hop with these.</summary>
    public static bool IsAboutPictures(string call, string pictures) => call == pictures || morePictures.Contains(call);

    static bool Asks(Func<PlaneButtonType, bool> wish) => PlaneManager.instance?.instantiatedPlanes
        .Exists(p => p.PlaneCanvas.Buttons.Any(b => b.Node.IsActive && wish(b.ButtonType) && Camera.Main!.View.Contains(b.Node.Place))) ?? false;
}
