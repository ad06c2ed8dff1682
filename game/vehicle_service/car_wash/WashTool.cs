using Airport.VehicleService;

/// <summary>
/// A tool that glides after the finger over the truck. It need not be hit: while it works, a finger anywhere calls it. It
/// misses nothing on its way.
/// </summary>
public abstract class WashTool : Component, IPress, IDrag
{
    /// <summary>Smaller than any bubble with a tool on it.</summary>
    const float Step = 0.6f;
    /// <summary>Units a second.</summary>
    const float Fastest = 14;
    /// <summary>So many seconds after the last stroke that helped the hand comes back.</summary>
    const float Patience = 6;

    /// <summary>The part that touches the bubbles, and half its size.</summary>
    public required Node head;
    public required Vector2 headHalf;

    /// <summary>The hand shows how it is used; the first stroke that helps sends it away.</summary>
    public readonly Signal onShowFinger = new(), onHideFinger = new();
    protected bool firstTup;
    bool isOut;
    /// <summary>Where it goes, and where the finger is by now.</summary>
    Vector2 goal, next;

    /// <summary>It works, and a finger can take it.</summary>
    public bool IsOut
    {
        get => isOut;
        set
        {
            isOut = value;
            goal = next = Node.Place;
            if (Get<Collider>() is { } grip) (grip.Enabled, grip.Reach) = (value, Collider.Anywhere);
            if (value) World.Current.Input.HandOver(Node);
        }
    }

    protected override void OnStart() => IsOut = false;

    public void OnShowFinger()
    {
        if (!isOut) return;
        firstTup = true;
        onShowFinger.Raise();
    }

    public void OnPress(Touch touch) => Follow(touch.World);
    public void OnDrag(Touch touch) => Follow(touch.World);

    void Follow(Vector2 finger)
    {
        if (isOut) next = Within(finger);
    }

    protected override void OnUpdate()
    {
        // first it arrives: a hand that shakes wildly wipes the edges, too
        if (Node.Place == goal) goal = next;
        Vector2 from = Node.Place, way = goal - from;
        if (!isOut || way == default) return;
        float step = Fastest * Time.Delta;
        if (way.Length() > step) way *= step / way.Length();
        else goal = from + way;
        int steps = 1 + (int)(way.Length() / Step);
        for (int i = 1; i <= steps && isOut; i++)
        {
            Node.Place = from + way * i / steps;
            foreach (var bubble in Bubbles)
                if (bubble.IsMet(bubble.IsTouched(head.Place, headHalf)) && isOut) WorkAt(bubble);
        }
    }

    static BubbleWash[] Bubbles => WashController.Instance?.bubbles ?? [];

    /// <summary>Where nothing is left to do it helps the nearest place: small children rub the middle, and search for no corner.</summary>
    void WorkAt(BubbleWash bubble)
    {
        var place = IsLeft(bubble) ? bubble : Bubbles.Where(IsLeft).MinBy(b => Vector2.Distance(b.Node.Place, bubble.Node.Place));
        if (place == null) return;
        Cancel(OnShowFinger);
        After(Patience, OnShowFinger);
        if (firstTup)
        {
            firstTup = false;
            onHideFinger.Raise();
        }
        Rub(place);
    }

    /// <summary>Where it may go.</summary>
    protected abstract Vector2 Within(Vector2 finger);
    /// <summary>It still has to be rubbed.</summary>
    protected abstract bool IsLeft(BubbleWash bubble);
    protected abstract void Rub(BubbleWash bubble);
}

/// <summary>The foam hose.</summary>
public sealed class Pistol : WashTool
{
    protected override void OnStart()
    {
        base.OnStart();
        After(0.5f, () => AudioController.PlaySound("hose water", volume_override: 0.4f, loop: true));
        After(1, () =>
        {
            Narrator.Ask(WashController.Instance!, "n-40");
            Node.MoveYTo(0, 0.5f).OnDone(() => IsOut = true);
        });
        After(2, OnShowFinger);
    }

    protected override Vector2 Within(Vector2 finger) => Vector2.Clamp(finger, new(-5, -3), new(7, 3.5f));

    protected override bool IsLeft(BubbleWash bubble) => !bubble.isBubbleActive;

    protected override void Rub(BubbleWash bubble)
    {
        if (bubble.Rub(bubble._spriteBubble, grows: true)) bubble.ActiveBubble(longestWait: 0.1f);
    }
}

/// <summary>A brush that rolls in from the left and stays beside and over the truck.</summary>
public abstract class RollingBrush : WashTool
{
    /// <summary>Where it stands when it has come, and how far it may go.</summary>
    const float Edge = 6.6f, Lowest = -3.4f, Highest = 1.2f;

    /// <summary>Take turns while it rolls.</summary>
    public required Node bristles1, bristles2;

    public abstract void StartStage();

    protected override void OnStart()
    {
        base.OnStart();
        Every(0, 0.08f, Roll);
    }

    void Roll()
    {
        if (Time.Delta > 0) (bristles1.On, bristles2.On) = (!bristles1.On, bristles1.On);
    }

    protected void RollIn(float seconds, Action arrived) => Node.MoveXTo(-Edge, seconds).With(Eases.OutCubic).OnDone(() =>
    {
        IsOut = true;
        arrived();
        OnShowFinger();
    });

    /// <summary>Its work is done.</summary>
    public void Leave()
    {
        IsOut = false;
        onHideFinger.Raise();
        Node.MoveXTo(20, 2).With(Eases.InSine).OnDone(() => Node.On = false);
    }

    protected override Vector2 Within(Vector2 finger) => new(Math.Clamp(finger.X, -Edge, Edge), Math.Clamp(finger.Y, Lowest, Highest));
}

/// <summary>Scrubs: foam becomes water.</summary>
public sealed class WashCloth : RollingBrush
{
    public override void StartStage()
    {
        AudioController.PlaySound("03_X-ray_On", volume_override: 0.7f);
        RollIn(1.55f, () =>
        {
            AudioController.PlaySound("03_X-ray_loop", volume_override: 0.7f, loop: true);
            AudioController.PlaySound("BubblesWash", loop: true);
            Narrator.Ask(WashController.Instance!, "n-41");
        });
    }

    protected override bool IsLeft(BubbleWash bubble) => bubble.isBubbleActive;

    protected override void Rub(BubbleWash bubble)
    {
        if (!bubble.Rub(bubble._spriteBubble, grows: false)) return;
        bubble.DeActiveBubble();
        bubble.ActiveWater();
    }
}

/// <summary>Rinses the water away.</summary>
public sealed class BrushFinal : RollingBrush
{
    public override void StartStage()
    {
        After(1.6f, () => AudioController.PlaySound("carWash_2_start", volume_override: 0.4f));
        RollIn(2, () =>
        {
            AudioController.PlaySound("carWash_2_middle", volume_override: 0.4f, loop: true);
            Narrator.Ask(WashController.Instance!, "n-411");
        });
    }

    protected override bool IsLeft(BubbleWash bubble) => bubble.isWaterActive;

    protected override void Rub(BubbleWash bubble)
    {
        if (bubble.Rub(bubble._spriteWater, grows: false)) bubble.DeActiveWater();
    }
}
