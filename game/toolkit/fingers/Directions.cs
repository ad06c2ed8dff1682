/*
 * Names ways to turn and to move; unset fields mean Clockwise and Forward.
 */
namespace Directions;

public enum RotationType { Clockwise, Counterclockwise }
public enum DirectionType { Forward, Backward }
