namespace Airport.SafetyBriefing;

/// <summary>The older safety film, in winter. A tap anywhere goes on to the next sign.</summary>
[SceneContent(Scenes.SecurityMeasuresTvClip, Set = ContentSet.Cabin, Folder = "cabin/safety_briefing")]
sealed class CabinSafetyFilmScene : MiniGameScene
{
    protected override float CameraSize => SafetyFilmScene.WholeView;

    protected override void BuildGame()
    {
        var studio = FilmStudio.FillView(Place("film"), winter: true);
        var game = Place("Game");
        game.Add(new Collider { Size = new(40, 30) });      // more than any window shows
        var story = game.Add(new SM_TV_LevelController { stewardess = studio.Stewardess, discussedIcons = studio.Signs, imageGlow = studio.Glow });
        foreach (var sign in studio.Signs) sign.Add(new TapsInWorld()).OnTap.Add(story, story.GoOn);      // it hops as well
    }
}
