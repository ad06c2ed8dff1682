namespace Brask.Extenders;

public enum Axis3DNew { X, Y, Z }
public enum DirectionNew { Right, Left, Up, Down, Back, Forward }
