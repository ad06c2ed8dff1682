namespace Airport;

/// <summary>The second picture of the chest, on the album: it does what the chest on the field does, and a tap opens it, too.</summary>
public sealed class PlaySunduck : Component, IClick
{
    public required Animator box;
    public required timBOtak.Components.Panel album;

    protected override void OnEnable() => box.Play(AwardController.instance is { trigerClisk: false } ? AwardController.rocks : AwardController.sleeps);

    public void OnClick(Touch touch)
    {
        AudioController.PlaySound("tap_bag");
        if (AwardController.instance is { trigerClisk: false } chest)
        {
            chest.ClickBoxTwo();
            album.Hide();       // its coins rain into the counter behind
        }
        else Node.PunchSize(0.08f, 0.6f, swings: 3);
    }
}
