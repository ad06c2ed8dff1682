using Airport.Cabin;
using AirportNew.AirportEnums.FeedPassengersMiniGameEnum;

namespace Airport.Feeding;

/// <summary>A seat at the older lunch. Who sits there dreams of some food; the child taps him once in each round, or leaves him.</summary>
public sealed class FP_ClickElement : Component, IPress
{
    public required SeatedPassenger passenger;
    public required FP_CloudPromptObject cloud;
    /// <summary>Here a hand hides no face.</summary>
    public required Node lap;
    /// <summary>The thumbs beside the face.</summary>
    public required Node like, disLike;

    public readonly Signal<FP_ClickElement> OnTap = new();
    public FP_ProductsEnum Wish { get; private set; }
    public bool IsCanClick { get; private set; }

    protected override void OnStart()
    {
        cloud.OnTap.Add(this, Tap);
        ChangeIsCanClik(false);
    }

    public void SetWish(FP_ProductsEnum product)
    {
        Wish = product;
        cloud._wishItem.Picture = FP_FoodController.PictureOf(product);
        cloud.Node.On = true;
        ChangeIsCanClik(true);
    }

    /// <summary>While a tap on the seat means nothing it reaches the passenger, who laughs.</summary>
    public void ChangeIsCanClik(bool on) => Node.Need<Collider>().Enabled = IsCanClick = on;

    public void OnPress(Touch touch) => Tap();

    void Tap()
    {
        if (!IsCanClick) return;
        ChangeIsCanClik(false);
        cloud.Use();
        OnTap.Raise(this);
    }

    public void ShowLike() => Answer(AnimatorState.joy_sit, like, 1.6f);
    public void ShowDisLike() => Answer(AnimatorState.sadness, disLike, -0.94f);

    /// <summary>The thumb floats to a height, and is put back.</summary>
    void Answer(AnimatorState movement, Node thumb, float height)
    {
        passenger.Do(movement);
        var start = thumb.Place;
        thumb.On = true;
        thumb.MoveYTo(height, 1.4f).After(0.3f).OnDone(() => (thumb.On, thumb.Place) = (false, start));
    }
}
