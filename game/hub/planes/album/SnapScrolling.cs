/*
 * Moves its own node, the strip of cards, so that one card comes to rest in the middle. OnEnable
 * spaces the cards and works out a stop for each. Each fixed step then finds the nearest stop,
 * resizes the cards and, once the strip is almost still and no finger drags it, glides to that
 * stop or to the one of a tapped card.
 */
namespace Airport;

/// <summary>A row of cards that is pulled sideways: the nearest card grows and comes to rest in the middle.</summary>
public sealed class SnapScrolling : Component
{
    /// <summary>Below these speeds (units of the canvas a second) it stops rolling, and begins to snap.</summary>
    const float slow = 400, still = 4;

    static readonly Living<SnapScrolling> living = new();
    public static SnapScrolling? instance => living.Value;

    public required IReadOnlyList<Node> planeElement;
    /// <summary>Its width sets the distance of the cards.</summary>
    public required Node levelButtonTemplate;
    public required ScrollView scrollRect;
    public int panOffset = 60;
    public float scaleOffset = 4, snapSpeed = 12, scaleSpeed = 12;

    /// <summary>
    /// The strip's position that centres each card, by the card's index. The values fall from left
    /// to right: with a step of 380 they are 0, -380, -760.
    /// </summary>
    Vector2[] pansPos = [];
    int selectedPanID, indexPosPlane;
    /// <summary>A card that was tapped comes to the middle.</summary>
    int? called;
    bool isScrolling;
    float contentY;

    public int SelectedPanID => selectedPanID;

    protected override void OnWake()
    {
        living.Value = this;
        scrollRect.DragStarted.Add(this, () => Scrolling(true));
        scrollRect.DragEnded.Add(this, () => Scrolling(false));
    }

    protected override void OnEnable()
    {
        // Opens at the first plane not yet owned. If all are owned FindIndex gives -1, and the
        // index stays as it was, 0 at first.
        int first = planeElement.ToList().FindIndex(c => !c.Need<StorePlane>().IsPurchased);
        if (first >= 0) indexPosPlane = first;
        float step = 0.8f * levelButtonTemplate.NeedFrame().Size.X + panOffset;
        pansPos = new Vector2[planeElement.Count];
        // Card 0 is not moved and its stop stays at zero; the others are placed from their left
        // neighbour, so the order of the loop matters.
        for (int i = 1; i < planeElement.Count; i++)
        {
            planeElement[i].LocalPosition = new(planeElement[i - 1].LocalPosition.X + step, planeElement[i].LocalPosition.Y, 0);
            pansPos[i] = new(-planeElement[i].LocalPosition.X, -planeElement[i].LocalPosition.Y);
        }
        contentY = Node.LocalPosition.Y;
        called = null;
        Place(pansPos[indexPosPlane].X);
    }

    public void Call(Node card)
    {
        // The card must be one of planeElement, or the index would be -1 and fail in
        // OnFixedUpdate. Clearing the speed lets the glide begin without waiting for the roll to
        // end.
        called = planeElement.ToList().IndexOf(card);
        scrollRect.Velocity = default;
    }

    public void Scrolling(bool scroll)
    {
        // A new drag cancels the tapped card, so that the strip does not return to it after the
        // finger lets go.
        called = null;
        isScrolling = scroll;
        scrollRect.Inertia = true;
    }

    protected override void OnFixedUpdate()
    {
        float p = Node.LocalPosition.X;
        // Stops run towards negative X, so past the first card means greater and past the last
        // means smaller. Out there the roll ends at any speed.
        bool beyond = p >= pansPos[0].X || p <= pansPos[^1].X;
        for (int j = 0; j < pansPos.Length; j++)
        {
            float far = Math.Abs(p - pansPos[j].X);
            if (far < Math.Abs(p - pansPos[selectedPanID].X)) selectedPanID = j;
            var card = planeElement[j];
            // The size is 240 / distance, held between 0.2 and 1: full up to 240 away, 0.63 for a
            // neighbour at 380, and 0.2 from 1200 on.
            card.Size = Smooth(card.Size, far > 0 ? Math.Clamp(scaleOffset * panOffset / far, 0.2f, 1) : 1, scaleSpeed);
        }
        float speed = Math.Abs(scrollRect.Velocity.X);
        if (!isScrolling && (beyond || speed < slow)) scrollRect.Inertia = false;
        if (speed <= still && !isScrolling) Place(Smooth(p, pansPos[called ?? selectedPanID].X, snapSpeed));
    }

    void Place(float x) => Node.LocalPosition = new(x, contentY, 0);

    static float Smooth(float from, float to, float speed)
    {
        float t = Math.Clamp(speed * Time.FixedDelta, 0, 1);
        // An S-curve over t, so a step never overshoots: t = 0.2 covers 3 * 0.04 - 2 * 0.008 =
        // 0.104 of the gap.
        return from + (to - from) * (3 * t * t - 2 * t * t * t);
    }
}
