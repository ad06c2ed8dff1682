namespace Assets._Scripts.Menu;

/// <summary>The hall seen from outside: clear as glass, and so small that it fits into its window.</summary>
public sealed class EnterRoom1 : Component
{
    public required Node Parent;

    /// <summary>The hall with all that stands in it; the house that is hung on it later does not belong to it.</summary>
    Renderer[] looks = [];

    protected override void OnStart()
    {
        looks = [.. Node.GetAll<Renderer>(alsoInactive: true).Where(r => r is Sprite or FigureRenderer)];
        SetAlpha(0);
        Node.SetParent(Parent, stay: false);
        Node.LocalPosition = default;
        var (window, room) = (Parent.Need<Sprite>().Bounds!.Value, Get<Sprite>()!.Bounds!.Value);
        Node.Scale = new(window.Width / room.Width, window.Height / room.Height);
    }

    public void SetAlpha(float alpha)
    {
        foreach (var look in looks)
            if (look.Alive()) look.Alpha = alpha;
    }
}
