using Airport;
using Engine;
using Korvo.DutyFree;

namespace AirportNew.DutyFreeGoToShop;

/// <summary>The older films in the hall: the view stands still, and everybody has so many seconds for a way.</summary>
public abstract class StillFilm : FamilyFilm
{
    const float cloudsGoal = 11.68f;
    static readonly float[] cloudSeconds = [27.4f, 24, 17];

    /// <summary>Each at its own speed, again and again.</summary>
    protected void StartMoveClouds()
    {
        foreach (var (cloud, seconds) in clouds.Zip(cloudSeconds)) cloud.MoveXTo(cloudsGoal, seconds).With(Eases.Linear).Loop();
    }

    protected static void WalkTo(PersonBase person, float x, float seconds) => person.GetPersonMovement().MoveTo(
        person.Node.Position with { X = x }, null, person.GetWalkAnimatorState(), person.GetRandomIdleState(), speed: seconds);
}
