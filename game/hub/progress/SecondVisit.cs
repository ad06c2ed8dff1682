namespace Airport;

/// <summary>
/// A scene that is played twice in one game: it leads to another scene, and when that one comes back to it the game goes
/// on. A saved key tells the second visit from the first.
/// </summary>
public sealed class SecondVisit(string key)
{
    static readonly string[] all =
    [
        Fleximo4Parameters.SM_SCENE_ENTERED_SECOND_TIME, Fleximo4Parameters.PREFLIGHT_SCENE_ENTERED_SECOND_TIME,
        Fleximo4Parameters.IS_SECURITY_SECOND_SCENE, Fleximo4Parameters.IS_PREFLIGHT_INSPECTION_SECOND_SCENE,
    ];

    /// <summary>Who begins to play, or is on the field, has left those games, perhaps by closing the window in the middle.</summary>
    [StartUp(StartPhase.BeforeFirstScene)]
    public static void ForgetAll() { foreach (string key in all) World.Current.Saved.Set(key, 0); }

    /// <summary>To be asked once, as the scene starts. However it is left, the next visit is a first one again.</summary>
    public bool Begins()
    {
        bool second = World.Current.Saved.GetInt(key) == 1;
        World.Current.Saved.Set(key, 0);
        return second;
    }

    /// <summary>The scene in between opens now. Who leaves that one for the map begins anew: the map forgets all of this.</summary>
    public void Expect() => World.Current.Saved.Set(key, 1);
}
