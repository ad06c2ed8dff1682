namespace Tests;

/// <summary>A counting service as a phone has it: it remembers what it was sent, or refuses.</summary>
sealed class Counter : IEventCounter
{
    public readonly List<string> Sent = [];
    public bool Refuses, IsPrivate;

    public void Send(string name, IReadOnlyDictionary<string, object> values)
    {
        if (Refuses) throw new IOException("the service does not answer");
        Sent.Add(string.Join(' ', values.Select(v => $"{v.Key}={v.Value}({v.Value.GetType().Name})").Prepend(name)));
    }

    public void KeepPrivate() => IsPrivate = true;
}

/// <summary>A service for remote values, on a thread that knows nothing of the game: it answers late, or finds no network, and keeps what it had.</summary>
sealed class RemoteValues : IRemoteValues
{
    public readonly Dictionary<string, string> Old = [], Fresh = [];
    public bool IsOffline;
    /// <summary>Set when the service may answer.</summary>
    public readonly ManualResetEventSlim MayAnswer = new(true);
    volatile Dictionary<string, string> now = [];

    public void Activate(Action done) => Answer(Old, done);
    public void Fetch(Action done) => Answer(IsOffline ? now : Fresh, done);
    public string? Get(string key) => now.GetValueOrDefault(key);

    void Answer(Dictionary<string, string> values, Action done) => new Thread(() =>
    {
        if (values == Fresh) MayAnswer.Wait();
        if (!IsOffline || values == Old) now = values;
        done();
    }) { IsBackground = true }.UnsafeStart();
}

static class Patience
{
    /// <summary>Plays on until another thread has done its part. That takes real time, while a game under test flies by.</summary>
    public static bool Soon(this Finger finger, Func<bool> condition)
    {
        for (int i = 0; i < 5000 && !condition(); i++)
        {
            finger.Wait(0.01);
            Thread.Sleep(1);
        }
        return condition();
    }
}

/// <summary>A phone whose store shows its cards, has none, throws, or never says a word.</summary>
sealed class Phone : Platform
{
    public string Store = "has none";

    public override void AskForRating(Action<bool> done)
    {
        if (Store == "throws") throw new InvalidOperationException("the store is shut");
        if (Store == "is silent") return;
        new Thread(() =>
        {
            done(Store.StartsWith("shows"));
            if (Store == "shows twice") done(true);
        }) { IsBackground = true }.UnsafeStart();
    }

    public override void CheckForUpdate(IAppUpdateListener listener)
    {
        if (Store == "throws") throw new InvalidOperationException("the store is shut");
        if (Store == "loads and stops")
        {
            listener.onBeginLoadAppUpdate(2000);
            listener.onLoadProgressAppUpdated(500);
        }
        else if (Store != "is silent") listener.onSkippedAppUpdate();
    }
}
