using ZUB.Audio;
using static ZUB.Scenes;

namespace Airport.VehicleService.Painting;

/// <summary>
/// Base of a game with customers' cars: it hears when a car has parked and when it has left. The game itself writes
/// <see cref="instance"/> when it wakes.
/// </summary>
public abstract class GameManagerBase<T> : Component where T : GameManagerBase<T>
{
    public delegate void NextStep();

    /// <summary>null: a game without a car.</summary>
    public CarBase? car;
    public SpriteTouchHandler[] controllers = [];
    /// <summary>Coins for a job.</summary>
    public int reward;
    /// <summary>Jobs of this visit.</summary>
    public int countQuest;
    /// <summary>The scene says hello before the first job.</summary>
    public bool audioPlay;
    /// <summary>The first job has not begun yet.</summary>
    public bool firstStart = true;

    protected static readonly Living<T> instance = new();
    public static T? Instance => instance.Value;

    protected override void OnEnable()
    {
        if (car == null) return;
        car.Order.Add(this, MakeOrder);
        car.CarLeft.Add(this, Init);
    }

    protected override void OnDisable()
    {
        if (car == null) return;
        car.Order.Remove(MakeOrder);
        car.CarLeft.Remove(Init);
    }

    /// <summary>The next customer, please.</summary>
    public abstract void Init();
    public abstract void CarMoveAway();
    /// <summary>The car has parked: what is wanted?</summary>
    public abstract void MakeOrder();
    public abstract void ControllerHandler(SpriteTouchHandler obj);

    public virtual void GetReward() => GameSettings.SetGameMoney(GameSettings.GetGameMoney() + reward);

    /// <summary>The job is done and the plane looked after: back to the map.</summary>
    public void BackHangar()
    {
        NewSaveStatus.CountJob();
        NewSaveStatus.Instance?.PlaneNewStatus();
    }

    public void TaskIsComplete() => GameSettings.TaskIsComplete();

    /// <summary>Somebody else drives in: one more voice that is glad of it.</summary>
    public void newClientAudio() => AudioControllerBase.PlayRandom("n-17", "n-18", "n-19").Group(StreamGroup.VOICE).Start();

    /// <summary>The scene says hello, and then goes on. One without a hello goes on in the next frame.</summary>
    public static void PlayAudio(Scenes name, NextStep? nextStep)
    {
        bool first = Chance.Below(2) == 0;
        string hello = name switch
        {
            Refill => first ? "n-6" : "n-7",
            TireService => first ? "n-8" : "n-9",
            Tuning => first ? "n-1" : "n-2",
            Scenes.Painting => first ? "n-14" : "n-15",
            Scenes.Workshop => first ? "n-12" : "n-13",
            _ => "",
        };
        var sound = hello == "" ? PlayingSound.Empty : AudioControllerBase.Play(hello).Group(StreamGroup.VOICE).Intervals([0, 0.5f]).Start();
        if (nextStep != null) sound.OnComplete(() => nextStep());
    }
}
