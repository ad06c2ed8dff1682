using Airport.Classic;
using Assets._Scripts.All;
using SkiaSharp;

namespace Assets._Scripts.Game.G1ChooseBag;

/// <summary>The shelf. For each quest its bags get new looks and change places.</summary>
public sealed class Choser1 : Component
{
    static readonly SKColor brown = new(0xFFB9794C);

    Item1[] _choserElements = [];
    Vector2[] _startPositions = [];

    public IReadOnlyList<Item1> Items => _choserElements;

    public static Picture Look(Colors color, FormFactor size) =>
        new Picture("game/classic/art/" + BagSprites1.Kinds[(int)size]).Tinted(color == Colors.Brown ? brown : BagSprites1.Colours[(int)color - 1]);

    protected override void OnWake()
    {
        _choserElements = [.. Node.Children.Select(child => child.Need<Item1>())];
        _startPositions = [.. Node.Children.Select(child => child.Place)];
    }

    /// <summary>The bags of the quest are all there; the others are chance.</summary>
    public void InitItems(Quest1 quest)
    {
        var shown = CrossSettings1.Quest[GameContoller1.CurrentQuest].Bags;
        var pool = (from color in Enum.GetValues<Colors>().Skip(1) from size in Enum.GetValues<FormFactor>() select new Bag(color, size)).ToList();
        Chance.Shuffle(_startPositions);
        for (int i = 0; i < _choserElements.Length; i++)
        {
            bool isAsked = i < quest.Count;
            var bag = isAsked ? quest.Bags[i] : Chance.Of(pool);
            if (bag.Color == Colors.None) bag = bag with { Color = (Colors)Chance.Range(1, 5) };
            if (isAsked) shown[i] = bag;
            pool.Remove(bag);
            _choserElements[i].Become(bag, quest.Color == Colors.None || quest.Color == bag.Color, _startPositions[i]);
        }
    }
}
