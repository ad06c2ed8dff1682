namespace ScanerController;

/// <summary>Tells the games of this kit what a finger does.</summary>
public sealed class InputManagerNew : InputManager;
