using Game.GUI;
using Game.Scripts;
using ZUB.Audio;

namespace Game.TireService;

/// <summary>The sounds of the tools. One sounds at a time: the next takes its place.</summary>
public sealed class SoundManager : Listener
{
    const float _delayCloudSound = 0.1f, _delayHideToolSound = 0.4f;
    /// <summary>Degrees of the wrench from click to click.</summary>
    const float _stepBoltingAngle = 60;

    static readonly IReadOnlyList<string> _boltScrewSound = ["tire_bolt_screw_1", "tire_bolt_screw_2", "tire_bolt_screw_3"];

    public required JackController _jackController;
    public required WrenchController _wrenchController;
    public required CompressorController _compressorController;
    public required UIMovablePanel _boltsPanel;
    public required IReadOnlyList<Bolt> _bolts;
    public required IReadOnlyList<UIBolt> _uIBolts;
    public required CloudHint _cloudHint;

    PlayingSound _sound = PlayingSound.Empty;
    float _boltingAngle;

    protected override void Listen()
    {
        foreach (var shown in new[] { _jackController.Jack.OnShow, _wrenchController.Wrench.OnShow, _compressorController.Compressor.OnShow })
            On(shown, () => PlaySound("tire_tool_set"));
        foreach (var leaves in new[] { _jackController.Jack.OnHide, _wrenchController.Wrench.OnStartHiding, _compressorController.Compressor.OnHide })
            On(leaves, () => After(_delayHideToolSound, () => PlaySound("tire_tool_hide")));
        On(_jackController.OnStartWork, () => PlaySound("tire_jack_work"));
        On(_compressorController.Compressor.OnStarWork, pumps => PlaySound(pumps ? "tire_inflate" : "tire_let_out"));
        // at the end of its way a tool is silent, also while the button is still held
        foreach (var end in new[] { _jackController.Jack.OnTop, _jackController.Jack.OnBottom, _compressorController.Compressor.WheelNormal }) On(end, StopSound);
        On(_jackController.Remote.OnTouchRelease, StopSound);
        On(_compressorController.Remote.OnTouchRelease, StopSound);
        On(_wrenchController.Wrench.OnRotate, PlayScrewing);
        On(_wrenchController.Wrench.OnFinishScrew, _ => _boltingAngle = 0);
        On(_wrenchController.OnTouchRelease, () =>
        {
            StopSound();
            _boltingAngle = 0;
        });
        foreach (var bolt in _uIBolts) On(bolt.OnSet, () => PlaySound("tire_bolt_set"));
        foreach (var bolt in _bolts)
            On(bolt.OnChangeState, state =>
            {
                if (state == BoltState.Hidden) PlaySound("tire_bolt_fall");
            });
        On(_boltsPanel.OnShow, () => PlaySound("tire_panel"));
        On(_boltsPanel.OnHide, () => PlaySound("tire_panel"));
        On(_cloudHint.OnStartShow, () =>
        {
            StopCloud();
            After(_delayCloudSound, PlayCloud);
        });
        On(_cloudHint.OnStartHide, StopCloud);
    }

    public PlayingSound PlaySound(string? clip, bool isLooping = false)
    {
        StopSound();
        return clip == null ? _sound : _sound = AudioController.PlaySound(clip, loop: isLooping);
    }

    public void StopSound() => _sound.Stop();

    PlayingSound cloud = PlayingSound.Empty;
    void PlayCloud() => cloud = PlaySound("tire_cloud");

    void StopCloud()
    {
        Cancel(PlayCloud);
        cloud.Stop();
    }

    void PlayScrewing(float angle)
    {
        if (_boltingAngle >= MathF.Abs(angle)) return;
        _boltingAngle += _stepBoltingAngle;
        if (!_sound.IsPlaying()) PlaySound(Chance.Of(_boltScrewSound));
    }
}
