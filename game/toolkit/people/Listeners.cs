namespace Airport;

/// <summary>Everybody in the scene looks at whoever speaks. Eyes that the story has given something to follow do that.</summary>
sealed class Listeners : Component
{
    /// <summary>Seconds until they notice it.</summary>
    const float slowness = 0.25f;
    Node? face;

    protected override void OnStart() => Run(Listen());

    IEnumerator Listen()
    {
        while (true)
        {
            yield return slowness;
            FigureRenderer[] people = [.. World.Current.Scenes.Active.All<FigureRenderer>()];
            var speaker = Array.Find(people, p => p.Figure.Speaks);
            var next = speaker?.Bone("head");
            foreach (var one in people)
                if (one.Watched == null || one.Watched == face) one.Watched = one == speaker ? null : next;
            face = next;
        }
    }
}
