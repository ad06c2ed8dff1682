using ZUB.Utility;

namespace ZUB.ADS;

/// <summary>The maker's own advertisement.</summary>
/// <param name="destinationURL">Empty: there is no page behind it.</param>
/// <param name="imageURL">A picture of the game.</param>
public sealed record HouseAd(string headline, string adText, string destinationURL, string imageURL);

/// <summary>Gives the phone the one house advertisement that comes with the game, for moments when nobody else has any.</summary>
public static class LastPageAd
{
    /// <summary>In the player's language.</summary>
    public static HouseAd Content => new(LocalizationManager.GetString("house_ad_headline"), LocalizationManager.GetString("house_ad_text"),
        ZUBSettings.settings.house_ad_url, "framework/house_ad");

    public static void Init(AdMediation manager)
    {
        manager.UseHouseAd(Content);
        ZUBDebug.ADS.Log("Last Page Ad init");
    }
}
