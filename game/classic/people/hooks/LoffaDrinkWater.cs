namespace Airport.Classic;

/// <summary>Loffa takes her bottle and drinks it up.</summary>
public sealed class LoffaDrinkWater : StateHook
{
    public override void OnStateEnter() => AudioController.PlaySound("Vumpo vzala bytulky");
    public override void OnStateExit() => AudioController.PlaySound("Vumpo piet");
}
