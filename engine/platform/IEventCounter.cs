namespace Engine;

/// <summary>A service on the internet that counts what happens in games. Only phones have such services.</summary>
public interface IEventCounter
{
    /// <summary>The service's own event for "this screen is shown", and what it tells of the screen.</summary>
    const string ScreenView = "ScreenView", ScreenClass = "ScreenClass", ScreenName = "ScreenName";

    /// <param name="values">Texts, whole numbers and numbers; empty for an event that needs no more words.</param>
    void Send(string name, IReadOnlyDictionary<string, object> values);

    /// <summary>From now on the service keeps no record of the player or of the device.</summary>
    void KeepPrivate();
}
