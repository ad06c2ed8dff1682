using SkiaSharp;

namespace ZUB;

/// <summary>A calm first picture while the game starts.</summary>
[SceneContent(Name)]
sealed class InitScene : SceneBuilder
{
    public const string Name = "InitScene";

    protected override void Build()
    {
        Camera(5.4f, new SKColor(0xFFBFE6FF));
        Picture("framework/start");
    }
}
