namespace Airport.Classic.PassportDesk;

/// <summary>Where a passport or a stamp belongs.</summary>
public abstract class ASlot1 : Component, IDrop
{
    /// <summary>Where the hand leads when it helps.</summary>
    public virtual Node Mark => Node;

    public void OnDrop(Touch touch) { if (touch.Pressed?.Get<AUIInteactiveObj1>() is { } thing) Put(thing); }

    public void Put(AUIInteactiveObj1 thing) { if (CanvasController1.Instance!.Check(thing)) Take(thing); }

    /// <summary>It is the right one.</summary>
    protected abstract void Take(AUIInteactiveObj1 thing);
}

/// <summary>The officer herself, and her desk.</summary>
public sealed class SlotToPutPassport1 : ASlot1
{
    /// <summary>The outline on the desk.</summary>
    public override Node Mark => Node.Parent!;

    protected override void Take(AUIInteactiveObj1 thing) => CanvasController1.Instance!.Pass();
}

/// <summary>The dotted circle in an open passport.</summary>
public sealed class SlotToPutStamps1 : ASlot1
{
    const float flight = 0.25f, stamping = 1.3f, seen = 0.7f;

    /// <summary>Everybody's, by owner.</summary>
    public required IReadOnlyDictionary<string, Node> sheets;
    /// <summary>What the stamp prints.</summary>
    public required Node ink;

    public void Open(string owner)
    {
        foreach (var (name, sheet) in sheets) sheet.On = name == owner;
        (Node.On, ink.On) = (true, false);
    }

    protected override void Take(AUIInteactiveObj1 thing)
    {
        Tween.Kill(thing.Node);
        thing.Node.MoveTo(Node.Place, flight).OnDone(() => ink.On = true);
        After(stamping, () =>
        {
            thing.DropElement(lastTouch: false);
            CanvasController1.Instance!.Pass();
            After(seen, Node.Need<FadesIn>().Leave);
        });
    }
}
