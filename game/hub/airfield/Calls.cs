namespace Assets.Game._Airport_New.Scripts.Munto;

/// <summary>What Loffa calls out over the airfield: always something that a child can do right now.</summary>
static class Calls
{
    const string landing = "hp-landing-1";
    /// <summary>Seconds in which she says that, and a child finds the button.</summary>
    const float patience = 8;

    static readonly string[] morePictures = ["hp-call-1", "hp-call-5"];

    /// <param name="pictures">Speaks of the signs: these are always there.</param>
    public static string Next(string pictures)
    {
        List<string> calls = [pictures];
        if (AsksToLand) calls.Add(landing);
        if (Asks(b => b == PlaneButtonType.TakeOff)) calls.Add("hp-call-3");
        if (Asks(b => b is not (PlaneButtonType.Land or PlaneButtonType.TakeOff))) calls.Add("hp-call-2");
        if (calls.Count == 1) calls.AddRange(morePictures);     // else the planes come first
        if (AwardController.instance is { IsActive: true, trigerClisk: false }) calls.Add("hp-call-4");
        return Wording.Of([.. calls]);
    }

    /// <summary>The signs hop with these.</summary>
    public static bool IsAboutPictures(string call, string pictures) => call == pictures || morePictures.Contains(call);

    /// <summary>A plane that she speaks of does not leave before a child has found its button.</summary>
    public static IEnumerator HoldPlanes(string call)
    {
        if (call != landing || PlaneManager.instance is not { } planes) yield break;
        planes.SkyWaits = true;
        for (float left = patience; left > 0 && AsksToLand; left -= Time.Delta) yield return null;
        planes.SkyWaits = false;
    }

    static bool AsksToLand => Asks(b => b == PlaneButtonType.Land);

    /// <summary>A plane that is seen as a whole, and not only its nose at the edge.</summary>
    static bool Asks(Func<PlaneButtonType, bool> wish) => PlaneManager.instance?.instantiatedPlanes
        .Exists(p => p.PlaneCanvas.Buttons.Any(b => b.Node.IsActive && wish(b.ButtonType) && Camera.Main!.View.Grown(-2.5f).Contains(b.Node.Place))) ?? false;
}
