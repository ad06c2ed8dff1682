using Airport.Cabin;
using AirportNew.AirportEnums.FeedPassengersMiniGameEnum;

namespace Airport.Feeding;

/// <summary>The three foods on the trolley. While the stewardess tells about them, a cloud over her shows them, too.</summary>
public sealed class FP_FoodController : Component
{
    const float fading = 0.3f;

    /// <summary>In the order of their names.</summary>
    static readonly string[] _products =
        ["cola", "apple_red", "banana", "bread", "cheese", "corn", "ham", "pear", "baked_potato", "salad", "sausage", "water_glass"];

    /// <summary>Holds the foods on the trolley.</summary>
    public required AlphaGroup foods;
    public required Sprite[] _spriteRenderersOnTable, _foodsSpritesRends;
    public required FloatingSign _cloudOnTable;

    public IReadOnlyList<FP_ProductsEnum> OnTrolley { get; private set; } = [];

    public static Picture PictureOf(FP_ProductsEnum product) => "things/" + _products[(int)product - 1];

    static FP_ProductsEnum[] Mix(Func<FP_ProductsEnum, bool> which)
    {
        FP_ProductsEnum[] all = [.. Enum.GetValues<FP_ProductsEnum>().Where(p => p != FP_ProductsEnum.UNDETERMINED && which(p))];
        Chance.Shuffle(all);
        return all;
    }

    public void ChangeFoods()
    {
        OnTrolley = Mix(_ => true)[.._spriteRenderersOnTable.Length];
        for (int i = 0; i < OnTrolley.Count; i++) _spriteRenderersOnTable[i].Picture = _foodsSpritesRends[i].Picture = PictureOf(OnTrolley[i]);
    }

    public Tween ShowProductsOnTrolley() => foods.FadeTo(1, fading);
    public Tween FadeProductsOnTrolley() => foods.FadeTo(0, fading);

    /// <summary>All three are wished for, one of them twice. The others want what she does not have, and never water.</summary>
    public FP_ProductsEnum[] DealWishes(int passengers)
    {
        FP_ProductsEnum[] wishes = [.. OnTrolley, Chance.Of(OnTrolley), .. Mix(p => !OnTrolley.Contains(p) && p != FP_ProductsEnum.WATER)];
        wishes = [.. Enumerable.Range(0, passengers).Select(i => wishes[i % wishes.Length])];
        Chance.Shuffle(wishes);
        return wishes;
    }
}
