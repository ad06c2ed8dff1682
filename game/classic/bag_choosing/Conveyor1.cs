using System.Collections;
using System.Numerics;
using Assets._Scripts.All;
using Engine;

namespace Assets._Scripts.Game.G1ChooseBag;

/// <summary>The belt. It lines up what is dropped on it, and carries everything away to the right.</summary>
public class Conveyor1 : Component
{
    const int places = 6;
    const float band = 1, firstGap = 3, gap = 0.5f, glide = 0.25f, run = 3.5f, beyond = 20;

    protected readonly List<Item1> _items = [];
    protected Node Tape = null!;
    protected bool isRunning;

    /// <summary>Units a second.</summary>
    public required float Speed;
    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<Item1> Items => _items;
    public event OnClick? OnStopConveyor;

    protected override void OnWake() => Tape = Node.Find("Tape")!;

    /// <summary>Something was dropped: on the belt it joins the row, and what lay there and was dropped elsewhere flies home.</summary>
    /// <returns>False: nothing changes; it belongs where it was taken from.</returns>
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
    public virtual void RevetPos()
    {
        float x = Camera.Main!.View.Left + firstGap;
        foreach (var item in _items)
        {
            item.Stand(item.Node.Place);
            item.Node.MoveTo(new Vector2(x + item.Width / 2, Tape.Place.Y), glide);
            x += item.Width + gap;
        }
    }

    public virtual void ConveyorGo() => Run(_ConveyorGo());

    protected virtual IEnumerator _ConveyorGo()
    {
        isRunning = true;
        foreach (var item in _items) item.Stand(item.Node.Place, isTouchable: false);
        var goal = new Vector2(Camera.Main!.View.Right + beyond, Tape.Place.Y);
        for (float time = 0; time <= run; time += Time.Delta)
        {
            foreach (var node in _items.Select(item => item.Node).Append(Tape))
                node.Place = MoveTowards(node.Place, goal, Speed * Time.Delta);
            yield return null;
        }
        Tape.LocalPosition = default;
        _items.Clear();
        isRunning = false;
        ConveyorStop();
    }

    protected static Vector2 MoveTowards(Vector2 from, Vector2 to, float most)
    {
        float way = Vector2.Distance(from, to);
        return way <= most ? to : from + (to - from) * (most / way);
    }

    public void ConveyorStop() => OnStopConveyor?.Invoke();
}
