using Engine;
using SkiaSharp;

namespace Tests;

public class PictureTests
{
    [Fact]
    public void Pictures_that_look_the_same_are_equal()
    {
        var red = new Picture("things/passport").Without("b", "a").Tinted(SKColors.Red);
        Assert.Equal(red, new Picture("things/passport").Tinted(SKColors.Red).Without("a").Without("b"));
        Assert.Equal(red.GetHashCode(), new Picture("things/passport").Tinted(SKColors.Red).Without("a", "b").GetHashCode());
        Assert.NotEqual(red, red.Tinted(SKColors.Blue));
        Assert.NotEqual(red, red.Only("a"));
        Assert.NotEqual<Picture>("things/passport", red);
    }
}
