namespace ZUB;

/// <summary>The message cards of a game that waits for the network: a cloud on the upper edge tells a child what is wrong.</summary>
public static class NetworkCards
{
    const string noInternet = "framework/no_internet";

    /// <summary>The cloud has lost its plug, and a little plane flies round until the network is back. Nobody has to wait for that: the cross goes on without.</summary>
    public static WarningPanel Waiting()
    {
        var card = WithCloud(WarningPanel.Show(NetworkReachabilityHandler.LangTextWaitNetworcConnection(), true).SetEndlessProgress(), noInternet);
        Put(card.process_indicator, -90);
        Put(card.warning_text, -8);
        return WithCross(card);
    }

    /// <summary>Something cannot be had now. The plug blinks; a tap on it or on the round arrow tries again, the cross leaves it.</summary>
    public static WarningPanel Offline(Action? again, bool layer_above_fade = true, bool isOrderedView = true)
    {
        string[] plug = ["cable", "plug", "socket"];
        var card = WarningPanel.Show(layer_above_fade, isOrderedView).SetImage(new Picture(noInternet).Only(plug), true).OnAccept(again);
        WithCloud(card, new Picture(noInternet).Without(plug), 1.2f);
        if (card.image?.Node.NeedFrame() is { } frame) (frame.Position, frame.Size) = (new(0, 152), new(1.2f * 256));
        if (card.accept_button?.Node is { } arrow)
        {
            arrow.Need<Image>().Picture = "framework/button_again";
            arrow.NeedFrame().Size = new(150);
            Put(card.accept_button, -82);
        }
        return WithCross(card);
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
    static WarningPanel WithCloud(WarningPanel card, Picture cloud, float size = 1)
    {
        if (card.panel?.Node is not { } paper) return card;
        paper.Need<Image>().Picture = new Picture("framework/card").Without("plane", "trail");
        paper.AddFrame("cloud", 256 * size, 256 * size, 0, 152).Add(new Image(cloud) { TakesTouch = false });
        return card;
    }

    /// <summary>Nobody has to wait for ever: the cross, or a tap beside the card, goes on without the network.</summary>
    static WarningPanel WithCross(WarningPanel card)
    {
        card.panel?.Node.AddButton("framework/button_close", card.HideMessage, 258, 168, 0.46f, "close").Node.Add(new ButtonClickSound());
        return card.OnFadeClick(null, true);
    }

    static void Put(Component? part, float y)
    {
        if (part != null) part.Node.NeedFrame().Position = new(0, y);
    }
}
