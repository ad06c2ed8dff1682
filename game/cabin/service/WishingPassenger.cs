namespace Airport.Cabin;

/// <summary>A passenger with a cloud that shows one thing of the trolley.</summary>
public class WishingPassenger : SeatedPassenger
{
    /// <summary>What the cloud shows.</summary>
    public required Sprite wishSpriteRenderer;
    Node Cloud => wishSpriteRenderer.Node.Parent!;

    public TrolleyThing? Wish { get; private set; }

    public void SetWishUp(TrolleyThing thing)
    {
        Wish = thing;
        wishSpriteRenderer.Picture = thing.Picture;
    }

    public void Mumble() => personBase.StartSaying(AnimatorState.idel_sit_talk, null, "bormot");

    public void SetActiveWishCloud(bool on) => Cloud.On = on;

    /// <summary>Whoever waits for long mumbles once more, and the cloud bounces.</summary>
    public void WishAgain()
    {
        Cloud.PunchSize(0.2f, 0.8f, swings: 3);
        Mumble();
    }
}
