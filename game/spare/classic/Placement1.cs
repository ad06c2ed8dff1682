namespace Assets._Scripts.All;

/// <summary>Spreads the pictures that hang on it over the width of the view, unless they are wider together.</summary>
public sealed class Placement1 : Component
{
    /// <summary>Stays free at each side, in units.</summary>
    public float Offset;
    Sprite[] _childs = [];

    protected override void OnStart()
    {
        _childs = [.. Node.Children.Select(child => child.Need<Sprite>())];
        float room = -2 * Camera.Main!.View.Left - 2 * Offset, width = _childs.Sum(sprite => sprite.Bounds!.Value.Width);
        if (width > room) return;
        foreach (var child in Node.Children)
            child.LocalPosition = new(child.LocalPosition.X * room / width, child.LocalPosition.Y, 0);
    }
}

/// <summary>Moves a thing to an edge of the view when it wakes. The camera looks at (0, 0).</summary>
public sealed class Border1 : Component
{
    public enum BorderSide
    {
        Left, Right,
        /// <summary>The lower left corner.</summary>
        Center,
        Top,
        /// <summary>Beyond the edge, as far as the thing stood from <see cref="Delta"/>.</summary>
        LeftOffScene,
        /// <inheritdoc cref="LeftOffScene"/>
        RightOffScene,
    }

    public BorderSide Side;
    public Node? Delta;
    public bool Redy { get; private set; }

    protected override void OnWake()
    {
        var corner = new Vector2(Camera.Main!.View.Left, Camera.Main.View.Bottom);
        var place = Node.Place;
        float Away() => Math.Abs(place.X - Delta!.Place.X);
        Node.Place = Side switch
        {
            BorderSide.Left => place with { X = corner.X },
            BorderSide.Right => place with { X = -corner.X },
            BorderSide.Center => corner,
            BorderSide.Top => place with { Y = -corner.Y },
            BorderSide.LeftOffScene => place with { X = corner.X - Away() },
            BorderSide.RightOffScene => place with { X = Away() - corner.X },
            _ => place,
        };
        Redy = true;
    }
}
