using System.Numerics;
using Engine;

namespace Airport;

/// <summary>Two people who walk side by side to where the floor is tapped, and grow as they come nearer.</summary>
sealed class GalleryWalkers : Component, IClick
{
    /// <summary>Where the floor begins, and where it is hidden by the lists.</summary>
    const float Back = -1.9f, Front = -5, Side = 6;

    public required PersonBase[] people;

    protected override void OnStart() => Array.ForEach(people, Fit);

    public void OnClick(Touch touch)
    {
        for (int i = 0; i < people.Length; i++)
        {
            var person = people[i];
            Vector2 goal = touch.World + new Vector2(i == 0 ? -0.8f : 0.8f, 0);
            goal = Vector2.Clamp(goal, new(-Side, Front), new(Side, Back));
            person.GetPersonMovement().Stop();
            person.GetPersonMovement().MoveTo(new(goal, 0), null, person.GetWalkAnimatorState(), person.GetRandomIdleState(), () => Fit(person));
        }
    }

    static void Fit(PersonBase person) => person.Node.Size = 0.85f - 0.08f * (person.Node.Place.Y - Front);
}
