namespace AirportNew.AirportEnums;

/// <summary>Colours of seats, tickets and shelves in the cabin.</summary>
public enum ColorsEnum { ORANGE, YELLOW, GREEN, BLUE_LIGHT, BLUE_DARK, VIOLET, BLACK, GRAY }
