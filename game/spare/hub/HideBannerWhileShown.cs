namespace Wumpo.Aerodrama.Map;

/// <summary>An overlay that takes part in the stack of views while it is up.</summary>
public sealed class HideBannerWhileShown : OrderedSceneObject;
