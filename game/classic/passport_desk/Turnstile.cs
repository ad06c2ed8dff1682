namespace Airport.Classic.PassportDesk;

/// <summary>Green while somebody goes through; its bars turn along.</summary>
public sealed class Turnstile : Component
{
    const float width = 3.4f;

    public required Character1[] family;
    public required Node arm;
    public required Picture closed, open;

    protected override void OnUpdate()
    {
        // how far through: 0 to 1
        float passed = family.Select(member => (member.Node.Place.X - Node.Place.X) / width + 0.5f).FirstOrDefault(share => share is > 0 and < 1);
        Node.Need<Sprite>().Picture = passed > 0 ? open : closed;
        arm.LocalAngle = -360 * passed;
    }
}
