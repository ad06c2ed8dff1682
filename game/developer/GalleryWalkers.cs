namespace Airport;

/// <summary>Two people who walk side by side to where the floor is tapped, grow as they come nearer, and look at the third.</summary>
sealed class GalleryWalkers : Component, IClick
{
    /// <summary>Where the floor begins, and where it is hidden by the lists.</summary>
    const float Back = -1.9f, Front = -5, Side = 5.2f;

    public required PersonBase[] people;
    public required Node watched;

    protected override void OnStart()
    {
        foreach (var person in people)
        {
            person.Node.Need<FigureRenderer>().Watched = watched;
            Fit(person);
        }
    }

    public void OnClick(Touch touch)
    {
        for (int i = 0; i < people.Length; i++)
        {
            var person = people[i];
            Vector2 goal = touch.World + new Vector2(i == 0 ? -0.8f : 0.8f, 0);
            goal = Vector2.Clamp(goal, new(-Side, Front), new(Side, Back));
            var walk = person.GetPersonMovement();
            walk.Stop();
            walk.MoveTo(new(goal, 0), () => walk.CheckDirection(watched.Position), person.GetWalkAnimatorState(), person.GetRandomIdleState(), () => Fit(person));
        }
    }

    static void Fit(PersonBase person) => person.Node.Size = 0.85f - 0.08f * (person.Node.Place.Y - Front);
}
