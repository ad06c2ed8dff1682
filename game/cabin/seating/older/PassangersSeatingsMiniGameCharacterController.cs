using Airport.Cabin;
using AirportNew.AirportEnums;
using AirportNew.AirportEnums.States;
using AirportNew.Character;
using AirportNew.CommonAbstractClasses;
using AirportNew.CommonInterfaces;
using ZUB.Audio;

namespace Airport.Seating;

/// <summary>Leads one traveller after another from the door to the own seat. Its steps belong to the chains of the level.</summary>
public sealed class PassangersSeatingsMiniGameCharacterController : ABaseController, IAwakable
{
    /// <summary>Units a second.</summary>
    const float _speedOfMove = 5, _speedOfMoveToJump = 4;
    /// <summary>So many throw their bags straight up. The others hold them high for a while, and throw in a curve.</summary>
    const int straight = 2;

    /// <summary>Who is not aboard yet.</summary>
    public required List<PassengerInPlane> _passengers;
    /// <summary>They know their seats: these come first, and nobody has to show them anything.</summary>
    public Passanger[] _passengersWithoutActions = [];
    /// <summary>By the numbers of the travellers.</summary>
    public required Chair[] chairs;
    /// <summary>Everybody stops here and waits to be told the seat.</summary>
    public required Node entryPoint;

    readonly List<PassengerInPlane> seated = [];
    PassengerInPlane _currentPas = null!;
    Node _positFromThrow = null!;
    PlayingSound? steps;
    int throws;

    SeatingGamePassenger Things => _currentPas.Node.Need<SeatingGamePassenger>();
    Chair OwnChair => chairs[(int)_currentPas.personType];

    public void OnAwake()
    {
        foreach (var passenger in _passengers)
        {
            passenger.SetColorOfTicket(chairs[(int)passenger.personType].GetColor());
            passenger.Node.Need<SeatingGamePassenger>().Init(passenger.GetColorOfTicket().Seen());
        }
    }

    public PassengerInPlane GetCurrentPassenger() => _currentPas;
    public bool KnowsSeat(PassengerInPlane passenger) => _passengersWithoutActions.Contains(passenger.personType);
    public int GetCountOfPassengers() => _passengers.Count;
    /// <param name="shelf">It goes there.</param>
    public void SetPositionToGoToThrowBag(Node shelf) => _positFromThrow = shelf;

    public float MovePassangerFromSceren()
    {
        _currentPas = _passengers.Find(KnowsSeat) ?? Chance.Of(_passengers);
        _passengers.Remove(_currentPas);
        _currentPas.Node.On = true;
        _currentPas.ChangeSortingLevel(SortingSalonLevelEnum.Character_FG);
        return Walk(entryPoint.Place, _speedOfMove);
    }

    public float FadeTicketFromCurrentCharacter()
    {
        Things.GetRidOfTicket();
        return 0.2f;
    }

    public float MovePassengerToThrowPlace() =>
        Walk(_currentPas.Node.Place with { X = _positFromThrow.Place.X - (throws < straight ? 0 : 0.5f) }, _speedOfMove);

    public float ThrowLuggage()
    {
        if (throws++ < straight)
        {
            _currentPas.ChangeStateBehaviour(StateEnum.THROW_VERTICAL_STATE);
            Things.ThrowBag(_positFromThrow, delay: 0.28f);
            return 1;
        }
        _currentPas.ChangeStateBehaviour(StateEnum.THROW_CURVE_STATE);
        After(0.85f, () => Things.ThrowBag(_positFromThrow, delay: 0.45f));
        return 2;
    }

    public float MovePassangerToHisPlace() => Walk(OwnChair.way[0].Place, _speedOfMove, goesOn: true);
    public float MovePassangerCloseToChairBeforeJump() => Walk(OwnChair.way[1].Place, _speedOfMoveToJump);

    public float JumpProcess()
    {
        _currentPas.ChangeStateBehaviour(StateEnum.SEAT_PROCESS_STATE);
        Things.SitDown(OwnChair.seat);
        seated.Add(_currentPas);
        return 0.7f;
    }

    public float BeGlad()
    {
        foreach (var passenger in seated) passenger.Node.Add(new SeatedPassenger { personBase = passenger }).Do(AnimatorState.joy_sit);
        return 0;
    }

    /// <param name="goesOn">The next step is a walk, too: nobody stops in between.</param>
    float Walk(Vector2 goal, float speed, bool goesOn = false)
    {
        steps ??= AudioController.PlaySound("shagi", loop: true);
        float seconds = Vector2.Distance(_currentPas.Node.Place, goal) / speed;
        _currentPas.GetPersonMovement().CheckDirection(new(goal, 0));
        _currentPas.ChangeStateBehaviour(StateEnum.MOVE_STATE);
        _currentPas.Move(seconds, new(goal, 0), goesOn ? null : Arrive);
        return seconds;
    }

    void Arrive()
    {
        steps?.Stop();
        steps = null;
        _currentPas.ChangeStateBehaviour(StateEnum.IDLE_STATE);
    }
}
