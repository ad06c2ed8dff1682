namespace Airport.Cabin;

/// <summary>Two neighbours, where the stewardess stops for them, and where the view is then.</summary>
public sealed record PairOfSeats<T>(Node Stop, float ViewX, T[] People);
