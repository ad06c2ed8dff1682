/*
 * Plays one turn in the shop, chosen by the visit count in the record that Visit.Record reads from
 * memory. OnStart puts out the goods and places the people, and Play then sees off the last buyer,
 * brings in the next and lets the wish be spoken. A right tap in ReceiveClick ends the story, and
 * GoToTheTill stores the purchase and the next record before it changes the scene. At a count of
 * four there is only the walk out, and the exit film follows.
 */
using System.Collections;
using Airport;
using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.DutyFreeGoToShop;
using Engine;
using Korvo.DutyFree;
using Korvo.DutyFree.Buying;
using ZUB;
using Manager = AirportNew.ParametersBetweenScenesManager.ParametersBetweenScenesManager;

namespace AirportNew.DutyFreeMiniGame;

/// <summary>
/// In the older shop: whoever has paid walks out, the next one wishes for a thing, the child finds it, and off to the till.
/// The scene opens anew for each of the family, and once more for the last one's way out.
/// </summary>
public sealed class DutyFreeMiniGameLevelController : Component
{
    const string steps = "shagi";
    const int lastVisitScene = 4;
    const float outside = -12, betweenWords = 0.3f, patience = 10, joy = 1.2f;

    public required Dictionary<FamilyEnum, PersonBase> family;
    public required PersonBase _pummaSeller;
    public required DutyFreeMiniGameItemController _itemController;
    public required Node counter, aside;

    ParametrsBetweenDutyFreeAndDutyFreeMiniGame _parametrs = null!;
    /// <summary>
    /// Kept apart so that a wrong tap can cut the spoken wish while the story goes on waiting.
    /// </summary>
    Routine? story, wish;

    int Count => _parametrs.GetCountOfEntrancesToMiniGameInShopScene();
    PersonBase Current => family[_parametrs.GetTypeOfCurentCharater()];
    string Phrase => _parametrs.GetPhrase() ?? "";
    string Word => _itemController.Wanted.Type.Word();

    protected override void OnWake() => _parametrs = Visit.Record;

    protected override void OnStart()
    {
        GoToMenuController.OnGoToMenu.Add(this, Manager.Instance.ClearMemory);
        // This sets Wanted, which Word needs, so it must come before Play. Goods are put out on
        // the last visit too, but Play leaves before they can be bought.
        _itemController.InitializeItemsToBuy(_parametrs.GetTypeOfCurentCharater(), _parametrs.IsTwoPlusChosen());
        _itemController.OnTap.Add(this, ReceiveClick);
        // The first buyer is at the counter from the start; at counts one to three Current walks
        // in through Enter.
        if (Count is 0 or >= lastVisitScene) PutAt(Current, counter);
        if (Count > 0)
        {
            var last = family[_parametrs.GetTypeLastVisitSceneCharater()];
            // If both are the same person, the place at the counter stays as it is.
            if (last != Current) PutAt(last, aside);
            // The purchase was stored under the count of its own visit, which is one less by now:
            // at a count of 2 the last buyer carries Bought(1).
            ShoppingBag.Give(last, DutyFreeInfo.Shared.Bought(Count - 1));
        }
        story = Run(Play());
    }

    static void PutAt(PersonBase person, Node place)
    {
        person.Node.Place = place.Place;
        person.Node.On = true;
    }

    IEnumerator Play()
    {
        if (Count > 0) yield return SeeOff(family[_parametrs.GetTypeLastVisitSceneCharater()]);
        if (Count >= lastVisitScene)
        {
            Manager.Instance.ClearMemory();         // the next visit begins with the first one again
            GameProgress.GoOn(Scenes.DutyFreeCharacterBoughtItem);
            yield break;
        }
        if (Count > 0) yield return Enter(Current);
        _pummaSeller.Get<FigureRenderer>()!.Watched = Current.Node;
        wish = Run(SayWish());
        // quick children need not hear the end
        yield return Math.Max(0, LocalizationExt.GetSoundLength(Phrase) + LocalizationExt.GetSoundLength(Word) + 2 * betweenWords - 1);
        // A phrase of 2 seconds and a word of 1 give 2 + 1 + 0.6 - 1 = 2.6 seconds of waiting. The
        // wish itself lasts 3.3 with its one pause, so tapping opens 0.7 seconds before its end.
        _itemController.TurnOnClickableElements();
        // This has no end of its own: a right tap stops the whole story. If a voice is still
        // speaking when the ten seconds are over, another ten pass before the next try.
        while (true)
        {
            yield return patience;
            if (!AudioControllerHelper.IsVoiceSpeaking()) wish = Run(SayWish());
        }
    }

    IEnumerator SeeOff(PersonBase person)
    {
        person.Node.Turn = 180;
        yield return 1.1f;
        yield return Walk(person, outside, 2);
        person.Node.On = false;
    }

    IEnumerator Enter(PersonBase person)
    {
        person.Node.On = true;
        yield return Walk(person, counter.Place.X, 2.5f);
    }

    IEnumerator Walk(PersonBase person, float x, float seconds)
    {
        AudioController.PlaySound(steps, loop: true);
        Run(Laughs.PlayLaughRoutine(person, 0));
        yield return person.GetPersonMovement().MoveTo(person.Node.Position with { X = x }, null, person.GetWalkAnimatorState(), person.GetRandomIdleState(), speed: seconds);
        AudioController.StopSound(steps);
    }

    /// <summary>Loffa's voice speaks for all of them.</summary>
    IEnumerator SayWish()
    {
        if (Current.type == PersonType.Wumpo) Current.Play(AnimatorState.idle_talk);
        yield return AudioController.PlayVoice(Phrase);
        yield return betweenWords;
        yield return AudioController.PlayVoice(Word);
        Current.Play(Current.GetRandomIdleState());
    }

    void ReceiveClick(bool isRight)
    {
        AudioController.PlaySound("Syvenir");
        // A stopped wish never reaches its own last line, so the talking pose has to be ended
        // below, in either case.
        wish?.Stop();
        if (!isRight)
        {
            Current.Play(Current.GetRandomIdleState());
            _pummaSeller.SayAtOnce("csh-8");
            return;
        }
        // Otherwise the wish could be spoken again during the joy.
        story?.Stop();
        // From here a second tap raises no signal, so GoToTheTill is scheduled only once.
        _itemController.TurnOfClickableElements();
        Current.Play(Current.GetHappyAnimatorState());
        _pummaSeller.SayAtOnce("csh-9");
        After(joy, GoToTheTill);        // she goes on speaking while it comes into view
    }

    void GoToTheTill()
    {
        // Count must still be that of this visit, so the purchase is stored before Next makes the
        // record for the till and the following turn.
        DutyFreeInfo.Shared.Remember(Count, _itemController.Wanted.Type);
        Manager.Instance.SerializeInMemory(_parametrs.Next());
        // Chance picks money or card, and the chosen age picks the version of that till.
        GameProgress.GoOn((Chance.Below(2) == 1, _parametrs.IsTwoPlusChosen()) switch
        {
            (true, true) => Scenes.DutyFreePayMoneyMiniGameTwoPlus,
            (false, true) => Scenes.DutyFreePayCardMiniGameTwoPlus,
            (true, false) => Scenes.DutyFreePayMoneyMiniGameFivePlus,
            (false, false) => Scenes.DutyFreePayCardMiniGameFivePlus,
        });
    }
}
