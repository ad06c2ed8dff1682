using Airport.Classic;
using Airport.FamilyXray;

namespace Assets._Scripts.Game.G2InBag;

/// <summary>The scanner shows what belongs in the bag behind its screen. What is found disappears from the picture.</summary>
public sealed class XRay1 : Component
{
    /// <summary>Covers the picture while the scanner rests.</summary>
    public required Sprite Shadow;
    public required Sprite Lamp;
    public required Sprite[] outlines;
    public required QuestMaker1 questMaker;
    BagOnTrack1? currentBag;

    /// <summary>The picture is clear: things may come.</summary>
    public bool IsOpen { get; private set; }
    /// <summary>The numbers of the things that still miss.</summary>
    public IEnumerable<int> Wanted => IsOpen ? currentBag!.ImageIndexes.Where((_, place) => outlines[place].Node.On) : [];

    public void QuestInit(BagOnTrack1 bag)
    {
        currentBag = bag;
        questMaker.QuestInit(bag);
    }

    public IEnumerator Scan()
    {
        SoundManager1.Instanse?.SoundPlay("ScanerOn");
        yield return XRayMachine.Flicker(chance => 0.9f * chance, Shadow, Lamp);
        (Shadow.Alpha, Lamp.Alpha, IsOpen) = (0, 1, true);
    }

    public void XRayOff() => (Shadow.Alpha, Lamp.Alpha, IsOpen) = (1, 0, false);

    /// <summary>False: it is not in the bag.</summary>
    public bool CompareWith(int thing)
    {
        if (!Wanted.Contains(thing)) return false;
        outlines[Array.IndexOf(currentBag!.ImageIndexes, thing)].Node.On = false;
        return true;
    }
}
