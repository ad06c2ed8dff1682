namespace ZUB;

/// <summary>
/// Waits until the network may be used, and tells the player why. Whoever closes the card ends the wait, so ask afterwards:
/// <c>var wait = new WaitAllowInternet(); yield return wait; if (wait.IsAllowed) …</c>
/// </summary>
/// <param name="IsStillWaitReachable">Asked in every frame: no ends the wait.</param>
/// <param name="isDisplayDialog">Asked in every frame: no hides the card, and the wait goes on.</param>
public sealed class WaitAllowInternet(Func<bool>? IsStillWaitReachable = null, Func<bool>? isDisplayDialog = null) : IEnumerator, IDisposable
{
    static readonly PerRun<bool> onlyWiFi = new();
    /// <summary>The player wants no network that may cost money. Not remembered after the run.</summary>
    public static bool isUseWiFiOnly { get => onlyWiFi.Value; set => onlyWiFi.Value = value; }

    Network? currentReachability;
    WarningPanel? panel;

    public bool IsAllowed => World.Current.Options.Platform.Network switch
    {
        Network.Local => true,
        Network.Carrier => !isUseWiFiOnly,
        _ => false,
    };

    public object? Current => null;
    public void Reset() { }

    public bool MoveNext()
    {
        var reachability = World.Current.Options.Platform.Network;
        bool wasClosed = panel is { IsOpen: false };
        if (IsAllowed || wasClosed || IsStillWaitReachable?.Invoke() == false)
        {
            HideMessage();
            return false;
        }
        // a network that only flickers shows no card
        if (reachability != currentReachability || isDisplayDialog?.Invoke() == false) HideMessage();
        else panel ??= reachability == Network.Carrier ? NetworkCards.WiFiOnly(only => isUseWiFiOnly = only) : NetworkCards.Waiting();
        currentReachability = reachability;
        return true;
    }

    public void HideMessage()
    {
        panel?.HideMessage();
        panel = null;
    }

    /// <summary>Also when whoever waits is stopped.</summary>
    public void Dispose() => HideMessage();

    public static void WarningMessageCancel() => isUseWiFiOnly = false;
}

/// <summary>Another way to write <see cref="WaitAllowInternet"/>.</summary>
public static class NetworkReachabilityHandler
{
    public static bool isUseWiFiOnly { get => WaitAllowInternet.isUseWiFiOnly; set => WaitAllowInternet.isUseWiFiOnly = value; }

    public static WaitAllowInternet WaitAllowLoading(Func<bool>? IsStillWaitReachable = null, Func<bool>? isDisplayDialog = null) => new(IsStillWaitReachable, isDisplayDialog);

    public static string LangTextWaitNetworcConnection() => WarningPanel.InRussianOr("Waiting for network connection", "Ожидание сетевого подключения");
}
