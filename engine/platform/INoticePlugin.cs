namespace Engine;

/// <summary>The part of a phone that shows reminders, also while the game is closed.</summary>
public interface INoticePlugin
{
    /// <param name="method">One of the names that the phone's side knows, such as "initNotification".</param>
    /// <returns>null for a method that tells nothing.</returns>
    string? Call(string method, params object[] arguments);
}
