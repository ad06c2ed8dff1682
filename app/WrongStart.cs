namespace Airport.App;

/// <summary>The program cannot do what it was asked for; the message says why, in one line.</summary>
public sealed class WrongStart(string message) : Exception(message);
