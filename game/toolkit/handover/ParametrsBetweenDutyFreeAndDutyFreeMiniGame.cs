using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.ContainersOfSendParametersBetweenScenes;

namespace AirportNew.AirportEnums.DialogsDutyFreeEnum
{
    public enum FamilyEnum { WUMPO_MAMA, WUMPO_PAPA, KAVUK, LOFFA }
}

namespace AirportNew.DutyFreeGoToShop
{
    /// <summary>Who of the family comes into the shop next, and with which words.</summary>
    public sealed class ParametrsBetweenDutyFreeAndDutyFreeMiniGame : AContainerOfParams
    {
        readonly FamilyEnum _characterFromOldScene;
        FamilyEnum _currentCharaterToCreate;
        string? _phrase;
        int _count;

        public ParametrsBetweenDutyFreeAndDutyFreeMiniGame() : this(FamilyEnum.LOFFA, FamilyEnum.LOFFA, null) { }
        public ParametrsBetweenDutyFreeAndDutyFreeMiniGame(bool isTwoPlusChosen) : this(FamilyEnum.WUMPO_MAMA, FamilyEnum.WUMPO_MAMA, null, isTwoPlusChosen) { }

        public ParametrsBetweenDutyFreeAndDutyFreeMiniGame(FamilyEnum currentCharater, FamilyEnum charaterOldScene, string? phrase, bool isTwoPlusChosen = false, int count = 0) =>
            (_currentCharaterToCreate, _characterFromOldScene, _phrase, _isTwoPlusChosen, _count) = (currentCharater, charaterOldScene, phrase, isTwoPlusChosen, count);

        public void SetTypeOfCharater(FamilyEnum charater) => _currentCharaterToCreate = charater;
        public FamilyEnum GetTypeOfCurentCharater() => _currentCharaterToCreate;
        public FamilyEnum GetTypeLastVisitSceneCharater() => _characterFromOldScene;
        public void SetPhrase(string phrase) => _phrase = phrase;
        public string? GetPhrase() => _phrase;
        public void SetCountOfEntrancesToMiniGameInShopScene(int count) => _count = count;
        public int GetCountOfEntrancesToMiniGameInShopScene() => _count;
    }
}
