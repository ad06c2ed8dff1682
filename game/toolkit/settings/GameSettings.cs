using Brask.Extenders;
using SkiaSharp;
using ZUB.Utility;
using static ZUB.Scenes;

/// <summary>
/// What the service games remember: their money, whose turn it is, what was played before. A saved value that cannot
/// be right counts as missing. <see cref="GameSettings"/> also is the older scenes' way to the sound switches.
/// </summary>
public static partial class GameSettings
{
    const string moneyKey = "GameMoney", hangarsKey = "ListHangars", taskKey = "CurrentTask", rateKey = "RateModule",
        tireKey = "CurrentTaskTireService", detailKey = "BrokenEngineDetail", refillKey = "RefillTask";

    /// <summary>Jobs in a fixed order. Each finished one is counted here, but it chooses none: what planes ask for stands in <c>PlaneTemplate</c>.</summary>
    public static readonly IReadOnlyList<Scenes> tasks =
    [
        Refill, TireService, WashCar, Tuning, Painting, TireService, Tuning, Workshop, Painting,
        TireService, Workshop, Refill, TireService, WashCar, Painting, Workshop, Refill, Workshop,
    ];

    /// <summary>The parts of an engine that can be broken.</summary>
    public static readonly IReadOnlyList<string> details = ["motor", "battery", "filter1", "filter2", "water1", "water2"];

    public static readonly IReadOnlyDictionary<string, SKColor> color_dict = new Dictionary<string, SKColor>
    {
        ["red"] = new(255, 0, 0), ["yellow"] = new(255, 244, 51), ["green"] = new(115, 248, 52),
        ["orange"] = new(255, 95, 7), ["purple"] = new(85, 9, 170), ["grey"] = new(89, 89, 89),
        ["blue"] = new(9, 0, 221), ["pink"] = new(255, 109, 203), ["azure"] = new(55, 205, 255),
    };

    public static IReadOnlyDictionary<string, SKColor> GetColorDict() => color_dict;

    static SavedValues Saved => World.Current.Saved;

    public static void SaveSettings() => NextFrameCall.SavePrefs();

    static void Save(string key, int value)
    {
        Saved.Set(key, value);
        SaveSettings();
    }

    static void Save(string key, string value)
    {
        Saved.Set(key, value);
        SaveSettings();
    }

    /// <summary>A new player: money for the first tools, two hangars, everything still to be seen.</summary>
    public static void NewGame()
    {
        SetGameMoney(120);
        Save(hangarsKey, $"{Refill},{TireService}");
        foreach (var flag in Enum.GetValues<firstGame>())
            if (flag != firstGame.firstEntry) FirstGameState(flag);
        FirstGameOver(firstGame.firstEntry);
    }

    // ---- money and hangars

    public static int GetGameMoney() => Saved.GetInt(moneyKey);
    public static void SetGameMoney(int quantity) => Save(moneyKey, quantity);
    public static void SetNewHangar(string hangarName) => Save(hangarsKey, $"{Saved.GetString(hangarsKey)},{hangarName}");
    public static List<string> GetListHangars() => [.. Saved.GetString(hangarsKey).Split(',')];

    // ---- service tasks, one after the other

    // −1 means that all are done
    static int? CurrentTask => Saved.GetInt(taskKey, int.MinValue) is var task && task >= -1 && task < tasks.Count ? task : null;

    /// <summary>Goes on to the next task, or to a given one.</summary>
    public static void TaskIsComplete(int taskNumber = -1)
    {
        if (taskNumber < 0 || taskNumber >= tasks.Count)
        {
            int? done = CurrentTask;
            // two good moments to ask grown-ups what they think of the game
            SetRateModuleState(done is 2 or 6);
            taskNumber = done switch { null => 0, -1 => -1, var task => task.Value + 1 };
            if (taskNumber == tasks.Count) taskNumber = -1;
        }
        Save(taskKey, taskNumber);
    }

    /// <summary>Null when all tasks are done.</summary>
    public static Scenes? GetCurrentTask()
    {
        if (CurrentTask == null) TaskIsComplete();
        return CurrentTask is { } task and >= 0 ? tasks[task] : null;
    }

    public static void SetRateModuleState(bool state) => Save(rateKey, state ? 1 : 0);
    public static bool GetRateModuleState() => Saved.GetInt(rateKey) == 1;

    // ---- first visits

    public static bool FirstGameState(firstGame flag)
    {
        if (!Saved.Has(flag.ToString())) FirstGame(flag);
        return Saved.GetInt(flag.ToString(), 1) != 0;
    }

    public static void FirstGameOver(firstGame flag) => Save(flag.ToString(), 0);
    public static void FirstGame(firstGame flag) => Save(flag.ToString(), 1);

    // ---- things that take turns: each call answers the next one

    public static int GetNewTaskTireService()
    {
        int task = Saved.GetInt(tireKey);
        if (task is < 0 or >= 3) task = 0;
        Save(tireKey, task + 1);
        return task;
    }

    public static string GetBrokenEngineDetail()
    {
        int place = Math.Max(0, details.IndexOf(Saved.GetString(detailKey)));
        Save(detailKey, details[(place + 1) % details.Count]);
        return details[place];
    }

    [HiddenMenuExtension(HiddenMenuExtension.GUILine, priority = 40)]
    static void AddToMenu(Node values) =>
        DeveloperPage.AddChoice(values, "broken part", details, Math.Max(0, details.IndexOf(Saved.GetString(detailKey))), place => SetBrokenEngineDetail(details[place]));

    /// <summary>Chooses the part that breaks next. An unknown name changes nothing.</summary>
    public static void SetBrokenEngineDetail(string name)
    {
        if (details.Contains(name)) Save(detailKey, name);
    }

    public static string TaskForRefill()
    {
        bool isTerminal = Saved.GetString(refillKey) == "terminal";
        Save(refillKey, isTerminal ? "checkBox" : "terminal");
        return isTerminal ? "terminal" : "checkBox";
    }

    /// <summary>Counts 0, 1, 2 … below a range, and begins again.</summary>
    public static int GetVariableInQueue(string key, int range)
    {
        long count = Math.Abs((long)range);
        int now = Saved.GetInt(key);
        if (now < 0 || now >= count) now = 0;
        Save(key, now + 1 < count ? now + 1 : 0);
        return now;
    }
}
