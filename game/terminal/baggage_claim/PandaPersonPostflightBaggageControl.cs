using static Airport.BaggageClaim.BaggageStatePostflightBaggageControl;
using static Airport.BaggageClaim.BaggageTypePostflightBaggageControl;

namespace Airport.BaggageClaim;

/// <summary>A dreamy panda: now and then it helps itself to a passing suitcase, once also to a wrong one.</summary>
public sealed class PandaPersonPostflightBaggageControl : Component, ITrigger
{
    public required PersonBase personBase;
    /// <summary>A wrong suitcase goes to the last place.</summary>
    public required Node[] placesToPutBaggage;
    /// <summary>It takes a suitcase when a draw from 1 to 100 is below this.</summary>
    public required int chanceToTakeBaggage;
    public readonly Signal onWrongBaggageTaken = new();

    public bool[] isPlacesAvailable = [];
    public bool isTookWrongBaggage;

    protected override void OnStart() => isPlacesAvailable = [.. placesToPutBaggage.Select(_ => true)];

    public void OnEnter(Collider other)
    {
        if (other.Node.Get<BaggagePostflightBaggageControl>() is not { BaggageState: OnConveyer } baggage) return;
        bool isWrong = baggage.BaggageType != Other;
        int place = Array.IndexOf(isPlacesAvailable, true);
        if (place < 0 || isWrong && isTookWrongBaggage || Chance.Range(1, 101) >= chanceToTakeBaggage) return;
        if (isWrong) place = placesToPutBaggage.Length - 1;
        isPlacesAvailable[place] = false;
        Run(TakeBaggageRoutine(baggage, place, isWrong));
    }

    IEnumerator TakeBaggageRoutine(BaggagePostflightBaggageControl baggage, int place, bool isWrong)
    {
        yield return null;
        if (baggage is not { IsActive: true, BaggageState: OnConveyer })
        {
            isPlacesAvailable[place] = true;        // the child was quicker
            yield break;
        }
        AudioController.PlaySound("win_baggage");
        int order = Node.Need<SortingGroup>().Order + place + 1;
        baggage.BaggageState = TakenByOther;
        baggage.PreviousParent = placesToPutBaggage[place];
        baggage.SetNewLayerOrder(order);
        baggage.FlyTo(baggage.PreviousParent, Eases.InQuint);
        baggage.Glow(red: true);
        baggage.BelongsTo(this, () =>
        {
            baggage.Node.SetParent(null);
            baggage.Glow(red: false);
        }, () =>
        {
            baggage.Glow(red: true);
            baggage.SetNewLayerOrder(order);
            baggage.FlyTo(baggage.PreviousParent, Eases.Linear, () => baggage.BaggageState = TakenByOther);
        });
        if (isWrong)
        {
            isTookWrongBaggage = true;
            onWrongBaggageTaken.Raise();
        }
        yield return personBase.Do(AnimatorState.take_passport);
        personBase.Play(AnimatorState.Idle1);
    }
}
