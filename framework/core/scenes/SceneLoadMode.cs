namespace ZUB.SceneManagement;

/// <summary>How a scene comes. A switch always puts the new one in the place of the old one, whatever is asked for.</summary>
public enum SceneLoadMode { Single, Additive }
