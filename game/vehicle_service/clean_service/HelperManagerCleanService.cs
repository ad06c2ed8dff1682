using Game.Hints;

namespace CleanService;

/// <summary>Points at something that is still to be done, again and again, until the child takes a thing itself.</summary>
public sealed class HelperManagerCleanService : Component
{
    /// <summary>Seconds that a child may look for the right bin before that one calls.</summary>
    const float RightBinDelay = 6;

    public required CleanManager manager;
    /// <summary>Lets all bins call together.</summary>
    public required Hint binsHint;
    public float _startHelpDelay = 5, _scrollHelpDelay = 2, _helpDelay = 2, _trashBoxHelpDelay = 1;

    Trash? _randomTrashItem, _selectedTrash;
    bool _isHintShowing;

    protected override void OnEnable()
    {
        manager.OnSelectTrashItem.Add(this, CleanManager_OnSelectTrashItem);
        manager.OnSpotCleaned.Add(this, CleanManager_OnSpotCleaned);
        manager.OnFinishGame.Add(this, FinishHelp);
    }

    protected override void OnDisable() => Unsubscribe();

    public void Unsubscribe()
    {
        manager.OnSelectTrashItem.Remove(CleanManager_OnSelectTrashItem);
        manager.OnSpotCleaned.Remove(CleanManager_OnSpotCleaned);
        manager.OnFinishGame.Remove(FinishHelp);
    }

    protected override void OnStart() => DelayedShowRandomHint(_startHelpDelay);

    // ---- first the thing swells, then the hand comes, then it is another thing's turn

    public void DelayedShowRandomHint() => DelayedShowRandomHint(_scrollHelpDelay);

    public void DelayedShowRandomHint(float delay)
    {
        if (_isHintShowing) return;
        UnsubscribeFromTutorial();
        var left = manager.ListTrash;
        _randomTrashItem = left.Count < 2 ? left.FirstOrDefault() : Chance.Of([.. left.Where(t => t != _randomTrashItem)]);
        if (_randomTrashItem == null) return;
        _isHintShowing = true;
        _randomTrashItem.Hint.OnComplete.Add(this, DelayedShowTutorial);
        _randomTrashItem.Hint.DelayedShowOnce(delay);
    }

    public void DelayedShowTutorial() => DelayedShowTutorial(_scrollHelpDelay);

    public void DelayedShowTutorial(float delay)
    {
        _isHintShowing = false;
        if (_randomTrashItem is not { } item) return;
        item.Hint.OnComplete.Remove(DelayedShowTutorial);
        var hand = item.Tutorial;
        if (hand == null)
        {
            if (Wash.Instance is not { StateWash: Wash.State.Wait } sponge || !manager.AreSpotsReady)
            {
                DelayedShowRandomHint(_scrollHelpDelay);
                return;
            }
            hand = sponge.Tutorial;
            hand.SetTarget(item.Node);
        }
        hand.OnComplete.Add(this, DelayedShowRandomHint);
        hand.DelayedShowOnce(delay);
    }

    void UnsubscribeFromTutorial()
    {
        _randomTrashItem?.Tutorial?.OnComplete.Remove(DelayedShowRandomHint);
        Wash.Instance?.Tutorial.OnComplete.Remove(DelayedShowRandomHint);
    }

    void HideTutorial()
    {
        UnsubscribeFromTutorial();
        if (_randomTrashItem is not { } item) return;
        item.Hint.OnComplete.Remove(DelayedShowTutorial);
        item.Hint.Hide();
        item.Tutorial?.Hide();
        if (item.Tutorial == null) Wash.Instance?.Tutorial.Hide();
        _isHintShowing = false;
    }

    // ---- the child does something itself

    void CleanManager_OnSelectTrashItem(Trash item)
    {
        HideBins();
        if (item.TypeTrash != TrashType.Spot)
        {
            _selectedTrash?.OnTrashBox.Remove(SelectedTrashOnTrashBox);
            _selectedTrash = item;
            item.OnTrashBox.Add(this, SelectedTrashOnTrashBox);
            binsHint.DelayedShowAndRepeat(_trashBoxHelpDelay);
            After(RightBinDelay, CallFromRightBin);
        }
        HideTutorial();
    }

    void CallFromRightBin()
    {
        if (_selectedTrash == null) return;
        binsHint.Hide();
        Array.Find(manager.boxes, b => b.TypeTrash == _selectedTrash.TypeTrash)?.Hint.DelayedShowAndRepeat(0.1f);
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
        DelayedShowRandomHint(_helpDelay);
    }

    void CleanManager_OnSpotCleaned()
    {
        HideTutorial();
        DelayedShowRandomHint(_helpDelay);
    }

    void FinishHelp()
    {
        HideTutorial();
        HideBins();
        _randomTrashItem = null;
    }
}
