namespace Airport.Classic.BagDrop;

/// <summary>Thinks of a task, and fills the shelf so that it can be done.</summary>
public sealed class BagColorAndSizeInstaller1 : Component
{
    public required BagItem1[] bags;
    readonly List<ColorEnums1> used = [];

    public int NumberOfBagsToCollect { get; private set; }
    public ColorEnums1 CurrentCollorInGame { get; private set; }

    public bool IsRight(BagItem1 bag) => CurrentCollorInGame == ColorEnums1.Different || bag.currentCollor == CurrentCollorInGame;

    protected override void OnWake() => SetBagValues();

    public void SetBagValues()
    {
        NumberOfBagsToCollect = Chance.Range(2, 5);
        // no colour comes twice, and the first task is never yellow or red
        var free = Enum.GetValues<ColorEnums1>().Except(used).Where(c => used.Count > 0 || c > ColorEnums1.Red).ToArray();
        CurrentCollorInGame = free[Chance.Range(0, free.Length)];
        used.Add(CurrentCollorInGame);

        var places = bags.ToList();
        for (int i = 0; i < bags.Length; i++)
        {
            var bag = places[Chance.Range(0, places.Count)];
            places.Remove(bag);
            bool isWanted = i < NumberOfBagsToCollect && CurrentCollorInGame != ColorEnums1.Different;
            bag.Dress((TypeOfBagsEnum1)Chance.Range(0, 5), isWanted ? CurrentCollorInGame : (ColorEnums1)Chance.Range(0, 4));
        }
    }
}
