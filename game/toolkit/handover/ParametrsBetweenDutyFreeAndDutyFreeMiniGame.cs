using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.ContainersOfSendParametersBetweenScenes;

namespace AirportNew.DutyFreeGoToShop;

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

    /// <summary>In the order in which they buy, with the words of their wishes.</summary>
    static readonly (FamilyEnum Who, string Phrase)[] buyers =
        [(FamilyEnum.LOFFA, "hp-40"), (FamilyEnum.WUMPO_MAMA, "hp-41"), (FamilyEnum.WUMPO_PAPA, "hp-42"), (FamilyEnum.KAVUK, "hp-43")];

    /// <summary>A visit begins. Unless somebody has chosen otherwise, its games are those for the youngest.</summary>
    public static ParametrsBetweenDutyFreeAndDutyFreeMiniGame First() => After(0, World.Current.Saved.GetInt(Fleximo4Parameters.IS_TWO_PLUS_CHOOSEN, 1) == 1);

    /// <summary>So many have chosen: who comes in next. After the last one he himself comes back, only to leave.</summary>
    public static ParametrsBetweenDutyFreeAndDutyFreeMiniGame After(int count, bool isTwoPlusChosen)
    {
        var (who, phrase) = buyers[Math.Min(count, buyers.Length - 1)];
        return new(who, buyers[Math.Max(0, count - 1)].Who, phrase, isTwoPlusChosen, count);
    }

    public void SetTypeOfCharater(FamilyEnum charater) => _currentCharaterToCreate = charater;
    public FamilyEnum GetTypeOfCurentCharater() => _currentCharaterToCreate;
    public FamilyEnum GetTypeLastVisitSceneCharater() => _characterFromOldScene;
    public void SetPhrase(string phrase) => _phrase = phrase;
    public string? GetPhrase() => _phrase;
    public void SetCountOfEntrancesToMiniGameInShopScene(int count) => _count = count;
    public int GetCountOfEntrancesToMiniGameInShopScene() => _count;
}
