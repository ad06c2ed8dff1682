/*
 * Drives the views of the hub with a simulated finger and checks where the camera or the row of
 * cards comes to rest. The airfield and the album are tested in a whole AirfieldVisit; the flick
 * gets a bare world with one border sprite and a CameraObserve. Time passes through the calls on
 * Finger, so a view can glide out only where a test waits.
 */
namespace Tests;

/// <summary>The views that a finger pulls: the airfield, a picture in all directions, the album of planes.</summary>
public class HubViewTests
{
    [Fact]
    public void The_airfield_is_pulled_as_far_as_its_picture_goes()
    {
        var visit = new AirfieldVisit(1);
        var camera = Camera.Main!;
        // Four pulls of 500 pixels, each with 1.5 s to glide out, are more than the picture
        // allows, so the camera ends at its border.
        void Pull(int way)
        {
            for (int i = 0; i < 4; i++)
            {
                visit.Finger.Press(new Vector2(640, 420));
                visit.Finger.MoveTo(new(640 + way, 420), 0.3);
                visit.Finger.Release();
                visit.Finger.Wait(1.5);
            }
        }
        Pull(-500);
        Assert.Equal(6, camera.Node.Place.X, 0.05);
        Pull(500);
        Assert.Equal(-6, camera.Node.Place.X, 0.05);
        visit.World.Draw(new SkiaSharp.SKCanvas(new SkiaSharp.SKBitmap(1540, 720)), 1540, 720);     // a wider window
        visit.Finger.Wait(2);
        // A wider view reaches further to both sides, so the edge of the view is checked here and
        // not the place of the camera.
        Assert.InRange(camera.View.Left, -23.01f, -22.9f);

        // behind the open album the view stands still
        visit.Finger.Tap("album button");
        float before = camera.Node.Place.X;
        Pull(-300);
        Assert.Equal(before, camera.Node.Place.X);
    }

    [Fact]
    public void The_album_opens_at_its_first_plane_and_brings_any_other_to_the_middle()
    {
        var visit = new AirfieldVisit(1);
        var finger = visit.Finger;
        finger.Tap("album button");
        finger.Wait(2);
        var row = SnapScrolling.instance!;
        Node Card(int number) => row.planeElement[number - 1];
        // Gives the number of the card within 2 units of the middle, or 0 when there is none, as
        // FindIndex then returns -1.
        int Middle() => row.planeElement.ToList().FindIndex(c => Math.Abs(c.LocalPosition.X + row.Node.LocalPosition.X) < 2) + 1;
        Assert.Equal((11, 1), (row.planeElement.Count, Middle()));
        finger.Tap(Card(3));
        finger.Wait(2);
        Assert.Equal((3, true), (Middle(), Card(3).Size > 0.95f && Card(4).Size < 0.7f));
        for (int i = 0; i < 8; i++) finger.Drag(Card(row.SelectedPanID + 1), new Vector2(200, 360));
        finger.Wait(3);
        Assert.Equal(11, Middle());
    }

    [Theory]
    [InlineData(0.1, true), InlineData(0.6, false)]
    public void A_flick_lets_the_view_glide_a_slow_pull_does_not(double seconds, bool glides)
    {
        var world = new World(new() { Draws = false });
        var borders = new Node("borders").Add(new Sprite("places/airfield"));
        var camera = new Node("Main Camera").Add(new Camera { Size = 5 });
        var view = camera.Node.Add(new CameraObserve { Borders = borders });
        var finger = new Finger(world);
        void Pull(Vector2 way, double time)
        {
            finger.Press(new Vector2(640, 360));
            finger.MoveTo(new Vector2(640, 360) + way, time);
            finger.Release();
        }
        finger.Wait(0.1);
        Pull(new(-200, 0), seconds);
        Vector2 letGo = camera.Node.Place;
        // The view is 2 * Size = 10 units high on 720 pixels, so 200 pixels make about 2.78 units.
        Assert.Equal(200 * 10 / 720f, letGo.X, 0.05);        // what was grabbed stayed under the finger
        finger.Wait(1);
        Assert.Equal(glides, camera.Node.Place.X > letGo.X + 0.05f);
        // The finger goes to the lower left and the camera to the upper right, until the borders
        // less their offsets stop it.
        for (int i = 0; i < 12; i++) Pull(new(-600, -300), 0.5);
        finger.Wait(1);
        Assert.Equal(borders.WorldBounds.Right - view.RightOffset, camera.View.Right, 0.01);
        Assert.Equal(borders.WorldBounds.Top - view.UpOffset, camera.View.Top, 0.01);
    }
}
