using Airport;
using AirportNew.DutyFreeGoToShop;
using AirportNew.NonInteractiveEntities;
using Engine;
using Korvo.DutyFree;
using System.Collections;
using ZUB;

namespace AirportNew.DutyFreeCharacterBoughtItem;

/// <summary>The film after the older visit: the plane flies past while it is announced, and everybody goes off to it.</summary>
public sealed class DutyFreeCharacterBoughtItemLevelController : StillFilm
{
    /// <summary>This visit counts as a flight also when the game has chosen it by chance.</summary>
    static readonly GameCard card = DutyFreeEntryScene.Card with { CountsAvtoPlane = false };
    const float _poinWherePlaneMove = 18, pause = 0.4f;
    /// <summary>The widest windows see nobody there.</summary>
    const float pointOfFamilyDestanation = 12.5f;

    /// <summary>They sit on the bench and talk in turn.</summary>
    public required PersonBase[] _listOfPassers;
    public required Plane _plane;

    protected override void OnStart()
    {
        GameProgress.Begin(card);
        StartMoveClouds();
        Run(ChatRoutine(_listOfPassers, AnimatorState.idel_sit_talk, AnimatorState.idel_sit, 5, 5));
        Run(Play());
    }

    IEnumerator Play()
    {
        float talk = LocalizationExt.GetSoundLength("dsp-1") + pause + LocalizationExt.GetSoundLength("hp-44") + pause;
        _plane.MoveX(talk, _poinWherePlaneMove);      // Loffa speaks when it is in the right window
        yield return AudioController.PlayVoice("dsp-1");
        yield return pause;
        yield return wumpo.Say("hp-44");
        yield return pause + 0.3f;

        AudioController.PlaySound(steps, loop: true);
        foreach (var (person, seconds, next) in new[] { (wumpo, 2f, 0.4f), (kavuk, 2, 0.3f), (wumpoMama, 3, 0.3f), (wumpoPapa, 3.2f, 3.2f) })
        {
            WalkTo(person, pointOfFamilyDestanation, seconds);
            yield return next;
        }
        AudioController.StopSound(steps);
        LoadNexLevel();
    }

    static void LoadNexLevel()
    {
        if (GoToMenuController.IsLeaving) return;
        var saved = World.Current.Saved;
        if (saved.GetInt("AvtoPlane") <= 1) saved.Set("AvtoPlane", saved.GetInt("AvtoPlane") + 1);
        GameProgress.Finish(card);
    }
}
