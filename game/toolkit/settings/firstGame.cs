/// <summary>What a child does for the first time. The name of a value is the name under which it is saved.</summary>
public enum firstGame
{
    firstRefill, firstTireService, firstCarWash, firstPainting, firstWorkshop, firstTuning,
    firstCogwheelGame, firstPipingGame, firstBrokenMotorGame, firstOpenHangarScene, firstEntry,
}
