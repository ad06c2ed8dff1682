using Engine;
using Game.Hints;
using Game.Scripts;
using Game.UI;
using ZUB;

namespace Game.TireService;

/// <summary>Listens to many things at once, as long as it is switched on.</summary>
public abstract class Listener : Component
{
    readonly List<Action> forget = [];

    protected sealed override void OnEnable() => Listen();

    protected override void OnDisable()
    {
        foreach (var signal in forget) signal();
        forget.Clear();
    }

    protected abstract void Listen();

    protected void On(Signal signal, Action answer)
    {
        signal.Add(this, answer);
        forget.Add(() => signal.RemoveAll(this));
    }

    protected void On<T>(Signal<T> signal, Action<T> answer)
    {
        signal.Add(this, answer);
        forget.Add(() => signal.RemoveAll(this));
    }
}

/// <summary>Lets the thing that is needed next swell or rock, and Loffa think of it.</summary>
public sealed class HintController : Component
{
    public required CloudHint _cloudHint;
    /// <summary>Jack, wrench, compressor.</summary>
    public required IReadOnlyList<Hint> _hints;
    /// <summary>In the order of the cloud's last pictures.</summary>
    public required Hint[] _boltHints;
    public float _showDelay = 3;

    Hint? _currentBolt;
    Action? thought;

    public int CurrentBoltIndex => Array.IndexOf(_boltHints, _currentBolt);

    public Hint? FindHint(TargetObject type) => type == TargetObject.Bolt ? _currentBolt = GetRandomBoltHint(_currentBolt) : _hints[(int)type];

    /// <summary>Another one of those that still lie there, if there is one.</summary>
    public Hint? GetRandomBoltHint(Hint? justNotThis)
    {
        var there = _boltHints.Where(h => h.Node.IsActive).ToArray();
        var others = there.Where(h => h != justNotThis).ToArray();
        return others.Length > 0 ? Chance.Of(others) : there.FirstOrDefault();
    }

    /// <summary>The cloud's picture of a thing.</summary>
    int GetCloudObject(TargetObject type) => (int)type + (type == TargetObject.Bolt ? Math.Max(0, CurrentBoltIndex) : 0);

    /// <param name="delay">0: the hint's own; below: the usual one.</param>
    public void DelayedShow(TargetObject type, float delay = -1)
    {
        if (FindHint(type) is not { } hint) return;
        hint.Hide();
        hint.DelayedShowAndRepeat(delay < 0 ? _showDelay : delay);
    }

    public void Hide(TargetObject type)
    {
        if (type != TargetObject.Bolt) _hints[(int)type].Hide();
        else
            foreach (var hint in _boltHints) hint.Hide();
    }

    public void DelayedShowCloudHint(TargetObject type, float delay = -1)
    {
        Forget();
        thought = () => _cloudHint.Show(GetCloudObject(type));
        After(delay < 0 ? _showDelay : delay, thought);
    }

    public void HideCloudHint(TargetObject type)
    {
        Forget();
        if (_cloudHint.Node.Scale != default) _cloudHint.Hide(GetCloudObject(type));
    }

    void Forget()
    {
        if (thought != null) Cancel(thought);
    }
}

/// <summary>Lets the hand show how a thing is used.</summary>
public sealed class TutorialController : Component
{
    /// <summary>Jack, wrench, compressor.</summary>
    public required IReadOnlyList<FingerTutorial> _tutorials;
    public required IReadOnlyList<FingerTutorial> _boltTutorials;
    public required HintController _hintController;
    public float _showDelay = 5;

    /// <summary>Of the bolts the one that swells.</summary>
    public FingerTutorial FindTutorial(TargetObject type) =>
        type == TargetObject.Bolt ? _boltTutorials[Math.Max(0, _hintController.CurrentBoltIndex)] : _tutorials[(int)type];

    public void DelayedShow(TargetObject type, float delay = -1) => FindTutorial(type).DelayedShow(delay < 0 ? _showDelay : delay);

    public void Hide(TargetObject type)
    {
        if (type != TargetObject.Bolt) _tutorials[(int)type].Hide();
        else
            foreach (var tutorial in _boltTutorials) tutorial.Hide();
    }

    public void SetPosition(TargetObject type, Node position) => FindTutorial(type).SetTarget(position);
}

/// <summary>Decides when a child gets help: the tool calls at once, Loffa thinks of it after a while, then the hand comes.</summary>
public sealed class TutorialManager : Listener
{
    public required HintController _hintController;
    public required TutorialController _tutorialController;
    public required JackController _jackController;
    /// <summary>The buttons for up and down.</summary>
    public required (Node Up, Node Down) _jackTarget, _compressorTarget;
    public required WrenchController _wrenchController;
    public required GUI.UIMovablePanel _boltsPanel;
    public required IReadOnlyList<UIBolt> _uIBolts;
    public required CompressorController _compressorController;

    /// <summary>While the wheel is worked on, the jack has to wait.</summary>
    bool _isJackHintBlocked, _isAllBoltsScrewed;

    protected override void Listen()
    {
        var jack = _jackController.Jack;
        On(jack.OnShow, () => ShowJack(0));
        On(_jackController.Remote.OnTouch, _ => Hide(TargetObject.Jack));
        On(_jackController.Remote.OnTouchRelease, () =>
        {
            if (jack.IsVisible && !_isJackHintBlocked) Call(TargetObject.Jack);
        });
        On(jack.OnTop, () => _isJackHintBlocked = true);
        On(jack.OnHide, () => Hide(TargetObject.Jack));

        var wrench = _wrenchController.Wrench;
        On(wrench.OnShow, () =>
        {
            Call(TargetObject.Wrench, 0);
            _tutorialController.DelayedShow(TargetObject.Wrench);
        });
        On(wrench.OnHide, () =>
        {
            Hide(TargetObject.Wrench);
            if (!_isAllBoltsScrewed) return;
            _isJackHintBlocked = false;
            if (jack.IsVisible) ShowJack(-1);
        });
        On(_wrenchController.OnTouch, () => Hide(TargetObject.Wrench));

        On(_boltsPanel.OnShow, () =>
        {
            Call(TargetObject.Bolt);
            _tutorialController.DelayedShow(TargetObject.Bolt);
        });
        On(_boltsPanel.OnHide, () =>
        {
            Hide(TargetObject.Bolt);
            _isAllBoltsScrewed = true;
        });
        foreach (var bolt in _uIBolts)
        {
            var item = bolt.Node.Need<UIMovableItem>();
            On(item.OnTapDown, () => Hide(TargetObject.Bolt));
            On(item.OnTapUp, CallBolt);
            On(bolt.OnSet, () =>
            {
                Hide(TargetObject.Bolt);
                CallBolt();
            });
        }

        var compressor = _compressorController.Compressor;
        On(compressor.OnShow, () =>
        {
            _tutorialController.SetPosition(TargetObject.Compressor, compressor.Direction ? _compressorTarget.Up : _compressorTarget.Down);
            _tutorialController.DelayedShow(TargetObject.Compressor);
            Call(TargetObject.Compressor, 0);
        });
        On(_compressorController.Remote.OnTouch, _ => Hide(TargetObject.Compressor));
        On(_compressorController.Remote.OnTouchRelease, () =>
        {
            if (compressor.IsVisible) Call(TargetObject.Compressor);
        });
        On(compressor.OnHide, () => Hide(TargetObject.Compressor));
    }

    void ShowJack(float delay)
    {
        _tutorialController.SetPosition(TargetObject.Jack, _jackController.FromBottom ? _jackTarget.Up : _jackTarget.Down);
        _tutorialController.DelayedShow(TargetObject.Jack);
        Call(TargetObject.Jack, delay);
    }

    void CallBolt()
    {
        if (_boltsPanel.IsShow) Call(TargetObject.Bolt);
    }

    void Call(TargetObject thing, float delay = -1)
    {
        _hintController.DelayedShow(thing, delay);
        _hintController.DelayedShowCloudHint(thing);
    }

    void Hide(TargetObject thing)
    {
        _tutorialController.Hide(thing);
        _hintController.Hide(thing);
        _hintController.HideCloudHint(thing);
    }
}
