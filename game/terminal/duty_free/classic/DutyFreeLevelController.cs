using System.Collections;
using Airport;
using Engine;
using Korvo.DutyFree;
using Korvo.DutyFree.Buying;
using ZUB;

namespace AirportNew.DutyFreeGoToShop;

/// <summary>The film before the older visit: in comes the family, a fox passes, and Loffa tells the child about the shop.</summary>
public sealed class DutyFreeLevelController : StillFilm
{
    public required PersonBase fox;

    protected override void OnStart()
    {
        Visit.BeginAfresh();
        BeginFilm(Scenes.DutyFree);
        StartMoveClouds();
        Run(StartFamilyMovining());
        Run(PlayLaughSounds());
    }

    IEnumerator StartFamilyMovining()
    {
        AudioController.PlaySound(steps, loop: true);
        yield return 0.3f;
        foreach (var (person, x) in new[] { (wumpo, -0.3f), (kavuk, -1.57f), (wumpoMama, -3.03f), (wumpoPapa, -5.26f) })
        {
            WalkTo(person, x, 5);
            yield return 0.3f;
        }
        yield return 5.5f;
        AudioController.StopSound(steps);
        WalkTo(fox, -12.97f, 6);
        yield return 0.2f;
        yield return wumpo.Say("hp-10");
        GameProgress.GoOn(Scenes.DutyFreeMiniGame);
    }

    /// <summary>Everybody laughs once. A new laugh breaks off the one before.</summary>
    IEnumerator PlayLaughSounds()
    {
        PersonBase[] people = [wumpo, kavuk, wumpoMama, wumpoPapa];
        Chance.Shuffle(people);
        foreach (var person in people)
        {
            var laugh = AudioController.PlaySound(person.Laugh());
            yield return Chance.Range(0.5f, 2.5f);
            laugh.Stop();
        }
    }
}
