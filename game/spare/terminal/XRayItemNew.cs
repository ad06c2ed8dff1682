namespace ScanerController;

/// <summary>A thing on the screen of a game with a <see cref="DragGameNew"/>.</summary>
public sealed class XRayItemNew : Scaner.XRayItem;
