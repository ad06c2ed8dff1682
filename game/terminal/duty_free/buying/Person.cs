namespace Korvo.DutyFree.Buying;

/// <summary>A customer. Whoever has chosen hears no more of what other fingers tap.</summary>
public sealed class Person : Component
{
    public bool IsThingBought;
}
