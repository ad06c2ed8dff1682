namespace Airport.App;

/// <summary>The whole airfield with 200 small things and 20 people, all moving, to measure the drawing with: <c>--scene Crowd --figures --after 10 --window</c>.</summary>
[SceneContent("Crowd", Set = ContentSet.Developer)]
sealed class CrowdScene : SceneBuilder
{
    const int Things = 200, People = 20;
    static readonly string[] travellers = ["loffa", "kavuk", "mother", "father", "fox"];

    protected override void Build()
    {
        Camera(9);
        Picture("places/airfield");
        string[] pictures = ["things/suitcase_large", "things/passport", "controls/star_lit", "controls/button_play"];
        for (int i = 0; i < Things; i++)
            Picture(pictures[i % pictures.Length], 0, 0, i + 1).Add(new Wanders { Number = i });
        for (int i = 0; i < People; i++)
            Place($"traveller {i}", -13.5f + i % 10 * 3, i < 10 ? -1 : -6).Add(new FigureRenderer(travellers[i % travellers.Length], "Walk3") { Order = Things + i });
    }

    sealed class Wanders : Component
    {
        public required int Number;

        protected override void OnUpdate()
        {
            double t = Time.Now / 3 + Number;
            Node.Place = new((float)(14 * Math.Sin(t * 1.3)), (float)(8 * Math.Cos(t * 1.7 + Number)));
            Node.LocalAngle = (float)t * 60;
            Node.Size = 0.6f;
        }
    }
}
