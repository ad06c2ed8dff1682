namespace Airport.Story;

/// <summary>The controller of a chapter, as the way out knows it.</summary>
public interface IStoryChapter
{
    /// <summary>A child leaves in the middle. On the normal way to the next chapter all goes on.</summary>
    void DestroyItemsDelayed() => SoundMusicController.End();
}
