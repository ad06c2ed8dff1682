using Game.FingerTutorials;
using SkiaSharp;
using ZUB.Audio;

namespace Airport.VehicleService.Painting;

/// <summary>
/// The dents of a car. One or two of its pieces are broken; one after the other goes into the bin, and new ones take their
/// places, grey until they are painted.
/// </summary>
public sealed class InitBrokenCar : Component
{
    /// <summary>So near to its place a new piece must be dropped.</summary>
    const float Reach = 0.5f;
    /// <summary>So far left of a piece the machine stands that works at it.</summary>
    const float GrinderArm = 1;

    public required CarSkeleton currentSkeletonCar;
    /// <summary>For each piece: its glow, the broken piece that can be dragged away, and the place where the new one belongs. Off at first.</summary>
    public required Node[] DetailsGO, BrokenDetailsGO, DetailsExampleGO;
    /// <summary>What is seen where pieces are missing, and paper over windows and wheels while new ones are sprayed.</summary>
    public required Node inside, masking;
    /// <summary>A machine that works at the dented piece until that is off.</summary>
    public required Node m_Grinder, m_GrinderLeaves;
    public required Particles sparks;
    public required Node m_Bin, binInSight, binOutOfSight;

    /// <summary>Dented pieces that are still on, and places that are still empty.</summary>
    readonly List<int> dented = [], missing = [];
    PlayingSound hum = PlayingSound.Empty;

    /// <summary>The pieces that were dented, in their order.</summary>
    public IReadOnlyList<int> NewPieces { get; private set; } = [];
    public IReadOnlyList<int> Missing => missing;

    protected override void OnWake()
    {
        for (int i = 0; i < BrokenDetailsGO.Length; i++)
        {
            var piece = BrokenDetailsGO[i].Need<Draggable>();
            (piece.Sound, piece.Arrived) = ("trash_" + (1 + i % 3), _ => NextSLot());
        }
    }

    public void Init(SKColor colour)
    {
        var all = Enumerable.Range(0, CarBase.WholeDetails.Count).ToArray();
        Chance.Shuffle(all);
        NewPieces = [.. all.Take(1 + Chance.Below(2)).Order()];
        dented.AddRange(NewPieces);
        for (int piece = 0; piece < all.Length; piece++)
        {
            ShowPiece(piece, dented.Contains(piece) ? CarBase.BrokenDetails[piece] : CarBase.WholeDetails[piece]);
            var broken = BrokenDetailsGO[piece].GetBelow<Sprite>(alsoInactive: true)!;
            broken.Picture = broken.Picture!.Tinted(colour);
        }
    }

    /// <param name="slot">null: the place is empty.</param>
    void ShowPiece(int piece, string? slot)
    {
        currentSkeletonCar.Attach(CarBase.WholeDetails[piece], slot);
        currentSkeletonCar.Attach(CarBase.BrokenDetails[piece], slot);
    }

    // ---- off with the old pieces

    public void ViewBrokenDetails()
    {
        inside.On = true;
        m_Bin.MoveTo(binInSight.Place, 1);
        m_Grinder.Place = m_GrinderLeaves.Place;
        m_Grinder.On = true;
        hum = AudioController.PlaySound("grinder", volume_override: 0.6f, loop: true);
        CallForNext();
    }

    void CallForNext()
    {
        int piece = dented[0];
        ShowPiece(piece, null);
        BrokenDetailsGO[piece].On = true;
        DetailsGO[piece].On = true;
        SendGrinder(DetailsGO[piece].Place.X - GrinderArm, 1);
        sparks.Node.Place = DetailsGO[piece].Place;
        sparks.Play();
        DetailsGO[piece].GetBelow<Sprite>()!.FadeTo(0.3f, 0.7f).Loop(-1, LoopKind.BackAndForth);
    }

    Tween SendGrinder(float x, float seconds)
    {
        Tween.Kill(m_Grinder);
        return m_Grinder.MoveXTo(x, seconds);
    }

    /// <summary>A piece is in the bin.</summary>
    public void NextSLot()
    {
        int piece = dented[0];
        dented.RemoveAt(0);
        missing.Add(piece);
        BrokenDetailsGO[piece].SizeTo(0.01f, 0.3f).OnDone(() => BrokenDetailsGO[piece].On = false);
        DetailsGO[piece].On = false;
        if (dented.Count > 0)
        {
            CallForNext();
            return;
        }
        sparks.Stop();
        hum.Stop();
        SendGrinder(m_GrinderLeaves.Place.X, 2).OnDone(() => m_Grinder.On = false);
        m_Bin.MoveTo(binOutOfSight.Place, 1).After(0.5f);
        foreach (int place in missing) DetailsExampleGO[place].On = true;
        GameManager.Instance!.ViewTopPanel();
    }

    // ---- on with the new ones

    /// <summary>-1: no car has such a piece.</summary>
    static int PieceOf(string value) => ObjectToPaint.Pieces.ToList().IndexOf(value);

    /// <summary>Where a new piece belongs. One that is on already takes no second.</summary>
    public Vector2? PlaceOf(string value) => missing.Contains(PieceOf(value)) ? DetailsExampleGO[PieceOf(value)].Place : null;

    /// <summary>Whether a new piece fits where it is dropped.</summary>
    public bool ChekDetails(string value, Vector2 place) => PlaceOf(value) is { } own && Vector2.Distance(place, own) < Reach;

    public void SetPartOfDetail(string value)
    {
        int piece = PieceOf(value);
        if (!missing.Remove(piece)) return;
        DetailsExampleGO[piece].On = false;
        ShowPiece(piece, CarBase.WholeDetails[piece]);
        currentSkeletonCar.Paint(CarBase.WholeDetails[piece], Paints.Of(CarColor.Grey));
        if (missing.Count > 0) return;
        inside.On = false;
        GameManager.Instance!.StartPainting();
    }

    /// <summary>Doors of other cars fit, too, but its own one lies on the tray.</summary>
    public ChooseDetail OwnIcon(ChooseDetail[] icons, int piece) =>
        icons.First(i => i.DetailID == ObjectToPaint.Pieces[piece] && i.look.File.EndsWith(currentSkeletonCar.look.File.Split('_')[^1], StringComparison.Ordinal));

    public void Wrapped(bool on) => masking.On = on;

    // ---- what a waiting child is shown

    internal IEnumerator? ToTheBin(FingerSkeleton hand) => dented.Count > 0 ? hand.Drag(BrokenDetailsGO[dented[0]], m_Bin) : null;
}
