namespace Engine;

/// <summary>Values that a service on the internet keeps for a game, such as prices. Only phones ask for any.</summary>
public interface IRemoteValues
{
    /// <summary>What an earlier run fetched holds from now on. Calls back on any thread, also when there was nothing.</summary>
    void Activate(Action done);

    /// <summary>Fetches fresh values, which then hold. Calls back on any thread, also when it failed.</summary>
    void Fetch(Action done);

    /// <summary>null: there is no such value.</summary>
    string? Get(string key);
}
