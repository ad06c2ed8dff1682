using Airport.Story;

/// <summary>The end of the story: pose, flash, fireworks, and back to the book.</summary>
public sealed class Scene9 : Component, IStoryChapter
{
    /// <summary>So long it takes until everybody stands as for a photo.</summary>
    public const float posing = 2.5f;
    const string home = "Hawaii";

    /// <summary>The backdrops, called like the places.</summary>
    public required Node[] cities;
    public required Label cityText;
    public required Node effects, hawaii, mexico;

    string city = home;

    protected override void OnWake()
    {
        if (World.Current.Saved.GetString(Destinations.NameKey) is { Length: > 0 } saved) city = saved;
        foreach (var backdrop in cities) backdrop.On = backdrop.Name == city;
        cityText.Text = Destinations.Translated(city);
    }

    protected override void OnStart()
    {
        var family = new Family();
        family.Sort(kavuk: 600);        // before the frame: he is always nearest to the camera
        foreach (var who in family.All) who.animPlayer?.Play("final_" + who.Node.Name);
        Run(Process(family.lofaController));
    }

    IEnumerator Process(PlayerController lofa)
    {
        yield return posing;
        cityText.Node.On = true;
        hawaii.On = city == home;
        mexico.On = city == "Mexico";
        effects.On = true;
        effects.Streamers().Play();
        AudioController.PlaySound("story photo click");
        yield return 0.7f;
        Run(lofa.Says("We are in " + city, pause: 0));
        AudioController.PlaySound("fireworks2");
        yield return 4f;
        AdsManager.HideSmallBanner();
        StoryWay.GoOn(Scenes.MainMenu);
    }
}
