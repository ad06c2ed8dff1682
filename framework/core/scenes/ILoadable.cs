namespace ZUB;

/// <summary>Work that the next change of scene waits for.</summary>
public interface ILoadable : IEnumerable, IDisposable
{
    string identifier { get; }
    bool isDone { get; }
    /// <summary>0 to 1.</summary>
    float progress { get; }
    /// <summary>How much of a download is here, as a text; null or empty when there is nothing to tell.</summary>
    string? GetProgressBytesString();
}
