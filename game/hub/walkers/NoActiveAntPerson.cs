namespace Airport;

/// <summary>Sets off with the scene and never goes into a building.</summary>
public sealed class NoActiveAntPerson : AntPerson
{
    public NoActiveAntPerson() => onTheStart = true;
    public override void OnEnterBuild() { }
}
