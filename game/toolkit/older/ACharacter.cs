using AirportNew.AirportEnums;
using AirportNew.AirportEnums.States;
using AirportNew.CommonInterfaces;
using AirportNew.HelperScriptsCommonToAllGameScenes;

namespace AirportNew.AirportEnums
{
    /// <summary>The travellers of the older games, by their numbers.</summary>
    public enum Passanger { Papa, Mama, Kavuk, Loffa, Leo_Grandpa, Racoon }

    /// <summary>How deep in the cabin somebody stands, from the windows to the aisle.</summary>
    public enum SortingSalonLevelEnum { Character_BG, Character_MG, Character_FG }
}

namespace AirportNew.Character
{
    /// <summary>
    /// Somebody of the older games on board: does what its state says. It also is a <see cref="PersonBase"/>, and can
    /// whatever people can.
    /// <code>stewardess.ChangeStateBehaviour(StateEnum.IDLE_TALK_STATE);   stewardess.MoveX(2, targetX: 4, arrived: Greet);</code>
    /// </summary>
    public abstract class ACharacter : PersonBase, IStateChangable, IMovable
    {
        public Passanger personType;
        /// <summary>The own bag.</summary>
        public Sprite? paket;
        public bool _isFacingRight = true;
        /// <summary>Units a second.</summary>
        public float _speedOfMoving = 5;
        Animator _animatorOfCharacter = null!;
        StateController _stateController = null!;
        protected Tween? _tweener;

        protected override void OnWake()
        {
            base.OnWake();
            _animatorOfCharacter = Get<Animator>() ?? this.AddStates();
            _stateController = new(this);
        }

        public Animator GetAnimator() => _animatorOfCharacter;
        public bool IsFacingRight() => _isFacingRight;
        public float GetSpeedOfMoving() => _speedOfMoving;

        public void ChangeStateBehaviour(StateEnum state) => _stateController.ChangeState(state);

        /// <summary>Glides there; how it looks meanwhile is told by its state.</summary>
        public virtual void Move(float time, Vector3 target, Action? arrived = null) => Begin(Node.MoveTo(target, time), arrived);
        /// <inheritdoc cref="Move"/>
        public virtual void MoveX(float time, float targetX, Action? arrived = null) => Begin(Node.MoveXTo(targetX, time), arrived);

        void Begin(Tween way, Action? arrived)
        {
            _tweener = way.With(Eases.Linear);
            if (arrived != null) way.OnDone(arrived);
        }
    }

    /// <summary>One that stands in the cabin, before or behind others.</summary>
    public abstract class ACharacterInPlane : ACharacter
    {
        public void ChangeSortingLevel(SortingSalonLevelEnum layer) => SetLayer("Salon/" + layer);
    }

    // Scenes find their people by these types.
    public sealed class Loffa : ACharacter;
    public sealed class Kavuk : ACharacter;
    public sealed class WumpoMama : ACharacter;
    public sealed class WumpoPapa : ACharacter;
    /// <summary>Walks by.</summary>
    public sealed class Passer : ACharacter;
    /// <summary>Waits in line.</summary>
    public sealed class Expectant : ACharacter;
}

namespace AirportNew.PassangersSeatingsMiniGame.Character
{
    public class Stewardess : AirportNew.Character.ACharacterInPlane;
}
