namespace Airport;

/// <summary>Small things in a large picture that a child may find.</summary>
static class Details
{
    /// <summary>
    /// Shows one group of a large picture by itself, where the artist has drawn it, and lets it hop under a finger:
    /// <code>var room = Picture("room", hall.Without("cat"));
    /// room.AddDetail("cat", hall, "meow");</code>
    /// </summary>
    public static Node AddDetail(this Node room, string group, Picture whole, string sound = "tap_bag", int order = 0)
    {
        var detail = room.AddChild(group);
        var look = detail.AddChild("look").Add(new Sprite(whole.Only(group)) { Order = order });
        // it stands on its foot, so that it hops without leaving the ground
        var shape = look.Bounds!.Value;
        Vector2 foot = new((shape.Left + shape.Right) / 2, shape.Bottom);
        (detail.LocalPosition, look.Node.LocalPosition) = (new(foot, 0), new(-foot, 0));
        detail.Add(new Collider { Centre = new(0, shape.Height / 2), Size = new(shape.Width, shape.Height) });
        detail.Add(new AnswersTap { sound = sound });
        return detail;
    }

    /// <summary>Rocks now and then, so that a child notices it.</summary>
    public static Node Stirs(this Node detail, float every = 5)
    {
        detail.Add(new Stirring { every = every });
        return detail;
    }

    sealed class Stirring : Component
    {
        public float every;

        protected override void OnStart() => Run(Stir());

        System.Collections.IEnumerator Stir()
        {
            while (true)
            {
                yield return every;
                Node.PunchAngle(5, 1.2f, swings: 4);
            }
        }
    }
}
