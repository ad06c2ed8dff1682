using Airport.VehicleService;
using Game.GUI;
using Game.UI;

namespace Game.TireService;

/// <summary>Decides when a child gets help: the tool calls at once, Loffa thinks of it after a while, then the hand comes.</summary>
public sealed class TutorialManager : Listener
{
    /// <summary>Seconds from a vain touch to the hand, and how many of them bring it so soon. Who gets on, but not far enough, sees it a little later.</summary>
    const float Breath = 0.4f, Pause = 2;
    const int Vain = 3;

    public required HintController _hintController;
    public required TutorialController _tutorialController;
    public required JackController _jackController;
    /// <summary>The buttons for up and down.</summary>
    public required (Node Up, Node Down) _jackTarget, _compressorTarget;
    public required WrenchController _wrenchController;
    public required UIMovablePanel _boltsPanel;
    public required IReadOnlyList<UIBolt> _uIBolts;
    public required CompressorController _compressorController;

    /// <summary>While the wheel is worked on, the jack has to wait; in the end it has done its work.</summary>
    bool _isJackHintBlocked, _isAllBoltsScrewed;
    /// <summary>A finger that goes on from bolt to bolt needs no help.</summary>
    bool _isTurning;
    /// <summary>So often in a row a child has touched wrench or bolts, and nothing came of it.</summary>
    int vainTouches;

    protected override void Listen()
    {
        var jack = _jackController.Jack;
        On(jack.OnShow, () => ShowJack(0));
        ListenTo(_jackController.Remote, TargetObject.Jack, () => jack.IsVisible && !_isJackHintBlocked, () => _jackController.FromBottom);
        foreach (var end in new[] { jack.OnTop, jack.OnBottom }) On(end, () => _isJackHintBlocked = true);
        On(jack.OnHide, () => Hide(TargetObject.Jack));

        var wrench = _wrenchController.Wrench;
        On(wrench.OnShow, () =>
        {
            if (!_isTurning) Call(TargetObject.Wrench, 0);
        });
        On(wrench.OnRotate, _ => vainTouches = 0);
        On(wrench.OnFinishScrew, _ => Hide(TargetObject.Wrench));
        On(wrench.OnHide, () =>
        {
            _isTurning = false;
            Hide(TargetObject.Wrench);
            if (!_isAllBoltsScrewed) return;
            _isJackHintBlocked = false;
            if (jack.IsVisible) ShowJack(-1);
        });
        On(_wrenchController.OnTouch, () =>
        {
            _isTurning = true;
            Hide(TargetObject.Wrench);
        });
        On(_wrenchController.OnTouchRelease, () =>
        {
            _isTurning = false;
            if (vainTouches == 0) Narrator.GotOn();
            if (wrench.IsReady) CallAgain(TargetObject.Wrench, Pause);
        });

        On(_boltsPanel.OnShow, () => Call(TargetObject.Bolt));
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
                vainTouches = 0;
                Hide(TargetObject.Bolt);
                CallBolt();
            });
        }

        var compressor = _compressorController.Compressor;
        On(compressor.OnShow, () =>
        {
            _tutorialController.SetPosition(TargetObject.Compressor, compressor.Direction ? _compressorTarget.Up : _compressorTarget.Down);
            Call(TargetObject.Compressor, 0);
        });
        ListenTo(_compressorController.Remote, TargetObject.Compressor, () => compressor.IsVisible && compressor.Manometer.CurentWheelState != StateWheel.Normal, () => compressor.Direction);
        On(compressor.OnHide, () => Hide(TargetObject.Compressor));
    }

    /// <param name="isUp">Which of the buttons is wanted now. Whoever has pressed the other one sees the hand at once.</param>
    void ListenTo(RemoteControl remote, TargetObject tool, Func<bool> isWanted, Func<bool> isUp)
    {
        bool isWrong = false;
        On(remote.OnTouch, up =>
        {
            isWrong = up != isUp();
            Hide(tool);
            if (isWrong && isWanted()) _tutorialController.DelayedShow(tool, Breath);
        });
        On(remote.OnTouchRelease, () =>
        {
            if (!isWanted()) return;
            Think(tool);
            if (!isWrong) Narrator.GotOn();
            if (!_tutorialController.FindTutorial(tool).IsShowing) _tutorialController.DelayedShow(tool, isWrong ? Breath : Pause);
        });
        On(remote.OnTap, () =>
        {
            if (isWanted()) ShowHolding(tool);
        });
    }

    void ShowJack(float delay)
    {
        _tutorialController.SetPosition(TargetObject.Jack, _jackController.FromBottom ? _jackTarget.Up : _jackTarget.Down);
        Call(TargetObject.Jack, delay);
    }

    /// <summary>Small children hammer on a button. Loffa tells them to hold it, and the hand shows how.</summary>
    void ShowHolding(TargetObject tool)
    {
        _tutorialController.DelayedShow(tool, Breath);
        Narrator.Remind();
    }

    void CallBolt()
    {
        if (_boltsPanel.IsShow) CallAgain(TargetObject.Bolt);
    }

    /// <summary>A child that only taps never waits long enough for the hand: it comes at once.</summary>
    void CallAgain(TargetObject thing, float delay = -1)
    {
        Call(thing);
        _tutorialController.DelayedShow(thing, ++vainTouches >= Vain ? Breath : delay);
    }

    /// <summary>Also after each try that was not enough: a child that gives up sees the hand again.</summary>
    void Call(TargetObject thing, float delay = -1)
    {
        _tutorialController.Hide(thing);
        Think(thing, delay);
        _tutorialController.DelayedShow(thing);
    }

    /// <summary>The thing swells, and Loffa thinks of it.</summary>
    void Think(TargetObject thing, float delay = -1)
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
