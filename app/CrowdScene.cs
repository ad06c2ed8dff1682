using Engine;
using ZUB;

namespace Airport.App;

/// <summary>A busy picture to measure the drawing with: <c>--scene Crowd --figures --after 10 --window</c>.</summary>
[SceneContent("Crowd", Set = ContentSet.Developer)]
sealed class CrowdScene : SceneBuilder
{
    const int Things = 200;

    protected override void Build()
    {
        Camera(5.4f);
        Picture("places/airfield");
        string[] pictures = ["things/suitcase_large", "things/passport", "controls/star_lit", "controls/button_play"];
        for (int i = 0; i < Things; i++)
            Picture(pictures[i % pictures.Length], 0, 0, i + 1).Add(new Wanders { Number = i });
    }

    sealed class Wanders : Component
    {
        public required int Number;

        protected override void OnUpdate()
        {
            double t = Time.Now / 3 + Number;
            Node.Place = new((float)(8 * Math.Sin(t * 1.3)), (float)(4.5 * Math.Cos(t * 1.7 + Number)));
            Node.LocalAngle = (float)t * 60;
            Node.Size = 0.4f;
        }
    }
}
