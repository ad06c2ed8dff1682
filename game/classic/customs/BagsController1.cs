namespace Airport.Classic.Customs;

/// <summary>The four bags of a visit, in a new mixture each time. Two of them hold something that must not fly.</summary>
public sealed class BagsController1 : Component, IShowsTestBag
{
    public const int Count = 4;

    /// <summary>The bag on the belt: one picture plays them all.</summary>
    public required Sprite currentImgOfBag;
    public required SetBagInXRay1 screen;
    public required Template<BagOnTable1> openBag;
    public MiniGameController1 unpacking = null!;
    readonly Queue<BagOnTrack1> bagsOnTrack = [];

    public BagOnTrack1 CurrentBag { get; private set; } = null!;
    /// <summary>Unpacked, until the belt has carried it off.</summary>
    public BagOnTable1? BagFromTable { get; private set; }

    protected override void OnWake()
    {
        for (int i = 0; i < Count; i++) bagsOnTrack.Enqueue(new((ColorEnums1)Chance.Below(4), TypeOfBagsEnum1.Average));
        int[] order = [.. Enumerable.Range(0, Count)];
        Chance.Shuffle(order);
        foreach (int i in order[..2]) bagsOnTrack.ElementAt(i).IsForbidden = true;
        SetCurrentBag();
    }

    /// <summary>Puts the next one on the belt.</summary>
    public void SetCurrentBag()
    {
        if (!bagsOnTrack.TryDequeue(out var bag))
        {
            Log.Info("There are no more bags for the customs");
            return;
        }
        bag.typeOfBag = Chance.OneIn(2) ? TypeOfBagsEnum1.Large : TypeOfBagsEnum1.Normal;
        Show(CurrentBag = bag);
    }

    void Show(BagOnTrack1 bag)
    {
        // what one sees here lies in the suitcase later
        bag.SetRandomIndexes(CustomsThing.Common.Length, bag.IsForbidden ? Array.IndexOf(CustomsThing.All, unpacking.DrawFind()) : null);
        currentImgOfBag.Picture = BagSprites1.GetSprite(bag.collor, bag.typeOfBag);
        screen.QuestInit(bag);
    }

    public BagOnTable1 CreateBagOnTable()
    {
        BagFromTable = openBag.Copy();
        BagFromTable.Dress(CurrentBag);
        return BagFromTable;
    }

    /// <summary>The unpacked bag rides in place of the one that came.</summary>
    public void DestroyCurrentBagFromTable()
    {
        BagFromTable?.Node.Destroy();
        BagFromTable = null;
        currentImgOfBag.Node.On = true;
    }

    public void FORTEST() => Show(new(ColorEnums1.Red, TypeOfBagsEnum1.Smallest));
}
