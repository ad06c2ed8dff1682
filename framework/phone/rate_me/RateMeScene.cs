namespace RateMePlugin;

/// <summary>The question for a rating, between a game and the map.</summary>
[SceneContent(Scenes.RateMeScene)]
sealed class RateMeScene : SceneBuilder
{
    protected override void Build()
    {
        Camera(5.4f, new(0xFFE4F5FF));
        Picture("sky", new Picture("framework/start").Only("sky"));
        RateMeCard.Build(Add("Rate me", new Canvas { Width = 800, Height = 600 }).Node.AddFrame("screen"));
    }
}
