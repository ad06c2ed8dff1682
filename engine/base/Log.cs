using System.Collections.Concurrent;

namespace Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>One place for everything the program has to say. The program's console, tests and the developer menu listen.</summary>
public static class Log
{
    static readonly ConcurrentDictionary<string, bool> said = new();

    /// <summary>Hears every line, on the thread that wrote it.</summary>
    public static event Action<LogLevel, string>? Written;

    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warning(string text) => Write(LogLevel.Warning, text);
    public static void Error(string text) => Write(LogLevel.Error, text);
    public static void Error(string text, Exception e) => Write(LogLevel.Error, $"{text}: {e}");

    /// <summary>A warning about missing or broken content: said once, however often the content is asked for.</summary>
    public static void Once(string text)
    {
        if (said.TryAdd(text, true)) Warning(text);
    }

    static void Write(LogLevel level, string text) => Written?.Invoke(level, text);
}
