using Engine;

namespace ZUB;

/// <summary>The message cards of a game that waits for the network: a cloud on the upper edge tells a child what is wrong.</summary>
public static class NetworkCards
{
    /// <summary>The cloud has lost its plug, and a little plane flies round until the network is back. Nobody has to wait for that: the cross goes on without.</summary>
    public static WarningPanel Waiting()
    {
        var card = WithCloud(WarningPanel.Show(NetworkReachabilityHandler.LangTextWaitNetworcConnection(), true).SetEndlessProgress(), "framework/no_internet");
        Put(card.process_indicator, -90);
        Put(card.warning_text, -8);
        card.panel?.Node.AddButton("framework/button_close", card.HideMessage, 258, 168, 0.46f, "close").Node.Add(new ButtonClickSound());
        return card.OnFadeClick(null, true);
    }

    /// <summary>There is only a network that may cost money. The box says whether it stays unused.</summary>
    public static WarningPanel WiFiOnly(Action<bool> chosen)
    {
        var card = WithCloud(WarningPanel.Show(WarningPanel.InRussianOr("Recommended to use WiFi only", "Рекомендуется использовать только сеть WiFi"), true)
            .SetToggle(WarningPanel.InRussianOr("Using WiFi only", "Использовать WiFi сеть")), "framework/wifi");
        Put(card.warning_text, 12);
        Put(card.toggle, -44);
        return card.OnAccept(() => chosen(card.toggle is { IsOn: true })).OnCancel(() => chosen(false));
    }

    /// <summary>In place of the plane that is drawn on the card.</summary>
    static WarningPanel WithCloud(WarningPanel card, string cloud)
    {
        if (card.panel?.Node is not { } paper) return card;
        paper.Need<Image>().Picture = new Picture("framework/card").Without("plane", "trail");
        paper.AddFrame("cloud", 256, 256, 0, 152).Add(new Image(cloud) { OwnSize = true, TakesTouch = false });
        return card;
    }

    static void Put(Component? part, float y)
    {
        if (part != null) part.Node.NeedFrame().Position = new(0, y);
    }
}
