using Game.FingerTutorials;
using Game.Hints;

namespace CleanService;

/// <summary>
/// Helps a child that waits: the hand brings a piece to its bin, or the sponge to a spot. While a piece is chosen the bins
/// call, and after a while only the right one.
/// </summary>
public sealed class HelperManagerCleanService : Component
{
    /// <summary>Seconds that a child may look for the right bin before that one calls.</summary>
    const float RightBinDelay = 6;

    public required CleanManager manager;
    /// <summary>Lets all bins call together.</summary>
    public required Hint binsHint;
    public float _startHelpDelay = 5, _trashBoxHelpDelay = 1;

    ShowsNextStep hand = null!;
    WrongAnswer wrong = null!;
    /// <summary>What the hand shows, and what the child has chosen itself.</summary>
    Trash? _randomTrashItem, _selectedTrash;

    protected override void OnWake()
    {
        hand = Node.Add(new ShowsNextStep { next = NextStep, patience = _startHelpDelay });
        wrong = new() { say = () => manager.loffa.SayMeanwhile(Wording.Of("pp -  (17)", "pp -  (1)")), wish = hand.ShowNow };
        manager.OnSelectTrashItem.Add(this, CleanManager_OnSelectTrashItem);
        manager.OnWrongBox.Add(this, wrong.Give);
    }

    IEnumerator? NextStep(FingerSkeleton hand)
    {
        var left = manager.ListTrash;
        if (_randomTrashItem == null || !left.Contains(_randomTrashItem)) _randomTrashItem = left.Count > 0 ? Chance.Of([.. left]) : null;
        if (_randomTrashItem is not { } item) return null;
        if (item.TypeTrash == TrashType.Spot) return manager.AreSpotsReady && Wash.Instance is { StateWash: Wash.State.Wait } sponge ? hand.Drag(sponge.Node, item.Node) : null;
        if (!manager.boxes[0].IsReady) return null;
        item = _selectedTrash ?? item;
        var way = hand.Drag(item.Node, RightBin(item).PointForTrash);
        hand.Aim = binsHint.Node;       // whoever only chooses one piece after the other has not got on yet
        return way;
    }

    TrashBox RightBin(Trash item) => manager.boxes.First(b => b.TypeTrash == item.TypeTrash);

    void CleanManager_OnSelectTrashItem(Trash item)
    {
        HideBins();
        if (item.TypeTrash == TrashType.Spot) return;
        _selectedTrash?.OnTrashBox.Remove(SelectedTrashOnTrashBox);
        _selectedTrash = item;
        item.OnTrashBox.Add(this, SelectedTrashOnTrashBox);
        binsHint.DelayedShowAndRepeat(_trashBoxHelpDelay);
        After(RightBinDelay, CallFromRightBin);
    }

    void CallFromRightBin()
    {
        if (_selectedTrash == null) return;
        binsHint.Hide();
        RightBin(_selectedTrash).Hint.DelayedShowAndRepeat(0.1f);
    }

    void HideBins()
    {
        Cancel(CallFromRightBin);
        binsHint.Hide();
        foreach (var box in manager.boxes) box.Hint.Hide();
    }

    void SelectedTrashOnTrashBox()
    {
        _selectedTrash?.OnTrashBox.Remove(SelectedTrashOnTrashBox);
        _selectedTrash = null;
        HideBins();
        hand.GotOn();
    }
}
