using Assets._Scripts.All;

namespace Assets._Scripts.Game.G1ChooseBag;

/// <summary>The belt. It lines up what is dropped on it, and carries everything away to the right.</summary>
public sealed class Conveyor1 : Component
{
    const int places = 6;
    const float band = 1, firstGap = 3, gap = 0.5f, run = 3.5f;

    readonly List<Item1> _items = [];
    bool isRunning;

    public required Node Tape;
    /// <summary>Units a second.</summary>
    public required float Speed;
    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<Item1> Items => _items;
    public event OnClick? OnStopConveyor;

    /// <summary>Something was dropped: on the belt it joins the row, and what lay there and was dropped elsewhere flies home.</summary>
    /// <returns>False: nothing has changed.</returns>
    public bool AddItem(Item1 item)
    {
        if (Math.Abs(item.Node.Place.Y - Node.Place.Y) > band) return RemoveItem(item);
        if (isRunning || _items.Count == places || _items.Contains(item)) return false;
        _items.Add(item);
        RevetPos();
        return true;
    }

    public bool RemoveItem(Item1 item)
    {
        if (!_items.Remove(item)) return false;
        item.ToBag();
        RevetPos();
        return true;
    }

    /// <summary>Lines up the bags from the left.</summary>
    void RevetPos()
    {
        float x = Camera.Main!.View.Left + firstGap;
        foreach (var item in _items)
        {
            item.GoTo(new(x + item.Width / 2, Tape.Place.Y));
            x += item.Width + gap;
        }
    }

    public void ConveyorGo() => Run(_ConveyorGo());

    IEnumerator _ConveyorGo()
    {
        isRunning = true;
        foreach (var item in _items) item.TurnOff(true);
        for (float time = 0; time <= run; time += Time.Delta)
        {
            foreach (var node in _items.Select(item => item.Node).Append(Tape)) node.Place += new Vector2(Speed * Time.Delta, 0);
            yield return null;
        }
        Tape.LocalPosition = default;
        _items.Clear();
        isRunning = false;
        OnStopConveyor?.Invoke();
    }
}
