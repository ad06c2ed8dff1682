using ZUB.Audio;

namespace Airport.SafetyBriefing;

/// <summary>The film on the television: four rules for a good flight.</summary>
[SceneContent(Scenes.SecurityMeasuresTvClip, Folder = "cabin/safety_briefing")]
sealed class SafetyFilmScene : MiniGameScene
{
    public const float WholeView = 4.5f;

    protected override float CameraSize => WholeView;

    protected override void BuildGame()
    {
        var studio = FilmStudio.FillView(Place("film"));
        Add("quiet music", new Hush { music = true, share = 0.1f });
        Add("Game", new GameSecurityTvClipController { stewardess = studio.Stewardess, discussedIcons = studio.Signs, imageGlow = studio.Glow });
    }
}
