using static Airport.Classic.Cues;

namespace Airport.Classic;

/// <summary>On the way of a family member: the first contact sends it up the stairs, every later one lets it walk on.</summary>
public sealed class TriggerCol1 : Component, ITrigger
{
    int counter;
    string? nameOfCharacter;

    protected override void OnWake() => nameOfCharacter = Node.Children.FirstOrDefault()?.Name;

    public void OnEnter(Collider other) => LogicOfCheck();

    public void LogicOfCheck()
    {
        string? who = nameOfCharacter switch
        {
            "Kavuk" => "KavukChangeState", "Loffa" => "LoffaChangeState", "WumpoMama" => "MamaChangeState", "WumpoPapa" => "PapaChangeState",
            _ => null,
        };
        if (who == null) return;
        Raise(who, counter++ == 0 ? "MoveUpstairsState" : "MoveState");
    }
}
