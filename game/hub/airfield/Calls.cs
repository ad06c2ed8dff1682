namespace Assets.Game._Airport_New.Scripts.Munto;

/// <summary>What Loffa calls out over the airfield: always something that a child can do right now.</summary>
static class Calls
{
    public const string MorePictures = "hp-call-1";

    /// <param name="pictures">Speaks of the signs: these are always there.</param>
    public static string Next(string pictures)
    {
        List<string> calls = [pictures];
        if (Asks(b => b == PlaneButtonType.Land)) calls.Add("hp-landing-1");
        if (Asks(b => b == PlaneButtonType.TakeOff)) calls.Add("hp-call-3");
        if (Asks(b => b is not (PlaneButtonType.Land or PlaneButtonType.TakeOff))) calls.Add("hp-call-2");
        if (AwardController.instance is { IsActive: true, trigerClisk: false }) calls.Add("hp-call-4");
        if (calls.Count == 1) calls.Add(MorePictures);
        return Wording.Of([.. calls]);
    }

    static bool Asks(Func<PlaneButtonType, bool> wish) => PlaneManager.instance?.instantiatedPlanes
        .Exists(p => p.PlaneCanvas.Buttons.Any(b => b.Node.IsActive && wish(b.ButtonType) && Camera.Main!.View.Contains(b.Node.Place))) ?? false;
}
