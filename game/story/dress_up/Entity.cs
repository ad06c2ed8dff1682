public enum EntityPart { Head, Body, Leg, Hand }

/// <summary>A piece of clothing in the shop. Its picture is drawn where it sits on its wearer.</summary>
public sealed class Entity : Component
{
    public required EntityPart currentPart;
    /// <summary>Whom it fits.</summary>
    public required PlayerType fits;
    /// <summary>Somebody wishes for it.</summary>
    public bool reserved;
    public bool isWantedEntityGotten;
}
