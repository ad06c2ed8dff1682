namespace ZUB;

/// <summary>Marks a hook that runs before the first scene; it changes nothing by itself.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class AwakeStaticAttribute(bool before_all) : Attribute
{
    public bool BeforeAll => before_all;
}
