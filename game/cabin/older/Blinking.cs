namespace Airport.Cabin;

/// <summary>In the older games what can be tapped blinks.</summary>
static class Blinking
{
    /// <summary>As long as the light is on, one sees it for half a second, and half a second not.</summary>
    public static Node Blink(this Node light)
    {
        var look = light.Need<Sprite>();
        light.Add(new Animator { First = "blinks", States = new() { ["blinks"] = new() { Loop = true, Show = t => look.Alpha = t < 0.5f ? 1 : 0 } } });
        return light;
    }
}
