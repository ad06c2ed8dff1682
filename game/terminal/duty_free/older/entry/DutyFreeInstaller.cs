using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.Character;
using Korvo.DutyFree;

namespace AirportNew.DutyFreeGoToShop;

/// <summary>The older way to the shop: the family lines up before its door.</summary>
[SceneContent(Scenes.DutyFree, Set = ContentSet.Cabin, Folder = "terminal/duty_free")]
sealed class DutyFreeInstaller : DutyFreeHall
{
    internal const float tall = 0.9f;
    /// <summary>From beyond the window.</summary>
    internal static readonly Vector2[] sky = [new(-10.5f, 2.6f), new(-11.5f, 3.4f), new(-12.5f, 2.1f)];

    protected override void BuildGame()
    {
        BuildHall(open: false, sky);
        Panda.Node.Place = PandasWay[1].Place;      // where nobody stands in front of her
        var waiting = SeatPandas<Expectant>().Append(Seat<Expectant>("hamster_girl", PersonType.Hamster, -5.75f));
        ACharacter loffa = Place("loffa", -12, -4.3f).AddMember(FamilyEnum.LOFFA, family + 2, tall), kavuk = Place("kavuk", -12.6f, -4.4f).AddMember(FamilyEnum.KAVUK, family + 3, tall);
        ACharacter mother = Place("mother", -13.2f, -4.1f).AddMember(FamilyEnum.WUMPO_MAMA, family + 1, tall), father = Place("father", -14, -4).AddMember(FamilyEnum.WUMPO_PAPA, family, tall);
        var fox = PersonBase.Add<Passer>(Place("fox", 12.5f, -2.5f), "fox", PersonType.Fox, travellers, size: 0.75f, facesLeft: true);

        var steps = Place("steps");
        steps.Add(new AudioSource { Clip = ClipIndex.Game.Find("neutral/NonLanguage/shagi"), Loop = true });
        Add("Game", new DutyFreeLevelController
        {
            Steps = steps.Add(new AudioStepsCrutch()),
            LaughClips = [loffa.Laugh(), kavuk.Laugh(), mother.Laugh(), father.Laugh()],
            _characterController = Add("characters", new CharactersController { _familyCharacters = [mother, father, kavuk, loffa], _passers = [fox], _expectants = [.. waiting] }),
            _dialogController = Add("dialogs", new DutyFreeDialogController { _loffa = loffa, LoffaAdjuster = loffa.Node.Add(new EyesAdjuster()) }),
            _transitionToMiniGameController = Add("transition", new TransitionToMiniGameController { _transitional = new FadeHandler() }),
            _cloudController = Add("clouds", new CloudController { _listOfClouds = Clouds }),
        });
    }
}
