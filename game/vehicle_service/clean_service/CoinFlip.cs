namespace Randomizer.CoinFlip;

public enum TypeParam { Int, Bool }

/// <summary>A coin that falls a little more often on its first side: 5 times in 9.</summary>
public static class CoinFlip
{
    static bool IsSecond => Chance.Below(9) > 4;

    public static T FlipCoin<T>(T first, T second) => IsSecond ? second : first;
    public static bool FlipCoin_Bool() => IsSecond;
    public static int FlipCoin_Int() => IsSecond ? 1 : 0;

    public static object? FlipCoin(TypeParam type) => type switch
    {
        TypeParam.Int => FlipCoin_Int(),
        TypeParam.Bool => FlipCoin_Bool(),
        _ => null,
    };
}
