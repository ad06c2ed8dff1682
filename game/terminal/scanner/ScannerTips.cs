namespace Scaner;

/// <summary>The hand points at the forbidden thing on the screen when a child waits.</summary>
public sealed class ScannerTips : Component
{
    public required ScanerController _controller;
    public required SkeletonFinger _finger;
    public float _maxIdleTime = 5;
    Box? _current;

    protected override void OnEnable()
    {
        _controller.OnBoxInScaner.Add(this, OnBoxInScaner);
        _controller.OnBoxMovedOut.Add(this, Stop);
    }

    protected override void OnDisable()
    {
        _controller.OnBoxInScaner.RemoveAll(this);
        _controller.OnBoxMovedOut.RemoveAll(this);
    }

    public void OnBoxInScaner(Box box)
    {
        _current = box;
        Run();
    }

    public void Run()
    {
        Stop();
        After(_maxIdleTime, ShowFinger);
    }

    public void Stop()
    {
        Cancel(ShowFinger);
        _finger.Node.On = false;
    }

    public void ShowFinger() => _finger.PointAt(_current);
}

/// <summary>Shows how to rub the dust away, and then the forbidden thing on the light table.</summary>
public sealed class UltraSonicScannerTips : Component
{
    public required UltraSonicCleaningController _controller;
    public required ScanerController _sceneController;
    public required SkeletonFinger _finger;
    public required Node _scanner;
    /// <summary>The way of the hand over the dust, and the seconds it takes.</summary>
    public required Node[] _scannerTipPath;
    public float _scannerTipTime = 3;
    public float _maxIdleTime = 5;
    public Vector2 _scannerPunch = new(0.25f, 0);
    Routine? _scannerTip;
    Tween? nudge;

    protected override void OnEnable()
    {
        _controller.OnScannerShown.Add(this, StartScannerTip);
        _controller.OnDragBegin.Add(this, Stop);
        _controller.OnDragEnd.Add(this, StartScannerTip);
        MaskCamera.OnFinishClean.Add(this, OnFinishClean);
    }

    protected override void OnDisable()
    {
        Stop();
        foreach (var heard in new[] { _controller.OnScannerShown, _controller.OnDragBegin, _controller.OnDragEnd, MaskCamera.OnFinishClean }) heard.RemoveAll(this);
    }

    public void StartScannerTip()
    {
        Stop();
        After(_maxIdleTime, ShowScannerTip);
    }

    public void OnFinishClean()
    {
        Stop();
        After(_maxIdleTime, ShowItemTip);
    }

    public void Stop()
    {
        Cancel(ShowScannerTip);
        Cancel(ShowItemTip);
        _scannerTip?.Stop();
        Tween.Kill(_finger.Node);
        nudge?.Kill();
        _finger.Node.On = false;
    }

    public void ShowItemTip() => _finger.PointAt(_sceneController.CurrentBox);
    public void ShowScannerTip() => _scannerTip = Run(ScannerTipRoutine());

    public IEnumerator ScannerTipRoutine()
    {
        Vector2[] path = [.. _scannerTipPath.Select(p => p.Place)];
        while (true)
        {
            _finger.Node.Place = path[0];
            _finger.Node.On = true;
            _finger.SetAnimation(SkeletonFingerAnimation.Tap_Down, false);
            nudge = _scanner.PunchPlace(_scannerPunch, 0.5f);
            yield return 2f;
            yield return Along(path);
            _finger.SetAnimation(SkeletonFingerAnimation.Tap_Up, false);
            yield return 2f;
            _finger.Node.On = false;
            yield return 2f;
        }
    }

    /// <summary>In straight lines, at an even speed.</summary>
    IEnumerator Along(Vector2[] path)
    {
        float whole = path.Zip(path.Skip(1), Vector2.Distance).Sum();
        foreach (var (from, to) in path.Zip(path.Skip(1)))
            yield return _finger.Node.MoveTo(to, _scannerTipTime * Vector2.Distance(from, to) / whole).With(Eases.Linear);
    }
}

static class FingerTips
{
    /// <summary>Taps on what must not fly, if there is anything.</summary>
    public static void PointAt(this SkeletonFinger finger, Box? box)
    {
        if (box?.Restricted is not { } thing) return;
        finger.SetPosition(thing.Node.Position);
        finger.Node.On = true;
        finger.SetAnimation(SkeletonFingerAnimation.Tap, true);
    }
}
