namespace ZUB.Localization;

/// <summary>One text and the key by which it is asked for.</summary>
public sealed record LocalTextData(string key, string text);
