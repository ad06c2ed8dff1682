namespace Airport.Cabin;

/// <summary>A passenger with a cloud that shows one thing of the trolley.</summary>
public class WishingPassenger : SeatedPassenger
{
    /// <summary>What the cloud shows; its parent is the cloud.</summary>
    public required Sprite wishSpriteRenderer;

    public TrolleyThing? Wish { get; private set; }

    public void SetWishUp(TrolleyThing thing)
    {
        Wish = thing;
        wishSpriteRenderer.Picture = thing.Picture;
    }

    public void Mumble() => personBase.StartSaying(AnimatorState.idel_sit_talk, null, "bormot");

    public void SetActiveWishCloud(bool on) => wishSpriteRenderer.Node.Parent!.On = on;
}
