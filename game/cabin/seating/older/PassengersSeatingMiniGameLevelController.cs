using System.Collections;
using Airport.Cabin;
using AirportNew.AirportEnums;
using Engine;

namespace Airport.Seating;

/// <summary>
/// The older boarding: all seats can be tapped, and a wrong one is answered. Who sits where, and in which colour, is handed
/// on to the other games on board.
/// </summary>
public sealed class PassengersSeatingMiniGameLevelController() : SeatingGame(SeatingScene.Card with { Finger = FingerRule.OneByOne, SetsHint = false })
{
    /// <summary>So many throw their bags straight up. The others hold them high for a while, and throw in a curve.</summary>
    const int straight = 2;

    public required Camera view;
    /// <summary>Small pale tickets on the edge of the shelves, each over its seat.</summary>
    public required Sprite[] _labels;
    /// <summary>They drift by behind the windows.</summary>
    public required Node[] _listOfClouds;

    protected override void OnStart()
    {
        base.OnStart();
        CroossSceneData.Clear();
        for (int i = 0; i < places.Length; i++)
        {
            var color = places[i].SeatColor;
            CroossSceneData.AddData(new(i, Enum.GetValues<ColorsEnum>().First(c => c.Seen() == color)));
            _labels[i].Picture = SeatColorHelper.Ticket(color);
            places[i].OnTap.Add(this, CheckSeat);
        }
        for (int i = 0; i < _listOfClouds.Length; i++) _listOfClouds[i].MoveXTo(11.68f, 60.5f + 2 * i).With(Eases.Linear).Loop();
    }

    void CheckSeat(Place place)
    {
        if (Wanted == null) return;
        if (place == Wanted) place.Ticket.Use();
        else stewardess.SayAtOnce("sds-13");
    }

    protected override IEnumerator StowBag(SeatingGamePassenger passenger, Node shelf, int turn)
    {
        if (turn < straight)
        {
            yield return base.StowBag(passenger, shelf, turn);
            yield break;
        }
        yield return passenger.WalkUnder(shelf, before: 0.5f);
        After(0.85f, () => passenger.ThrowBag(shelf, delay: 0.45f));
        yield return passenger.personBase.Do("throw_curve");
    }

    protected override IEnumerator SayGoodbye()
    {
        view.Node.MoveXTo(0, 1);
        return base.SayGoodbye();
    }
}
