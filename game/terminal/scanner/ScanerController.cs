using Airport.Scanner;

namespace Scaner;

/// <summary>
/// The story of the parcel scanner. One parcel after another rides in and shows what is in it. The child finds what must
/// not fly, or says that all is well; the officer carries the forbidden away. It sits on the camera.
/// </summary>
public sealed partial class ScanerController : DragGame
{
    /// <summary>What the child decided on last: nothing yet, the whole parcel, or one thing in it.</summary>
    public enum DragItemState { none, package, item }

    const string click = "knopka 1", notMe = "tap_bag", findIt = "hp-351";
    const float beltSpeed = 4;

    static readonly Living<ScanerController> living = new();
    public static ScanerController? instance => living.Value;

    public required Hero lofa, officer;
    public required UltraSonicCleaningController _cleaningController;
    public required Animator xRayConveyor;
    public required Panel _targetsPanel;
    public required ScannerLamp _green, _red;
    /// <summary>A frame that rides with the parcel; the pictures of an open and a hidden parcel on the screen.</summary>
    public required Node _monitor, scanerBox, scanerHiddenBox;
    /// <summary>Places for four things on the screen and on the light table.</summary>
    public required Node[] interfacePos, scannerPos;

    /// <summary>A parcel with something forbidden waits for the child; it leaves the scanner.</summary>
    public readonly Signal<Box> OnBoxInScaner = new();
    public readonly Signal OnBoxMovedOut = new();

    public DragItemState dragItemState { get; private set; }
    public Box? CurrentBox => currentBox.Alive() ? currentBox : null;
    Box? currentBox, lastBox;
    bool okButtonPressed, restrictedBoxWasFound, boardIsShown;
    /// <summary>She asks the child to find something; null before that and once it has decided.</summary>
    Routine? tip;
    WrongAnswer wrong = null!;

    /// <summary>A quick child may be done before it is asked.</summary>
    public bool IsDecided => okButtonPressed || restrictedBoxWasFound;

    protected override void OnWake()
    {
        living.Value = this;
        OverrideHelperDelay(3);
        wrong = new() { say = () => AudioController.PlaySound(notMe), wish = () => lofa.SoundBehavior.Talk(findIt), softly = notMe };
        PrepareHelp();
    }

    protected override void OnStart()
    {
        GameProgress.Begin(Scenes.Scene5);      // the map knows this game by an older name
        FitViews();
        scanerBox.On = scanerHiddenBox.On = _monitor.On = false;
        foreach (var button in Node.Scene.All<OkButton>(alsoInactive: true)) button.OnPressed.Add(this, PressOk);
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        Run(Process());
    }

    public IEnumerator Process()
    {
        yield return 1f;
        yield return lofa.SoundBehavior.Talk("hp-271");
        // the last one lies on top
        foreach (var box in ParcelPile.instance!.spawnedBoxes.AsEnumerable().Reverse()) yield return Check(box);
        yield return CopPackageCheck();
    }

    IEnumerator Check(Box box)
    {
        currentBox = box;
        yield return 0.7f;
        lofa.SoundBehavior.StopTalking();
        Frame(box);
        yield return MoveBoxIntoScaner();

        if (box.IsHidden) yield return UltraSonicScaner();
        else if (!box.hasRestricted)
        {
            _green.Correct();
            yield return 1f;
            dragItemState = DragItemState.package;
            okButtonPressed = true;
        }
        else if (!restrictedBoxWasFound)        // a quick child finds it on the way, and hears no alarm
        {
            _red.Incorrect();
            yield return 1.25f;
            if (!IsDecided)
            {
                tip = Run(PlayAudioTip());
                ShowTargetsPanel();
                OnBoxInScaner.Raise(box);
            }
        }
        yield return Wait.Until(() => IsDecided);

        tip?.Stop();
        tip = null;
        lofa.SoundBehavior.StopTalking();
        if (dragItemState == DragItemState.item) yield return delight;
        lastBox = box;
        if (scannerScene.On) yield return LeaveUltrasonicScaner();
        ClearScreen();
        if (box.hasRestricted) yield return CopPackageCheck();
        else yield return MoveBoxAway(box);
        dragItemState = DragItemState.none;
        restrictedBoxWasFound = okButtonPressed = false;
    }

    /// <summary>Puts the frame around a parcel, and its insides on the screen.</summary>
    void Frame(Box box)
    {
        _monitor.SetParent(box.Node);
        (_monitor.LocalPosition, _monitor.LocalAngle, _monitor.On) = (default, 0, true);
        box.Sorter.ForcedUpdate();
        scanerHiddenBox.On = box.IsHidden;
        scanerBox.On = !box.IsHidden;
        if (!box.IsHidden) box.ShowItems(interfacePos);
    }

    void ClearScreen()
    {
        scanerBox.On = scanerHiddenBox.On = false;
        currentBox?.DestroyItems();
    }

    /// <summary>The frame stays for the next parcel.</summary>
    public void RemoveBox()
    {
        if (CurrentBox is not { } box) return;
        FreeFrame();
        box.DestroyItems();
        box.Node.Destroy();
        currentBox = null;
    }

    void FreeFrame()
    {
        _monitor.SetParent(null);
        _monitor.On = false;
    }

    public IEnumerator PlayAudioTip()
    {
        yield return lofa.SoundBehavior.Talk(findIt);
        yield return AskingAgain.With(() => lofa.SoundBehavior.Talk(findIt));
    }

    public void ShowTargetsPanel() => SlideBoard(true, () => _targetsPanel.ShowPanel());
    public void HideTargetsPanel() => SlideBoard(false, () => _targetsPanel.HidePanel());

    void SlideBoard(bool show, Action slide)
    {
        if (boardIsShown == show) return;
        boardIsShown = show;
        AudioController.PlaySound("Zvyk zaleta");
        slide();
    }

    // ---- rides

    public IEnumerator MoveBoxIntoScaner()
    {
        currentBox!.moveSpeed = beltSpeed;
        yield return Ride(currentBox, "BagStop3");
    }

    /// <summary>A parcel that may fly leaves the picture.</summary>
    public IEnumerator MoveBoxAway(Box box)
    {
        FreeFrame();
        yield return Ride(box, "BagStop1");
    }

    /// <summary>To the officer.</summary>
    public IEnumerator MoveBoxOutOfScaner()
    {
        OnBoxMovedOut.Raise();
        HideTargetsPanel();
        FreeFrame();
        yield return Ride(currentBox!, "BagStop2");
        lastBox!.moveSpeed = 8;
        lastBox.Sorter.AdditionalOrder += 1000;        // before the machine now
    }

    IEnumerator Ride(Box box, string point)
    {
        const string sound = "Ekskalator";
        xRayConveyor.Enabled = true;
        AudioController.PlaySound(sound, loop: true);
        box.Move(point);
        yield return Wait.While(() => box.isMoving);
        xRayConveyor.Enabled = false;
        AudioController.StopSound(sound);
    }

    // ---- the officer

    /// <summary>She takes a parcel with something forbidden; without a decision she says that all is done.</summary>
    public IEnumerator CopPackageCheck()
    {
        if (dragItemState == DragItemState.none)
        {
            yield return officer.Walking.Walk("OfficerEnd");
            yield return officer.SoundBehavior.Talk("Scaner/co-2");
            NextLevel();
            yield break;
        }
        if (lastBox is not { hasRestricted: true } box) yield break;
        bool found = dragItemState == DragItemState.item;
        yield return MoveBoxOutOfScaner();
        yield return officer.Walking.Walk("OfficerEnd");
        yield return officer.SoundBehavior.Talk(found ? "pm-2" : "pm-1");
        yield return 0.5f;
        officer.Animator.Play(Hero.TakesBox);
        yield return 2f;
        yield return CopTalking(box);
        officer.Animator.Set(Hero.RestrictedType, -1);
        yield return found ? 2f : 3f;
        yield return officer.Walking.Walk("OfficerStart");
        RemoveBox();
    }

    /// <summary>She pulls a face and says what she has found.</summary>
    public IEnumerator CopTalking(Box box)
    {
        string[] lines = box.restrictedItem switch
        {
            Items.Sword => ["pm-5"],
            Items.Pistol => ["pm-3", "pm-4"],
            Items.Aids => ["pm-6"],
            Items.Dynamite => ["pm-7"],
            _ => [],
        };
        if (lines.Length > 0) officer.Animator.Set(Hero.RestrictedType, box.restrictedItem - Items.Sword);
        for (int i = 0; i < lines.Length; i++)
        {
            if (i > 0) yield return 0.5f;
            yield return officer.SoundBehavior.Talk(lines[i]);
        }
        yield return null;
    }

    public void NextLevel() => GameProgress.Finish(ScannerScene.Card);
}
