using Game.FingerTutorials;

namespace Scaner;

/// <summary>Shows a waiting child the forbidden thing on the screen.</summary>
public sealed class ScannerTips : Component
{
    public required ScanerController _controller;
    public float _maxIdleTime = 5;
    Box? _current;

    protected override void OnWake()
    {
        _controller.OnBoxInScaner.Add(this, OnBoxInScaner);
        _controller.OnBoxMovedOut.Add(this, Stop);
        Node.Add(new ShowsNextStep { next = hand => _controller.IsDecided ? null : hand.Tap(_current?.Restricted?.Node), patience = _maxIdleTime });
    }

    public void OnBoxInScaner(Box box) => _current = box;
    public void Stop() => _current = null;
}

/// <summary>Shows a waiting child how to rub the dust away, and then the forbidden thing on the light table.</summary>
public sealed class UltraSonicScannerTips : Component
{
    public required UltraSonicCleaningController _controller;
    public required ScanerController _sceneController;
    public required Node _scanner;
    /// <summary>The way of the hand over the dust, and the seconds it takes.</summary>
    public required Node[] _scannerTipPath;
    public float _scannerTipTime = 3;
    public float _maxIdleTime = 5;
    public Vector2 _scannerPunch = new(0.25f, 0);

    Tween? stirs;

    protected override void OnStart()
    {
        Node.Add(new ShowsNextStep { next = Next, patience = _maxIdleTime });
        _controller.OnDragBegin.Add(this, () => stirs?.Kill());
    }

    IEnumerator? Next(FingerSkeleton hand) =>
        !_controller._cleaning.Enabled || _sceneController.IsDecided ? null
        : _controller._camera.isCleared ? hand.Tap(_sceneController.CurrentBox?.Restricted?.Node)
        : hand.Drag(_scannerTipPath[0].Place, _ => Rub(hand));

    /// <summary>In straight lines, at an even speed. The scanner's head stirs: "take me".</summary>
    IEnumerator Rub(FingerSkeleton hand)
    {
        var lines = _scannerTipPath.Zip(_scannerTipPath.Skip(1), (from, to) => (To: to.Place, Length: Vector2.Distance(from.Place, to.Place))).ToArray();
        float whole = lines.Sum(l => l.Length);
        if (!World.Current.Input.IsDown) stirs = _scanner.PunchPlace(_scannerPunch, 0.5f);
        foreach (var (to, length) in lines) yield return hand.Node.MoveTo(to, _scannerTipTime * length / whole).With(Eases.Linear);
    }
}
