namespace ZUB;

/// <summary>Hands reminders to the phone. Once it has failed, it is left alone until the next start.</summary>
sealed class AndroidNotification(INoticePlugin plugin) : INativeNotification
{
    const string obsolete = "ObsoleteNotifications";

    bool valid_class = true;

    public void CancelById(int id) => Call("cancelNotificationById", id);
    public void CancelAllNotifications() => Call("cancelAllNotification");
    public void RestorePausedNotifications() => Call("restoreNotifications");
    public string? GetLaunchIntent() => Call("getLastIntentContent");
    public string? GetAllNotifications() => Call("getAllSavedNotificationsString");
    public void CancelObsoleteNotifications() => Call("cancelObsoleteNotifications");

    public void InitNotification(NativeNotifications.Builder builder)
    {
        // an older version of the game may have left some behind
        var saved = World.Current.Saved;
        if (saved.GetInt(obsolete) != 1)
        {
            saved.Set(obsolete, 1);
            CancelObsoleteNotifications();
        }
        Call("initNotification", builder.ToJson());
    }

    string? Call(string method, params object[] arguments)
    {
        if (!valid_class) return null;
        try { return plugin.Call(method, arguments); }
        catch (Exception e)
        {
            Log.Error($"NativeNotifications: Exeption in method {method} with {arguments.Length} args\n", e);
            valid_class = false;
            return null;
        }
    }
}
