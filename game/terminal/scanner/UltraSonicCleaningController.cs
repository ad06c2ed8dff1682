using timBOtak.Components;

namespace Scaner;

/// <summary>The dusty parcel slides in, then the scanner head. The child rubs until the parcel shines.</summary>
public sealed class UltraSonicCleaningController : Component
{
    const float slide = 1;

    public required Cleaning _cleaning;
    public required MaskCamera _camera;
    public required Movable _box, _scanner;
    /// <summary>Dust and things: they come with the parcel, and stay on the table.</summary>
    public required Node _inside;
    public required Node _boxVisiblePoint, _boxHiddenPoint, _scannerVisiblePoint, _scannerHiddenPoint;
    /// <summary>The share of its way to the finger that the head goes in a second.</summary>
    public float _scannerMoveSpeed = 8;
    bool _scannerHandleMove, _isDragging;
    Routine? asking;

    /// <summary>The head is there; the child takes it; it lets it go.</summary>
    public readonly Signal OnScannerShown = new(), OnDragBegin = new(), OnDragEnd = new();

    public void Run() => ShowBox();

    public void ShowBox()
    {
        _inside.Place = _box.Node.Place - _boxVisiblePoint.Place;
        _inside.MoveTo(Vector2.Zero, slide);
        _box.MoveTo(_boxVisiblePoint.Position, slide, ShowScanner);
    }

    public void ShowScanner() => _scanner.MoveTo(_scannerVisiblePoint.Position, slide, BeginCleaning);

    public void BeginCleaning()
    {
        _cleaning.Enabled = true;
        _scannerHandleMove = true;
        _camera.Init();
        PlayAudioTip();
        asking = Run(AskingAgain.With(() => { if (!_isDragging) PlayAudioTip(); }));
        MaskCamera.OnFinishClean.Add(this, BeginSearching);
        OnScannerShown.Raise();
    }

    const string explains = "hp-341";
    public void PlayAudioTip() => AudioController.PlayVoice(explains);

    void StopExplaining()
    {
        asking?.Stop();
        AudioController.StopSound(explains);
    }

    protected override void OnUpdate()
    {
        if (_scannerHandleMove) MoveHandle();
        else _isDragging = false;
    }

    public void MoveHandle()
    {
        var input = World.Current.Input;
        if (_isDragging && input.WasReleased) Drag(false, OnDragEnd);
        else if (!_isDragging && input.IsDown) Drag(true, OnDragBegin);
        if (input.Touch is { } finger) _scanner.Node.Place = Vector2.Lerp(_scanner.Node.Place, finger.World, Math.Min(1, Time.Delta * _scannerMoveSpeed));
    }

    void Drag(bool on, Signal told)
    {
        _isDragging = on;
        told.Raise();
    }

    /// <summary>It is clean: parcel and head leave the things on the table.</summary>
    public void BeginSearching()
    {
        MaskCamera.OnFinishClean.Remove(BeginSearching);
        _scannerHandleMove = false;
        StopExplaining();
        AudioController.PlaySound("scaner_on");
        _camera.dust.Node.GoldStars().Play();
        _scanner.MoveTo(_scannerHiddenPoint.Position, slide);
        _box.MoveTo(_boxHiddenPoint.Position, slide);
    }

    /// <summary>The parcel was passed early.</summary>
    public void Stop()
    {
        MaskCamera.OnFinishClean.Remove(BeginSearching);
        StopExplaining();
        _cleaning.Enabled = _scannerHandleMove = false;
        _scanner.Stop();
        _box.Stop();
    }
}
