using Airport.Story;

/// <summary>The child rubs the ticket free, and the family learns where it will fly. Each visit draws a new place.</summary>
public sealed class Scene2 : Component, IStoryChapter
{
    /// <summary>A place that can be won: its picture, which bears its name, and its number.</summary>
    public sealed record CountryInfo(Node city, CountryTo cityEnum);

    /// <summary>Seconds in which nothing is rubbed free until the hand shows once more how to rub.</summary>
    const float patience = 8;
    /// <summary>So often a child hears what to do. After that the hand shows it without a word.</summary>
    const int told = 3;

    public required CountryInfo[] countriesInfo;
    public required Label cityText;
    public required Node tutorial, effects;
    public required MaskCamera2 mask;
    public required InputManager input;
    int randomCity;

    protected override void OnWake()
    {
        randomCity = Chance.Below(countriesInfo.Length);
        var (city, number) = countriesInfo[randomCity];
        city.On = true;
        cityText.Text = Destinations.Translated(city.Name);
        Destinations.Save(number);
    }

    protected override void OnStart()
    {
        input.Init();
        mask.Init();
        Run(Process());
    }

    protected override void OnUpdate()
    {
        input.Process();
        mask.Process();
    }

    IEnumerator Process()
    {
        yield return 1f;
        var help = Run(ShowHow());
        yield return Wait.Until(() => mask.isCleared);
        help.Stop();
        tutorial.On = false;

        effects.On = true;
        AudioController.PlaySound("tadam6");
        SoundEffectsController.StopAll();
        yield return StoryLines.Tells("Hooray it is", pause: 0);
        yield return StoryLines.Tells(countriesInfo[randomCity].city.Name, pause: 1);
        yield return StoryLines.Tells("Wumpo Lofa's family won a wonderful trip. It's time to go");
        StoryWay.GoOn(Scenes.Scene3);
    }

    IEnumerator ShowHow()
    {
        for (int shown = 0; ; shown++)
        {
            tutorial.On = false;
            tutorial.On = true;
            if (shown < told) yield return StoryLines.Tells("Scratch the protective coating, find out the prize", pause: 0);
            // whoever rubs knows how
            for (float waited = 0, rubbed = 0; waited < patience; waited += Time.Delta)
            {
                if (rubbed != mask.dust.Share) (rubbed, waited) = (mask.dust.Share, 0);
                yield return null;
            }
        }
    }
}
