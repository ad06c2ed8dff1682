using AirportNew.AirportEnums.States;
using AirportNew.Character;
using AirportNew.StatesOfCharacter;

namespace AirportNew.AirportEnums.States
{
    public enum StateEnum
    {
        IDLE_STATE, MOVE_STATE, TAKE_ITEM_STATE, IDLE_TALK_STATE, JOY_STATE, JOY_RUN_STATE, IDLE_SEAT_STATE, SEAT_TALK_STATE,
        SEAT_PROCESS_STATE, SEAT_SLOW_PROCESS_STATE, THROW_CURVE_STATE, THROW_VERTICAL_STATE, BECOME_SAD,
    }
}

namespace AirportNew.StatesOfCharacter
{
    /// <summary>Whoever enters it gets a trigger of the animator. Again, too.</summary>
    public abstract class AState(string trigger)
    {
        protected ACharacter characherUnit = null!;

        public void Enter(ACharacter character)
        {
            characherUnit = character;
            Enter();
        }

        public void Enter() => characherUnit.GetAnimator().Trigger(trigger);
    }

    public sealed class IdleState() : AState("Idle");
    public sealed class MoveState() : AState("Move");
    public sealed class TakeState() : AState("Take");
    public sealed class IdleTalkState() : AState("Talk");
    public sealed class JoyIdleState() : AState("Joy");
    public sealed class JoyRunState() : AState("JoyRun");
    public sealed class IdleSeatState() : AState("Seat");
    public sealed class SeatTalkState() : AState("SeatTalk");
    public sealed class SeatProcessState() : AState("SeatCommon");
    public sealed class SeatSlowProcessState() : AState("SlowSeat");
    public sealed class ThrowCurveState() : AState("ThrowCurve");
    public sealed class ThrowVerticalState() : AState("VerticalThrow");
    public sealed class BecomeSadState() : AState("BecomeSad");
}

namespace AirportNew.HelperScriptsCommonToAllGameScenes
{
    /// <summary>Which state a character is in.</summary>
    public sealed class StateController(ACharacter character)
    {
        readonly Dictionary<StateEnum, AState> statesCollection = [];
        public AState? currentState { get; private set; }

        public StateController(StateEnum state, ACharacter character) : this(character) => ChangeState(state);

        public void ChangeState(StateEnum state)
        {
            if (statesCollection.TryGetValue(state, out var known)) (currentState = known).Enter();
            else currentState = Create(state);
        }

        /// <summary>Enters a state for the first time; null for a number that is none.</summary>
        public AState? Create(StateEnum state)
        {
            AState? made = state switch
            {
                StateEnum.IDLE_STATE => new IdleState(),
                StateEnum.MOVE_STATE => new MoveState(),
                StateEnum.TAKE_ITEM_STATE => new TakeState(),
                StateEnum.IDLE_TALK_STATE => new IdleTalkState(),
                StateEnum.JOY_STATE => new JoyIdleState(),
                StateEnum.JOY_RUN_STATE => new JoyRunState(),
                StateEnum.IDLE_SEAT_STATE => new IdleSeatState(),
                StateEnum.SEAT_TALK_STATE => new SeatTalkState(),
                StateEnum.SEAT_PROCESS_STATE => new SeatProcessState(),
                StateEnum.SEAT_SLOW_PROCESS_STATE => new SeatSlowProcessState(),
                StateEnum.THROW_CURVE_STATE => new ThrowCurveState(),
                StateEnum.THROW_VERTICAL_STATE => new ThrowVerticalState(),
                StateEnum.BECOME_SAD => new BecomeSadState(),
                _ => null,
            };
            if (made == null) return null;
            statesCollection[state] = made;
            made.Enter(character);
            return made;
        }

        public bool IsState(StateEnum state) => statesCollection.ContainsKey(state);
        public void ClearStates() => statesCollection.Clear();
    }

    static class StateMovements
    {
        /// <summary>What a person does at each trigger.</summary>
        public static Animator AddStates(this PersonBase person)
        {
            var moves = person.GetPersonAnimator();
            var animator = new Animator
            {
                States = new()
                {
                    ["Idle"] = On("Idle1"),
                    ["Move"] = On(person.GetWalkAnimatorState().ToString()),
                    ["Take"] = Once("take_passport", 0.8f, "Idle"),
                    ["Talk"] = On("idle_talk"),
                    ["Joy"] = On("joy"),
                    ["JoyRun"] = On("SpecRun"),
                    ["Seat"] = On("idel_sit"),
                    ["SeatTalk"] = On("idel_sit_talk"),
                    ["SeatCommon"] = Once("hop_on_skiff", 0.7f, "Seat"),
                    ["SlowSeat"] = Once("hop_on_skiff", 1.4f, "Seat"),
                    ["ThrowCurve"] = Once("throw_curve", 2, "Idle"),
                    ["VerticalThrow"] = Once("throw_bag", 1, "Idle"),
                    ["BecomeSad"] = Once("sad_1", 2.5f, "Idle"),
                },
            };
            foreach (string trigger in animator.States.Keys) animator.On(trigger, trigger);
            return person.Node.Add(animator);

            AnimatedState On(string movement) => new() { Loop = true, OnEnter = () => moves.SwitchAnimation(movement) };
            AnimatedState Once(string movement, float seconds, string next) => new() { Seconds = seconds, Next = next, OnEnter = () => moves.SwitchAnimation(movement, false) };
        }
    }
}
