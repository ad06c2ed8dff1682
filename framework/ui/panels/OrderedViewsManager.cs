using System.Diagnostics.CodeAnalysis;
using ZUB.ADS.Core;

namespace ZUB;

/// <summary>Something that lies over the scene and gives way to what is more important.</summary>
public interface IOrderedView { void OnVisibilityChanged(bool visible); }

/// <summary>
/// The stack of cards and panels: only those of the highest order are seen, the others come back when they are gone.
/// </summary>
public static class OrderedViewsManager
{
    sealed class Entry(IOrderedView view, int order)
    {
        readonly WeakReference<IOrderedView> view = new(view);
        public readonly int order = order;
        public bool visible;

        /// <summary>A view that was destroyed counts as vanished.</summary>
        public bool TryGet([NotNullWhen(true)] out IOrderedView? found) => view.TryGetTarget(out found) && found is not Component { IsDestroyed: true };
    }

    sealed class State
    {
        public bool global_visible = true;
        public readonly List<Entry> stack = [];     // from the top down

        public State() => AdsInterop.OnFullscreenAdVisibilityChanged += ad => SetVisibility(!ad);
    }

    static readonly PerRun<State> run = new(() => new());

    /// <param name="order">0: above everything that is there.</param>
    public static void AddView(IOrderedView? view, int order = 0)
    {
        if (view == null)
        {
            Log.Error("Ordered Views: You trying add is NULL");
            return;
        }
        var stack = run.Value.stack;
        bool topGone = DropVanished();
        if (stack.Find(e => e.TryGet(out var v) && v == view) is { } known)
        {
            bool stays = order == 0 ? known.order >= stack[0].order : known.order == order;
            if (stays)
            {
                if (topGone) Refresh();
                return;
            }
            topGone |= stack[0] == known;
            stack.Remove(known);
        }
        int o = order != 0 ? order : GetNextOrder();
        var entry = new Entry(view, o);
        int place = stack.FindIndex(e => e.order <= o);
        stack.Insert(place < 0 ? stack.Count : place, entry);
        if (stack[0] == entry)
        {
            Refresh();
            return;
        }
        if (topGone) Refresh();
        stack[0].TryGet(out var top);
        Log.Info($"Ordered Views: You added new View with low order and call hide.\nYour order: {o} < top order: {stack[0].order} of {top?.GetType().FullName}");
        if (!Tell(entry, view, false)) stack.Remove(entry);
    }

    public static void RemoveView(IOrderedView? view)
    {
        if (view == null)
        {
            Log.Error("Ordered Views: You trying remove is NULL view");
            return;
        }
        var stack = run.Value.stack;
        var top = stack.FirstOrDefault();
        stack.RemoveAll(e => e.TryGet(out var v) && v == view);
        DropVanished();
        if (stack.FirstOrDefault() != top) Refresh();
    }

    public static void SetVisibility(bool visible)
    {
        if (run.Value.global_visible == visible) return;
        run.Value.global_visible = visible;
        Refresh();
    }

    public static bool IsVisibilityAny() => run.Value.global_visible && run.Value.stack.Count > 0;
    /// <summary>A card or a panel is seen. A phone's banner, which lies below all others, is none.</summary>
    public static bool IsCardSeen => IsVisibilityAny() && run.Value.stack[0].order > int.MinValue;
    public static int GetNextOrder() => run.Value.stack is [var top, ..] ? top.order + 1 : 1;

    /// <summary>Tells every view whose turn to be seen has come or gone.</summary>
    public static void Refresh()
    {
        var s = run.Value;
        DropVanished();
        for (int i = 0; i < s.stack.Count; i++)
        {
            var entry = s.stack[i];
            bool wanted = s.global_visible && entry.order == s.stack[0].order;
            if (wanted == entry.visible || !entry.TryGet(out var view)) continue;
            if (Tell(entry, view, wanted)) continue;
            s.stack.Remove(entry);
            i = wanted ? -1 : i - 1;        // others may have their turn now
        }
    }

    static bool Tell(Entry entry, IOrderedView view, bool visible)
    {
        entry.visible = visible;
        try
        {
            view.OnVisibilityChanged(visible);
            return true;
        }
        catch (Exception e)
        {
            Utils.LogException(e, "Ordered View");
            return false;
        }
    }

    static bool DropVanished()
    {
        var stack = run.Value.stack;
        var top = stack.FirstOrDefault();
        foreach (var gone in stack.Where(e => !e.TryGet(out _)).ToArray())
        {
            Log.Warning($"Ordered Views: The view with order {gone.order} was removed from memory before `this.RemoveView()` was called.\nPlease check if you forgot to call `this.RemoveView()` in the view's life cycle.");
            stack.Remove(gone);
        }
        return stack.FirstOrDefault() != top;
    }
}
