using Scaner;

namespace Airport.Story;

/// <summary>Everything that the family may pack: how it looks, how the x-rays show it, how it is dragged.</summary>
static class StoryThings
{
    const int ofEach = 8, order = 110;
    const float size = 1.05f;

    static readonly PlayerType[] owners = [PlayerType.pApa, PlayerType.mama, PlayerType.lOfa, PlayerType.kavuk];

    /// <summary>Pictures in the order of <see cref="Items"/>, eight for each owner.</summary>
    static readonly string[] pictures =
    [
        "sunglasses", "newspaper", "camera", "alarm_clock", "suit", "passports", "flashlight", "flip_flops",
        "dress", "straw_hat", "shoes", "necklace", "handbag", "towel", "binoculars", "laptop",
        "umbrella", "teddy_bear", "swimsuit", "swimming_ring", "sun_hat", "ball", "phone", "coloured_pens",
        "toy_ship", "notebook", "bucket", "shovel", "dinosaur", "watering_can", "shorts", "toy_car",
    ];

    /// <summary>Makes what the family takes along this time, around a place.</summary>
    /// <param name="size">How big the things are.</param>
    public static ItemSpawn Pack(Node place, float size = size) => place.Add(new ItemSpawn
    {
        FatherObjects = Of(PlayerType.pApa, size), MotherObjects = Of(PlayerType.mama, size),
        LoffaObjects = Of(PlayerType.lOfa, size), KavukObjects = Of(PlayerType.kavuk, size),
    });

    static Template<DragGame_Child>[] Of(PlayerType owner, float size) =>
        [.. Enumerable.Range(Array.IndexOf(owners, owner) * ofEach, ofEach).Select(i => Thing((Items)i, owner, size))];

    static Template<DragGame_Child> Thing(Items item, PlayerType owner, float size) => new(pictures[(int)item], node =>
    {
        node.Size = size;
        node.Add(new Sprite("things/" + pictures[(int)item]) { Order = order });
        node.Add(new Collider());
        node.Add(Rocks("ItemAnimation", node));
        return node.Add(new DragGame_Child
        {
            item = item, type = owner, isNeedChangeSortingLayer = true, isNeedChangeSize = true, size_Drag = 1.15f * size, size_End = 0.05f,
        });
    });

    /// <summary>How the machine sees each thing.</summary>
    public static Dictionary<Items, Template<XRayItem>> Seen(float size) => Enumerable.Range(0, pictures.Length).ToDictionary(i => (Items)i, i => new Template<XRayItem>("seen " + pictures[i], node =>
    {
        node.Size = size;
        node.Add(new Sprite("game/terminal/art/xray_" + pictures[i]));
        return node.Add(new XRayItem { item = (Items)i });
    }));

    /// <summary>Half a second of rocking: "here I am".</summary>
    public static Animator Rocks(string state, Node node) => new()
    {
        States = { [state] = new() { Seconds = 0.5f, Show = t => node.LocalAngle = 10 * (1 - t) * MathF.Sin(4 * MathF.PI * t) } },
    };
}
