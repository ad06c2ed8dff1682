using SkiaSharp;

namespace Tests;

/// <summary>Draws small pictures written for the purpose and looks at their pixels.</summary>
public sealed class PictureTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("pictures").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>A page of 100 × 100 with 0/0 in its upper left corner.</summary>
    Picture Write(string content)
    {
        string file = Path.Combine(folder, Guid.NewGuid().ToString("N"));
        File.WriteAllText(file + ".svg", $"""
            <svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" viewBox="0 0 100 100">{content}</svg>
            """);
        return file;
    }

    /// <summary>The colour at a point of the page; transparent if nothing is there.</summary>
    static string At(Picture picture, float x, float y, float scale = 1)
    {
        var drawn = Pictures.Drawn(picture, scale);
        using var bitmap = SKBitmap.FromImage(drawn.Image);
        int column = (int)MathF.Floor((x - drawn.Place.Left) * drawn.Scale), row = (int)MathF.Floor((y - drawn.Place.Top) * drawn.Scale);
        bool inside = column >= 0 && row >= 0 && column < bitmap.Width && row < bitmap.Height;
        return (inside ? bitmap.GetPixel(column, row) : default).ToString();
    }

    const string Empty = "#00000000", Red = "#ffff0000", Green = "#ff00ff00", Blue = "#ff0000ff";

    [Fact]
    public void Pictures_that_look_the_same_are_equal()
    {
        var red = new Picture("things/passport").Without("b", "a").Tinted(SKColors.Red);
        var same = new Picture("things/passport").Tinted(SKColors.Red).Without("a").Without("b");
        Assert.Equal(red, same);
        Assert.Equal(red.GetHashCode(), same.GetHashCode());
        foreach (Picture other in new[] { red.Tinted(SKColors.Blue), red.Tinted("a", SKColors.Red), red.Only("a"), red.With("a"), "things/passport" })
            Assert.NotEqual(red, other);
        Assert.Same(Pictures.Drawn("things/passport", 0.5f), Pictures.Drawn(new Picture("things/passport"), 0.5f));
    }

    [Fact]
    public void Groups_are_chosen_by_name_and_stay_in_their_place()
    {
        var picture = Write("""
            <defs><g id="seat"><rect width="10" height="10" fill="#0000FF"/></g><g id="cushion"><rect width="5" height="5" fill="#00FF00"/></g></defs>
            <g id="back"><rect width="50" height="50" fill="#FF0000"/></g>
            <g id="front" transform="translate(50 0) scale(2)">
              <g id="lamp:off"><rect width="20" height="20" fill="#FF0000"/></g>
              <g id="lamp:on" display="none"><rect width="20" height="20" fill="#00FF00"/></g>
              <use xlink:href="#seat" transform="translate(0 30)"/>
            </g>
            """);
        // at (25, 25) lies "back", at (60, 10) the lamp, at (55, 65) a seat; a seat's own 0/0 is (0, 0)
        (Picture Picture, string Back, string Lamp, string Seat)[] cases =
        [
            (picture, Red, Red, Blue),
            (picture.Only("back"), Red, Empty, Empty),
            (picture.Only("lamp:on"), Empty, Green, Empty),
            (picture.Only("front").With("lamp:on"), Empty, Green, Blue),
            (picture.Without("lamp:off", "seat"), Red, Empty, Empty),
            (picture.Tinted("back", SKColors.Black), "#ff000000", Red, Blue),
        ];
        foreach (var (shown, back, lamp, seat) in cases)
            Assert.Equal((back, lamp, seat, shown), (At(shown, 25, 25), At(shown, 60, 10), At(shown, 55, 65), shown));

        Assert.Equal(Blue, At(picture.Only("seat"), 2, 2));
        Assert.Equal(Green, At(picture.Only("seat", "cushion"), 2, 2));     // in front, as in the file
        Assert.Equal(new SKRect(50, 0, 90, 40), Pictures.GroupBounds(picture.File, "lamp:on"));
        Assert.Null(Pictures.GroupBounds(picture.File, "wheel"));
        Assert.Equal(["back", "front"], Pictures.Groups(picture.File));
    }

    [Fact]
    public void A_tint_multiplies_white_and_greys()
    {
        var picture = Write("""
            <g id="tint-body"><rect width="20" height="20" fill="#FFFFFF"/><rect x="20" width="20" height="20" fill="#808080"/></g>
            <g id="face"><rect x="40" width="20" height="20" fill="#FFFFFF"/></g>
            """).Tinted(new SKColor(200, 100, 0));
        Assert.Equal("#ffc86400", At(picture, 10, 10));
        Assert.Equal("#ff643200", At(picture, 30, 10));
        Assert.Equal("#ffffffff", At(picture, 50, 10));
    }

    [Fact]
    public void Clips_gradients_and_fading_are_drawn()
    {
        var picture = Write("""
            <defs>
              <clipPath id="left"><path d="M0 0H20V20H0Z"/></clipPath>
              <linearGradient id="down" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#000000"/><stop offset="1" stop-color="#FF0000"/></linearGradient>
              <linearGradient id="across" gradientUnits="userSpaceOnUse" x1="60" y1="0" x2="100" y2="0"><stop offset="0" stop-color="#00FF00"/><stop offset=".5" stop-color="#0000FF"/></linearGradient>
            </defs>
            <g clip-path="url(#left)"><rect width="40" height="40" fill="#00FF00"/></g>
            <rect x="40" width="20" height="100" fill="url(#down)"/>
            <rect x="60" width="40" height="20" fill="url(#across)"/>
            <g opacity=".5"><rect y="50" width="20" height="20" fill="#FF0000"/><rect y="50" width="20" height="20" fill="#0000FF"/></g>
            """);
        Assert.Equal((Green, Empty), (At(picture, 10, 10), At(picture, 30, 10)));
        Assert.InRange(SKColor.Parse(At(picture, 50, 50)).Red, 120, 135);
        Assert.Equal(Blue, At(picture, 90, 10));
        Assert.Equal("#800000ff", At(picture, 10, 60)); // red does not shine through: the group fades as one
    }

    [Fact]
    public void A_missing_or_broken_picture_is_named_once_and_shows_a_parcel()
    {
        string broken = Write("<g><path").File, looped = Write("""<g id="a"><use xlink:href="#a"/><rect width="9" height="9"/></g>""").File;
        using var log = new HeardLog();
        foreach (string file in new[] { broken, "things/golden_plane", looped, broken, "things/golden_plane", looped, "places/teddy_bear" })
            Assert.False(Pictures.Bounds(new Picture(file).Tinted(SKColors.Red)).IsEmpty);
        Assert.All([broken, "things/golden_plane", looped], file => Assert.Single(log.Lines, line => line.Contains(file)));
        Assert.Contains(log.Lines, line => line.Contains("things/teddy_bear"));     // the right name is near
        Assert.False(Pictures.Exists("things/golden_plane"));
    }

    [Fact]
    public void A_giant_is_drawn_sharp_where_it_is_seen_and_stays_small()
    {
        var picture = Write("""<rect width="100" height="100" fill="#FF0000"/><rect x="50" y="50" width="1" height="1" fill="#0000FF"/>""");
        var view = SKRect.Create(45, 45, 10, 6);
        var drawn = Pictures.Drawn(picture, 100, view);
        Assert.True(drawn.Place.Contains(view));
        Assert.Equal(100, drawn.Scale);
        Assert.InRange(drawn.Image.Width, 1000, 2000);
        Assert.Same(drawn, Pictures.Drawn(picture, 100, SKRect.Create(45.5f, 45.5f, 10, 6)));

        var whole = Pictures.Drawn(picture, 1000);
        Assert.InRange(whole.Image.Width, 1000, 8200);
    }

    [Theory]
    [InlineData(0.5f, 0, 0)]        // it grows
    [InlineData(4, 0.3f, 0)]        // it comes from the left, and ends between two pixels
    [InlineData(4, 0.3f, 10)]       // the same, upright on something that leans
    public void What_has_moved_is_sharp_once_it_stands_still_and_then_not_drawn_again(float from, float aside, float below)
    {
        var picture = Write("""<rect x="-20" y="-20" width="20" height="40" fill="#FF0000"/><rect y="-20" width="20" height="40" fill="#0000FF"/>""");
        var world = new World(new() { Width = 200, Height = 200 });
        new Node("Main Camera").Add(new Camera { Size = 1 });       // a px of the file is a pixel
        var box = new Node("box", new Node("ground") { Angle = below }) { Angle = 0 };
        box.Add(new Sprite(picture));
        using var bitmap = new SKBitmap(200, 200);
        using var canvas = new SKCanvas(bitmap);

        void Draw()
        {
            world.Frame();
            world.Draw(canvas, 200, 200);
        }

        for (int way = 30; way >= 0; way--)
        {
            float size = 4 + way * (from - 4) / 30;
            box.Scale = new(size, size);
            box.Place = new((aside - way) / 100, 0);
            Draw();
        }
        for (int i = 0; world.PictureChanged && i < 3000; i++)
        {
            Thread.Sleep(10);       // the sharp one is drawn in the background
            Draw();
        }
        Assert.False(world.PictureChanged);
        Assert.Equal((Red, Blue), (bitmap.GetPixel(99, 100).ToString(), bitmap.GetPixel(100, 100).ToString()));
        world.Close();
    }

    /// <summary>What stands still is drawn from copies: they must follow every change.</summary>
    [Fact]
    public void What_stands_for_long_follows_a_change_of_place_turn_and_colour_at_once()
    {
        var world = new World(new() { Width = 200, Height = 150 });
        new Node("Main Camera").Add(new Camera { Size = 0.75f });       // a px of the file is a pixel
        var bar = new Node("bar");
        var sprite = bar.Add(new Sprite(Write("""<rect x="-40" y="-10" width="80" height="20" fill="#FFFFFF"/>""")) { Colour = SKColors.Red });
        using var bitmap = new SKBitmap(200, 150);
        using var canvas = new SKCanvas(bitmap);
        string Seen(int x, int y)
        {
            for (int i = 0; i < 5; i++)
            {
                world.Frame();
                world.Draw(canvas, 200, 150);
                if (i == 0) Assert.Equal(sprite.Colour, bitmap.GetPixel(x, y));
            }
            return bitmap.GetPixel(x, y).ToString();
        }

        Assert.Equal(Red, Seen(130, 75));
        bar.LocalAngle = 45;
        Assert.Equal(Red, Seen(121, 54));
        sprite.Colour = SKColors.Blue;
        Assert.Equal(Blue, Seen(121, 54));
        bar.Place = new(0.5f, 0);
        Assert.Equal(Blue, Seen(171, 54));
        Assert.Equal("#ffffffff", bitmap.GetPixel(121, 54).ToString());
        world.Close();
    }

    /// <summary>A star that bursts over a card, or over something small, is the same star.</summary>
    [Theory]
    [InlineData(false, 1), InlineData(false, 0.1f), InlineData(true, 1)]
    public void Particles_are_sharp_and_have_their_own_size_wherever_they_hang(bool onCard, float size)
    {
        var picture = Write("""<rect x="-20" y="-20" width="20" height="40" fill="#FF0000"/><rect y="-20" width="20" height="40" fill="#0000FF"/>""");
        var world = new World(new() { Width = 200, Height = 150 });
        new Node("Main Camera").Add(new Camera { Size = 0.75f });
        var place = new Node("place") { Size = size };
        if (onCard) place.Add(new Canvas { InWorld = true });
        place.Add(new Particles { Pictures = [picture], Burst = 1, Speed = (0, 0), Gravity = default, Size = (1, 1), Life = (9, 9) }).Play();
        using var bitmap = new SKBitmap(200, 150);
        using var canvas = new SKCanvas(bitmap);
        world.Frame();
        world.Draw(canvas, 200, 150);
        string[] seen = [.. new[] { 45, 55, 95, 105, 145, 155 }.Select(x => bitmap.GetPixel(x, 75).ToString())];
        Assert.Equal(["#ffffffff", Red, Red, Blue, Blue, "#ffffffff"], seen);
        world.Close();
    }

    [Fact]
    public void A_turned_picture_that_only_touches_the_edge_is_drawn_without_a_fault()
    {
        using var log = new HeardLog();
        var world = new World(new() { Width = 200, Height = 150 });
        new Node("Main Camera").Add(new Camera { Size = 0.75f });
        var place = new Node("place");
        var confetti = place.Add(new Particles
        {
            Pictures = [Write("""<rect x="-20" y="-20" width="40" height="40" fill="#FF0000"/>""")], Burst = 1, Speed = (0, 0), Gravity = default, Size = (0.4f, 0.4f), Spin = (100, 100), Life = (9, 9),
        });
        using var bitmap = new SKBitmap(200, 150);
        using var canvas = new SKCanvas(bitmap);
        for (float x = 1.25f; x < 1.3f; x += 0.005f)
        {
            place.Place = new(x, 0);
            confetti.Clear();
            confetti.Play();
            for (int i = 0; i < 12; i++) world.Frame();
            world.Draw(canvas, 200, 150);
        }
        Assert.Empty(log.Errors);
        world.Close();
    }

    [Fact]
    public void Every_picture_of_the_game_can_be_read()
    {
        using var log = new HeardLog();
        var files = new[] { "assets", "game" }.SelectMany(f => Directory.GetFiles(Path.Combine(ContentFiles.Root, f), "*.svg", SearchOption.AllDirectories));
        Parallel.ForEach(files, file => Assert.False(Pictures.Bounds(file[..^4]).IsEmpty, file));
        Assert.Empty(log.Lines);
    }
}
