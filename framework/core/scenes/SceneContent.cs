namespace ZUB;

/// <summary>The generations of scenes. Some names have a build in more than one of them.</summary>
public enum ContentSet { Newest, Story, Cabin, Classic, Developer }

/// <summary>
/// Marks a <see cref="SceneBuilder"/>: which scene it builds, and for which set. The set "Developer" holds rooms to
/// try things out; players never get there.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SceneContentAttribute(string scene) : Attribute
{
    public SceneContentAttribute(Scenes scene) : this(scene.ToString()) { }

    public string Scene => scene;
    public ContentSet Set { get; init; }
    /// <summary>In a run for its set the signs of the map open this scene in place of another, whose game it is under an older name.</summary>
    public Scenes InPlaceOf { get; init; }
    /// <summary>The folder of the scene below <c>game/</c>; its <c>art/</c> holds the pictures that only it shows.</summary>
    public string Folder { get; init; } = "";
}
