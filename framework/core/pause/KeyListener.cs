/*
 * Polls a list of keys on one agent object and passes each press to the handlers of OnKeyPressed.
 * Subscribing creates the agent if needed and switches it on; losing the last handler or the last
 * key switches it off, so that it does not poll for nothing.
 */
using ZUB.SceneManagement;

namespace ZUB;

/// <summary>Tells when one of its keys goes down; silent while a scene gives way to the next.</summary>
public sealed class KeyListener : AgentObject<KeyListener>
{
    static readonly PerRun<List<Key>> keys_to_check = new(() => [Key.Escape]);
    static readonly PerRun<SafeEvent<Action<Key>>?> on_key_pressed = new();

    public static event Action<Key> OnKeyPressed
    {
        add
        {
            CheckAgent();
            on_key_pressed.Value += value;
            Instance!.Enabled = true;
        }
        remove
        {
            on_key_pressed.Value -= value;
            if (!on_key_pressed.Value && Instance is { } agent) agent.Enabled = false;
        }
    }

    /// <summary>Also listens to this key. The handler hears every key that is listened to.</summary>
    public static void AddKey(Key key, Action<Key>? on_pressed = null)
    {
        var keys = keys_to_check.Value;
        // Removing the last key had switched the agent off, so the first new key wakes it,
        // provided somebody listens.
        if (keys.Count == 0 && Instance is { } agent && (on_pressed != null || on_key_pressed.Value)) agent.Enabled = true;
        if (!keys.Contains(key)) keys.Add(key);
        if (on_pressed != null) OnKeyPressed += on_pressed;
    }

    public static void RemoveKey(Key key)
    {
        keys_to_check.Value.Remove(key);
        if (keys_to_check.Value.Count == 0 && Instance is { } agent) agent.Enabled = false;
    }

    protected override void OnWake()
    {
        if (BecomeAgent() && !on_key_pressed.Value) Enabled = false;
    }

    protected override void OnUpdate()
    {
        if (SceneLoaderBase.IsLoadingLevel() || !keys_to_check.Value.Exists(static key => World.Current.Input.Pressed(key))) return;
        // Works on a copy, since a handler may call AddKey or RemoveKey during the loop. The check
        // above spares that copy in frames without a press.
        foreach (var key in keys_to_check.Value.ToArray())
            if (World.Current.Input.Pressed(key)) on_key_pressed.Value?.Invoke(key);
    }
}
