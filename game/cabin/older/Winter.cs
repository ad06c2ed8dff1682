namespace Airport.Cabin;

/// <summary>Before the flight it is winter in the older games: snow falls behind the windows, and lights hang along the ceiling.</summary>
static class Winter
{
    /// <summary>The picture for the windows.</summary>
    public const string Windows = "windows_winter";

    public static void Decorate(CabinSet cabin)
    {
        cabin.Part("snow", CabinSet.Art("snow"), -38).LocalMoveYTo(-1.2f, 5).With(Eases.Linear).Loop();
        var lights = CabinSet.Art("winter_lights");
        cabin.Part("glow", lights.Only("glow"), -27).Need<Sprite>().FadeTo(0.15f, 1.8f).With(Eases.InOutSine).Loop(kind: LoopKind.BackAndForth);
        cabin.Part("lights", lights.Only("lights"), -26);
    }
}
