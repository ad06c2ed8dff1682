namespace ZUB;

/// <summary>What an offer did: nothing, led the way to its own scene, or shows an ad that must end first.</summary>
public enum OfferReply : byte { Skipped, ShownNoAds, ShowWithAds }

/// <summary>Something that may be shown or done between two scenes, while the curtain is closed.</summary>
public interface ISceneOffer
{
    /// <summary>It has nothing to do in this build, and is never registered.</summary>
    bool IsEmpty();
    /// <summary>It is still wanted.</summary>
    bool IsValid();
    /// <summary>Higher ones are tried first.</summary>
    int priority { get; }
    OfferReply TryShow(string current_scene, string target_scene);
    IReadOnlyCollection<string>? ScenesList();
    string? OfferScene();
}
