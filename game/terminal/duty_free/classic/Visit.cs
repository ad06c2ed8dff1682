using Manager = AirportNew.ParametersBetweenScenesManager.ParametersBetweenScenesManager;

namespace AirportNew.DutyFreeGoToShop;

/// <summary>Whose turn it is in the older visit.</summary>
static class Visit
{
    /// <summary>A shop that was opened without a visit begins one.</summary>
    public static ParametrsBetweenDutyFreeAndDutyFreeMiniGame Record =>
        Manager.Instance.DeSerializeFromMemory() as ParametrsBetweenDutyFreeAndDutyFreeMiniGame ?? ParametrsBetweenDutyFreeAndDutyFreeMiniGame.First();

    /// <summary>However the last visit ended, Loffa is the first one again.</summary>
    public static void BeginAfresh()
    {
        if (Record.GetCountOfEntrancesToMiniGameInShopScene() > 0) Manager.Instance.ClearMemory();
    }
}
