using Airport;
using Engine;
using Map;
using Map.Helicopter;
using ZUB;

namespace Tests;

public class AirfieldLifeTests
{
    [Fact]
    public void The_upper_road_is_alive_and_calm()
    {
        var visit = new AirfieldVisit(5);
        var road = MapAntsController.Instance!;
        var seen = new HashSet<object>();
        visit.Finger.OnFrame = () =>
        {
            var out_ = road.persons.Where(p => p.Node.On).ToArray();
            bool drives = Math.Abs(road.bus[0].Node.Place.X) < 20 && road.bus[0].Node.Place.X != 9.15f;
            Assert.InRange(out_.Length + (drives ? 1 : 0), 0, 2);
            Assert.Equal(out_.Length, out_.Select(p => p.wayId).Distinct().Count());
            Assert.Equal(out_.Length, road.ways.Count(w => !w.isFree));
            seen.UnionWith(out_);
            if (drives) seen.Add(road.bus[0]);
        };
        visit.Finger.Wait(10 * 60);
        Assert.Equal(road.persons.Length + 1, seen.Count);
    }

    [Theory]
    [InlineData(3, 3, 10, 24), InlineData(0, 3, 0, 0), InlineData(-1, 3, 0, 0), InlineData(0.01f, 500, 2, 100)]
    public void A_helicopters_course_always_ends(float step, float jitter, int least, int most)
    {
        var visit = new AirfieldVisit(1);
        var course = visit.World.Scenes.Active.All<HelicopterController>().Single();
        (course._amplitude_H, course._randomPercentH) = (step, jitter);
        Assert.InRange(course.GeneratePath(new Node("start") { Place = new(-25, 6) }, new Node("end") { Place = new(25, 6) }).Count, least, most);
    }
}
