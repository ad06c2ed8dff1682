using static Airport.Classic.Cues;
using Button = Assets._Scripts.All.Button;

namespace Assets._Scripts.Game.G2InBag;

/// <summary>Shows a child that waits the way to other pages of the shelf.</summary>
/// <param name="again">Seconds until it helps once more.</param>
public abstract class ArrowHelp(float again) : Component
{
    protected const float patience = 15;

    public required XRay1 XRay;
    public required Button left, right;
    public required Choser1 Choser;
    float timer;

    /// <summary>The arrow towards the nearest wanted thing; null: one is in view, or none is wanted. Of two that are equally far it is the left one.</summary>
    public Button? Way
    {
        get
        {
            int[] pages = [.. XRay.Wanted.Select(Choser1.PageOf).Order()];
            if (pages.Length == 0 || pages.Contains(Choser.Page)) return null;
            return pages.MinBy(p => Math.Abs(p - Choser.Page)) < Choser.Page ? left : right;
        }
    }

    /// <summary>The arrow pulses, then the page turns.</summary>
    public void ShowWay()
    {
        if (Way is { } arrow) Pulse(arrow).Call(() => { if (Way == arrow) arrow.Click(); });
    }

    protected static Sequence Pulse(Button arrow) => new Sequence(arrow.Node).Append(arrow.Node.SizeTo(1.4f, 0.3f)).Append(arrow.Node.SizeTo(1, 0.3f));

    protected abstract bool IsNeeded { get; }
    protected abstract void Help();

    protected override void OnUpdate()
    {
        var input = World.Current.Input;
        timer = IsNeeded && !input.IsDown && !input.WasReleased ? timer + Time.Delta : 0;
        if (timer < patience) return;
        timer = patience - again;
        Help();
    }
}

/// <summary>Loffa tells bigger children of the arrows.</summary>
public sealed class FivePlusArrowController() : ArrowHelp(again: patience)
{
    protected override bool IsNeeded => XRay.Wanted.Any();

    protected override void Help()
    {
        LetLoffaSpeak("UseTheAsrrows");
        foreach (var arrow in new[] { left, right }) Pulse(arrow);
    }
}

/// <summary>For the youngest the pages turn by themselves, towards the nearest wanted thing.</summary>
public sealed class TwoPlusArrowController1() : ArrowHelp(again: 1)
{
    protected override bool IsNeeded => Way != null;
    protected override void Help() => Way?.Click();
}
