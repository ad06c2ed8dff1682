using Airport.VehicleService;
using Game.GUI;
using Randomizer.CoinFlip;
using Randomizer.ListRandom;

namespace CleanService;

/// <summary>Leads through the cabin: first all rubbish goes into its bins, then the sponge rubs the spots away.</summary>
public sealed class CleanManager : Component
{
    static readonly Living<CleanManager> instance = new();
    public static CleanManager? Instance => instance.Value;

    /// <summary>The bins; the first one speaks for all.</summary>
    public required TrashBox[] boxes;
    public required Trash[] _trash, _spots;
    /// <summary>Brings the sponge.</summary>
    public required MovableTransform _bucket;
    /// <summary>Celebrates; switched off until then.</summary>
    public required Node finish;
    public required PersonBase loffa;
    public int _trashCountForGame = 6, _spotCountForGame = 2;
    /// <summary>Seconds to enjoy the clean cabin.</summary>
    public float _finishDelay = 2;

    readonly List<string> WellDoneSounds = ["pp -  (15)", "pp -  (16)"];

    /// <summary>What is still to be done, now and later.</summary>
    List<Trash> _currentTrashList = [], _spotList = [];
    Trash? _currentTrash;

    public readonly Signal<Trash> OnSelectTrashItem = new();
    public readonly Signal OnFinishGame = new(), OnSpotCleaned = new(), OnWrongBox = new();

    public List<Trash> ListTrash => _currentTrashList;
    /// <summary>The sponge has come and may be used.</summary>
    public bool AreSpotsReady { get; private set; }
    TrashBox _trashBox => boxes[0];

    protected override void OnWake() => instance.Value = this;

    protected override void OnStart()
    {
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        Narrator.Ask(this, "hp-471", line => loffa.StartSaying(line));
        SpotsSetInteractable(false);
        _currentTrashList = GetTrashListForGame(_trash);
        _spotList = GetTrashListForGame(_spots);
        _trashBox.DelayedShow(1, CheckTrashCount);      // a tidy cabin may only have spots
    }

    /// <summary>Some by chance; the others stay away this time.</summary>
    public List<Trash> GetTrashListForGame(Trash[] items)
    {
        if (items.Length == 0) return [];
        int count = items[0].TypeTrash == TrashType.Spot ? _spotCountForGame : _trashCountForGame;
        var shuffled = ZUB.Utils.Shuffle(items, true);
        foreach (var other in shuffled.Skip(count)) other.Node.On = false;
        return [.. shuffled.Take(count)];
    }

    public void SpotsSetInteractable(bool value)
    {
        AreSpotsReady = value;
        foreach (var spot in _spots) spot.SetInteractable(value);
    }

    // ---- what the child does

    public void ChoiceTrashItem(Trash item)
    {
        AudioController.PlaySound("graz");
        if (item.TypeTrash == TrashType.Spot)
        {
            if (Wash.Instance is { StateWash: Wash.State.Wait or Wash.State.MoveToBackWait } sponge) sponge.GoClear(item);
        }
        else
        {
            _currentTrash = item;
            OffBackLight();
            item.SwitchBackLight(true);
        }
        OnSelectTrashItem.Raise(item);
    }

    /// <summary>A bin was tapped: is it the right one for what was chosen?</summary>
    public void ChoiceTrashBox(TrashBox box)
    {
        if (_currentTrash is not { } item || !_trashBox.IsReady) return;
        if (!ChoiceTrashBox(box, item.TypeTrash == box.TypeTrash)) return;
        item.StartMoveToTrashBox(box.PointForTrash);
        RemoveTrashOnList(item);
    }

    /// <summary>Now and then Loffa praises. Answers whether it was right.</summary>
    public bool ChoiceTrashBox(TrashBox box, bool value)
    {
        if (!value)
        {
            box.AnimationNotThisBox();
            OnWrongBox.Raise();
            return false;
        }
        box.AnimationTrashInBoxDone();
        // one mouth says one thing at a time
        if (CoinFlip.FlipCoin_Bool() && !AudioControllerHelper.IsVoiceSpeaking()) loffa.SayMeanwhile(RandomList.RandomInList(WellDoneSounds));
        return true;
    }

    /// <summary>The bin that a piece was let go over.</summary>
    internal TrashBox? BoxBelow(Trash item) => !_trashBox.IsReady ? null : boxes.Where(b => item.Touches(b.Node)).MinBy(b => MathF.Abs(b.Node.Place.X - item.Node.Place.X));

    public void OffBackLight()
    {
        foreach (var item in _currentTrashList) item.SwitchBackLight(false);
    }

    // ---- how it goes on

    public void RemoveTrashOnList(Trash item)
    {
        ArgumentNullException.ThrowIfNull(item);
        item.SwitchBackLight(false);
        _currentTrashList.Remove(item);
        if (_currentTrash == item) _currentTrash = null;
        Narrator.GotOn();
        CheckTrashCount();
    }

    public void CheckTrashCount()
    {
        if (_currentTrashList.Count > 0) return;
        if (!_trashBox.IsReady)
        {
            StopRoutines();
            Run(FinishScene());
            return;
        }
        _trashBox.Hide();
        _currentTrashList = _spotList;
        if (_spotList.Count == 0)
        {
            CheckTrashCount();
            return;
        }
        _bucket.MoveToTarget(Eases.InQuint, Eases.OutQuint, () =>
        {
            SpotsSetInteractable(true);
            if (Wash.Instance is { } sponge) World.Current.Input.HandOver(sponge.Node);
            Narrator.Ask(this, "hp-472", line => loffa.StartSaying(line));
        });
    }

    public void SpotCleaned()
    {
        OnSpotCleaned.Raise();
        if (_currentTrashList.Count == 0) _bucket.MoveToDefault();
    }

    IEnumerator FinishScene()
    {
        OnFinishGame.Raise();
        AudioController.PlaySound("ep-ji-30");
        finish.On = true;
        loffa.Play(loffa.GetHappyAnimatorState());
        yield return _finishDelay;
        NewSaveStatus.Instance?.PlaneNewStatus();
    }
}
