/*
 * Wraps a caught exception so that Log can write a prefix, type and message, while trace, source
 * and data still come from the wrapped one.
 */
namespace ZUB;

/// <summary>An exception that was caught, with a word on who caught it.</summary>
public sealed class CatchedException(string prefix, Exception e) : Exception($"{prefix} {e.GetType().Name} - {e.Message}")
{
    public readonly Exception e = e;

    /// <summary>
    /// An exception that was never thrown has no trace; only the closing marks remain.
    /// </summary>
    public override string? StackTrace => e.StackTrace?.Replace(" (at <00000000000000000000000000000000>:0)", "") + "\n^^^";
    public override string? Source { get => e.Source; set => e.Source = value; }
    public override IDictionary Data => e.Data;

    public static void Log(string prefix, Exception e)
    {
        var caught = new CatchedException(prefix, e);
        Engine.Log.Error(caught.Message + "\n" + caught.StackTrace);
    }
}
