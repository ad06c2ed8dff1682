using AirportNew.AirportEnums;

namespace AirportNew.Character;

/// <summary>A traveller with a seat of his own: his ticket has its colour.</summary>
public sealed class PassengerInPlane : ACharacterInPlane
{
    static readonly PerRun<PassengerInPlane[]> seated = new(() => [.. Enumerable.Range(0, 6).Select(i => new PassengerInPlane { _colorOfTicket = (ColorsEnum)i })]);
    /// <summary>The six who fly along. They belong to no scene, so what they got on the ground they still have in the air.</summary>
    public static IReadOnlyList<PassengerInPlane> Seated => seated.Value;

    ColorsEnum _colorOfTicket;

    public void SetColorOfTicket(ColorsEnum color) => _colorOfTicket = color;
    public ColorsEnum GetColorOfTicket() => _colorOfTicket;
}
