namespace Airport.Seating;

/// <summary>The newest boarding: a ticket card rings over one seat at a time, so nothing can go wrong.</summary>
public sealed class GamePassengerSeatsController() : SeatingGame(SeatingScene.Card);
