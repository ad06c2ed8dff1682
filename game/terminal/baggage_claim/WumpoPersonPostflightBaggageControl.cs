using static Airport.BaggageClaim.BaggageStatePostflightBaggageControl;

namespace Airport.BaggageClaim;

/// <summary>One of the family. While its own suitcase is held, it thinks of it and is ready to take it.</summary>
public sealed class WumpoPersonPostflightBaggageControl : Component, ITrigger
{
    const float joyVolume = 1;

    public required PersonBase PersonBase;
    public required BaggageTypePostflightBaggageControl baggageType;
    public required BaggagePostflightBaggageControl wumpoFamilyPersonBaggage;
    /// <summary>Where its suitcase stands in the end.</summary>
    public required Node placeToPutBaggage;
    public required Node wishCloud;
    public readonly Signal onPersonReceivedBaggage = new();

    string[] JoySounds => PersonBase.type switch
    {
        PersonType.Wumpo => ["uv-hp-71", "uv-hp-72", "uv-hp-76", "uv-hp-78"],
        PersonType.Kavuk => ["uv-ji-5", "uv-ji-9", "uv-ji-19"],
        PersonType.Mama => ["uv-mh-1", "uv-mh-11", "uv-mh-12"],
        PersonType.Papa => ["uv-dh-1", "uv-dh-12", "uv-dh-13"],
        _ => [],
    };

    protected override void OnStart()
    {
        Wish(false);
        wumpoFamilyPersonBaggage.onWumpoFamilyBaggageTake.Add(this, () => Wish(true));
        wumpoFamilyPersonBaggage.onWumpoFamilyBaggageDrop.Add(this, () => Wish(false));
        wumpoFamilyPersonBaggage.Belongs = () => Node.Place;
    }

    void Wish(bool on)
    {
        wishCloud.On = Node.Need<Collider>().Enabled = on;
        Node.Need<FigureRenderer>().Watched = on ? wumpoFamilyPersonBaggage.Node : null;
    }

    public void OnEnter(Collider other)
    {
        if (other.Node.Get<BaggagePostflightBaggageControl>() is not { BaggageState: Dragging } baggage || baggage.BaggageType != baggageType) return;
        if (JoySounds is { Length: > 0 } sounds) AudioController.PlaySound(Chance.Of(sounds), volume_override: joyVolume);
        baggage.ArriveAt(placeToPutBaggage, Node.Need<SortingGroup>().Order + 1);
        Wish(false);
        Run(PersonBase.Do(AnimatorState.joy, AnimatorState.Idle1));
        onPersonReceivedBaggage.Raise();
    }

    /// <summary>Everybody has got theirs: joy without end.</summary>
    public void Cheer()
    {
        StopRoutines();
        PersonBase.Play(AnimatorState.joy);
    }
}
