using Airport.FamilyXray;

namespace Airport.Classic.Customs;

/// <summary>Looks into the bags. Between them a shadow lies over its window and its screen.</summary>
public sealed class XRayMachineController1 : XRayMachine
{
    public required BagsController1 bags;

    /// <summary>The bags that were looked through.</summary>
    public int counter { get; private set; }

    public IEnumerator Scan()
    {
        SoundManager1.Instanse?.SoundPlay("ScanerOn");
        bool isClean = !bags.CurrentBag.IsForbidden;
        yield return LookThrough(isClean);
        counter++;
        if (!isClean) Run(Blink());
    }

    /// <summary>Covers what was seen, for the next bag.</summary>
    public void Close()
    {
        Shadow1.Alpha = 1;
        Rest();
    }
}
