/*
 * Runs the whole repair as one coroutine, Play, which starts with the component: the plane parks,
 * the jack lifts it, a bent wheel is swapped, bolts are set and tightened, the plane comes down,
 * the tyre gets its right pressure and the plane leaves. The stages are nested coroutines that end
 * on a signal, a callback or a condition, so a stage can rely on what the one before has finished.
 * Heard turns a signal into such a wait, and Asked puts a spoken request around a wait. The stages
 * share the plane, jack and wrench that their controllers hold.
 */
using Airport.VehicleService;
using Game.GUI;
using ZUB.Audio;

namespace Game.TireService;

/// <summary>Tells the whole job, from the plane that rolls in with a bad wheel to the one that leaves happily.</summary>
public sealed class TireServiceManager : Component
{
    public required CameraManager _cameraManager;
    public required AirplaneController _airplaneController;
    public required JackController _jackController;
    public required WrenchController _wrenchController;
    /// <summary>One takes the old wheel, the other brings a new one.</summary>
    public required Worker _worker_1, _worker_2;
    public required CompressorController _compressorController;
    public required CharacterHint _characterHint;
    public required UIMovablePanel _boltPanel;
    public float _zoomTime = 1, _wrenchShowHideTime = 1.5f, _wrenchMoveTime = 0.5f, _wrenchHideDelay = 1;

    /// <summary>One, two or three bolts are gone.</summary>
    static readonly IReadOnlyList<string> _voicingMissingBolts = ["n-61", "n-64", "n-63", "n-62"];

    Airplane Plane => _airplaneController.Plane;
    Jack Jack => _jackController.Jack;
    Wrench Wrench => _wrenchController.Wrench;

    protected override void OnStart()
    {
        // Added before Play starts, so that the first bolt set already counts as progress for the
        // narrator.
        _airplaneController.AddListenerToOnBoltSet(Narrator.GotOn);
        Run(Play());
    }

    IEnumerator Play()
    {
        AudioControllerHelper.PlayRandomMainTheme(0.4f);
        AudioController.PlayVoice(Wording.Of("n-8", "n-9"));
        _characterHint.Happy();
        _airplaneController.ShowPlane();
        yield return Heard(Plane.OnPosition);
        PlayAudio();

        _jackController.DelayedShowJack();
        // The plane follows the jack through this listener. It stays on during all the work at the
        // wheel, because the same link lets the plane down again later.
        Jack.OnLift.Add(this, Plane.Lift);
        yield return Asked(SoundHint.Buttons, Heard(Jack.OnTop));
        // Only a bent wheel has to come off. With missing bolts or a merely soft tyre the job goes
        // straight on to setting and tightening.
        if (Plane.Breakage.WheelCondition == WheelCondition.BentDamaged)
        {
            yield return ZoomIn();
            yield return Asked(SoundHint.Turn, Screw(isUnscrew: true));
            yield return ZoomOut();
            yield return ChangeWheel();
            yield return 0.5f;
        }
        yield return ZoomIn();
        yield return Asked(SoundHint.Bolts, SetBolts());
        yield return Asked(SoundHint.Turn, Screw(isUnscrew: false));
        yield return ZoomOut();

        _jackController.ControlPanel.Show();
        yield return Asked(SoundHint.Buttons, Heard(Jack.OnBottom));
        // Cut only once the jack is at the bottom. Any sooner, and the plane would stay tilted
        // while the jack sinks.
        Jack.OnLift.Remove(Plane.Lift);
        _jackController.DelayedHideJack();
        yield return Heard(Jack.OnHide);

        yield return Pump();
        yield return DelayedHidePlane(1.5f);
        GameOver();
    }

    /// <summary>
    /// An iterator does nothing until it is run, so listening begins when the wait is entered and
    /// not when Heard is called. Both uses of Hear share one closure and compare equal as
    /// delegates, so Remove names the very listener that Add took.
    /// </summary>
    IEnumerator Heard(Signal signal)
    {
        bool heard = false;
        void Hear() => heard = true;
        signal.Add(this, Hear);
        while (!heard) yield return null;
        signal.Remove(Hear);
    }

    /// <summary>Loffa tells what to do, and tells it again, until it is done.</summary>
    IEnumerator Asked(SoundHint wish, IEnumerator untilDone)
    {
        // The request goes out before the wait is entered, since untilDone is an iterator that
        // first runs at the yield below. Done follows when it has run to its end.
        Narrator.Ask(this, CharacterHint.LineOf(wish), _ => _characterHint.PlayVoice(wish));
        yield return untilDone;
        Narrator.Done();
    }

    /// <summary>What is the matter with the plane.</summary>
    void PlayAudio()
    {
        AudioController.Release(StreamGroup.VOICE);
        var breakage = Plane.Breakage;
        // Entry 0 comes first and the entry at the count second: two missing bolts give "n-61" and
        // "n-63". The count has to be 1 to 3 here, as 4 would lie beyond the list.
        var line = breakage.WheelCondition == WheelCondition.MissingBolts
            ? AudioControllerBase.Play(_voicingMissingBolts[0], _voicingMissingBolts[breakage.MissingBoltCount])
            : AudioControllerBase.Play("n-60");
        line.Group(StreamGroup.VOICE).Start();
    }

    // ---- at the wheel

    IEnumerator ZoomIn()
    {
        AdsManager.HideSmallBanner();       // it would lie over the wheel
        _characterHint.ZoomInCharacter(_zoomTime);
        // The plane is held while the camera is near and let go at the start of ZoomOut, so the
        // two calls must stay paired.
        Plane.HoldStill(true);
        bool isNear = false;
        _cameraManager.ZoomIn(_zoomTime, () => isNear = true);
        while (!isNear) yield return null;
    }

    IEnumerator ZoomOut()
    {
        _characterHint.ZoomOutCharacter(_zoomTime);
        Plane.HoldStill(false);
        bool isBack = false;
        _cameraManager.ZoomOut(_zoomTime, () => isBack = true);
        while (!isBack) yield return null;
        // The banner comes back only when the camera has reported its return, so it does not cover
        // the wheel during the move.
        AdsManager.ShowSmallBanner();
    }

    /// <summary>The child puts spare bolts into the holes of their shape.</summary>
    IEnumerator SetBolts()
    {
        _cameraManager.MoveLeft(0.5f);
        _boltPanel.Show();
        // The child sets the bolts in any order; this only asks whether one is still unset. With
        // none unset it passes at once.
        yield return Wait.Until(() => _airplaneController.GetUnsetBolt() == null);
        _boltPanel.Hide();
        _cameraManager.MoveRight(0.5f);
        yield return 0.2f;      // the last one glides into its hole, and the wrench goes where it is
    }

    /// <summary>The wrench goes from bolt to bolt, and the child turns it.</summary>
    IEnumerator Screw(bool isUnscrew)
    {
        Wrench.SetDirection(isUnscrew);
        float way = _wrenchShowHideTime;
        // Asks for a bolt that still needs work: when unscrewing, one that is not yet unscrewed. A
        // finished bolt must have changed its state by the time OnFinishScrew is raised, or it
        // would be picked again. The first trip takes 1.5 seconds, later ones 0.5.
        while (_airplaneController.GetBolt(isUnscrewed: !isUnscrew) is { } bolt)
        {
            bool isDone = false;
            void Finish(bool _) => isDone = true;
            // Turning the wrench turns the bolt, and the bolt's own movement carries the wrench
            // along. These links are removed after each bolt, otherwise the next turn would move
            // the finished one too.
            Wrench.OnRotate.Add(this, bolt.Rotate);
            Wrench.OnFinishScrew.Add(this, Finish);
            bolt.OnScrew.Add(this, Wrench.MoveTo);
            Wrench.MoveTo(bolt.HeadPosition, way);
            yield return way;
            _wrenchController.Opens(true);
            while (!isDone) yield return null;
            Narrator.GotOn();
            Wrench.OnRotate.Remove(bolt.Rotate);
            Wrench.OnFinishScrew.Remove(Finish);
            bolt.OnScrew.Remove(Wrench.MoveTo);
            if (isUnscrew) bolt.Hide();
            way = _wrenchMoveTime;
        }
        _wrenchController.Opens(false);
        yield return _wrenchHideDelay;
        Wrench.Hide(_wrenchShowHideTime, null);
        yield return Heard(Wrench.OnHide);
    }

    IEnumerator ChangeWheel()
    {
        _worker_1.StartRemoveDamagedWheel();
        yield return Heard(_worker_1.OnTakeWheelEvent);
        // The wheel on the axle vanishes at the moment the first worker takes it, and the new one
        // appears when the second puts it on. Changing at other moments would show two wheels or
        // none.
        _airplaneController.HideDamagedWheel();
        _worker_2.StartInstallingNewWheel();
        _characterHint.PlayVoice(SoundHint.NewWheel);
        yield return Heard(_worker_2.OnPutWheelEvent);
        _airplaneController.ShowNewWheel();
    }

    // ---- air

    IEnumerator Pump()
    {
        var compressor = _compressorController.Compressor;
        bool isSoft = Plane.Breakage.TireInflation == TireInflationStatus.Underinflated;
        // The direction is true for pumping up; any state but Underinflated counts as too much
        // air. It must be set before the compressor shows, because the help reads it on OnShow to
        // choose the button.
        compressor.SetDirection(isSoft);
        _compressorController.DelayedShowCompressor();
        yield return Heard(compressor.OnShow);
        AudioController.PlayVoice(isSoft ? "n-59" : "n-58");
        yield return Asked(SoundHint.Buttons, Heard(compressor.WheelNormal));
        Plane.Heal();
        _compressorController.HideCompressor(null);
        yield return Heard(compressor.OnHide);
    }

    IEnumerator DelayedHidePlane(float delay)
    {
        // The sound may end after this component is gone, hence the check inside the callback.
        AudioController.PlaySound("n-24").OnComplete(() =>
        {
            if (this.Alive()) _characterHint.PlayVoice(SoundHint.WellDone);
        });
        yield return delay;
        _characterHint.Happy();
        // Two things must be over before the game ends: the plane has left and no voice is
        // speaking. Whichever takes longer decides.
        bool hasLeft = false;
        _airplaneController.HidePlane(() => hasLeft = true);
        while (!hasLeft || AudioControllerHelper.IsVoiceSpeaking()) yield return null;
    }

    void GameOver()
    {
        NewSaveStatus.CountJob();
        NewSaveStatus.Instance?.PlaneNewStatus();
    }
}
