using AirportNew.AirportEnums;
using AirportNew.Character;

namespace Airport.Cabin;

/// <summary>A seat, its colour, and who has it: the traveller of the same number.</summary>
public readonly record struct Data(int id, ColorsEnum color)
{
    public Passanger passanger => (Passanger)id;
    public override string ToString() => $"{id} => {passanger} => {color}";
}

/// <summary>
/// Who flies along, and in which colour: the older games on board hand it on from scene to scene. Nothing of it is saved.
/// </summary>
public static class CroossSceneData
{
    static readonly PerRun<List<Data>> datas = new(() => []);

    public static IReadOnlyList<Data> GetData() => datas.Value;
    public static void AddData(Data data) => datas.Value.Add(data);
    public static void RemoveData(Data data) => datas.Value.RemoveAll(d => d.passanger == data.passanger);
    public static bool IsContains(Data data) => datas.Value.Exists(d => d.passanger == data.passanger);
    public static void Clear() => datas.Value.Clear();

    /// <summary>For a scene with so many travellers. If it comes first, everybody flies along, on the colour of the own ticket.</summary>
    public static IReadOnlyList<Data> For(int travellers)
    {
        if (datas.Value.Count < travellers) datas.Value = [.. Enumerable.Range(0, travellers).Select(i => new Data(i, PassengerInPlane.Seated[i % PassengerInPlane.Seated.Count].GetColorOfTicket()))];
        return datas.Value;
    }
}
