using System.Text.Json;

namespace Engine;

/// <summary>What all people have in common: bones, slots for pictures, the order of drawing, a chattering mouth.</summary>
sealed class Skeleton
{
    public static readonly int Bones = Enum.GetValues<Bone>().Length;

    /// <summary>Channels that are no bones.</summary>
    public static readonly int Stretch = Bones, Spin = Bones + 1, Sit = Bones + 2;

    /// <summary>A hand may reach for a point beside this bone.</summary>
    public readonly record struct Reach(Bone Hand, Bone Goal, int Channel);

    readonly Bone[] parents = new Bone[Bones];
    readonly (string Mouth, float Seconds)[] chatter;
    readonly HashSet<string> children;
    readonly byte[][] orders = new byte[8][];
    readonly Bone[][] things;

    public Skeleton(JsonElement json)
    {
        Array.Fill(parents, Bone.root);
        foreach (var bone in json.GetProperty("bones").EnumerateObject())
            if (Enum.TryParse(bone.Name, out Bone child) && Enum.TryParse(bone.Value.GetString(), out Bone parent)) parents[(int)child] = parent;
            else Log.Once($"movements.json: unknown bone {bone.Name}");
        parents[(int)Bone.hanging] = Bone.hand_near;
        Slots = [.. json.GetProperty("slots").EnumerateObject().Select(s => s.Name)];
        SlotBones = [.. json.GetProperty("slots").EnumerateObject().Select(s => s.Name == "thing_near" ? Bone.hanging : Enum.Parse<Bone>(s.Value.GetString()!))];
        chatter = [.. json.GetProperty("chatter").EnumerateArray().Select(c => (c[0].GetString()!, c[1].GetSingle()))];
        children = [.. json.GetProperty("children").EnumerateArray().Select(c => c.GetString()!)];
        for (int i = 0; i < orders.Length; i++) orders[i] = [.. Order((i & 1) != 0, (i & 2) != 0, (i & 4) != 0).Select(s => (byte)s)];
        things = [.. Slots.Select((_, slot) => Enum.GetValues<Bone>().Where(bone => SlotOfThings(bone) == slot).ToArray())];
        Names = new([.. Enum.GetNames<Bone>(), "stretch", "spin", "sit"]);
    }

    public string[] Slots { get; }
    public Bone[] SlotBones { get; }
    public ChannelNames Names { get; }
    public Reach[] Reaches { get; private set; } = [];

    /// <summary>The bones whose things are drawn right after a slot. What lies on the lap comes before the slot "toy", what is above the head at the end.</summary>
    public Bone[] ThingsAfter(int slot) => things[slot];

    int SlotOfThings(Bone bone) => bone switch
    {
        Bone.lap or Bone.above_head => -1,
        Bone.hand_near => Array.IndexOf(Slots, "thing_near"),
        Bone.hand_far => Array.IndexOf(Slots, "forearm_far"),       // both under the fingers
        Bone.chest => Array.IndexOf(Slots, "neck"),
        _ => Array.LastIndexOf(SlotBones, bone),
    };

    public Bone ParentOf(Bone bone) => parents[(int)bone];

    /// <summary>A bone and all that hang on it, one bit each.</summary>
    public ulong Below(Bone top)
    {
        ulong bones = 1ul << (int)top;
        for (int i = 0; i < Bones; i++)
            if ((bones >> (int)parents[i] & 1) != 0) bones |= 1ul << i;
        return bones;
    }

    /// <summary>Units per second at which a walk looks as it was drawn.</summary>
    public float SpeedOf(string costume) => children.Contains(costume) ? 2.5f : 3;

    /// <summary>The mouth of someone who talks.</summary>
    public string Mouth(double time)
    {
        double rest = time % chatter.Sum(c => c.Seconds);
        foreach (var (mouth, seconds) in chatter)
            if ((rest -= seconds) < 0) return mouth;
        return chatter[0].Mouth;
    }

    /// <summary>Slots back to front.</summary>
    /// <param name="farArmInFront">The far forearm and hand come before the body.</param>
    /// <param name="nearArmBehind">The near arm goes behind the head.</param>
    /// <param name="seated">The legs lie in front of the hips.</param>
    public byte[] OrderOf(bool farArmInFront, bool nearArmBehind, bool seated) =>
        orders[(farArmInFront ? 1 : 0) | (nearArmBehind ? 2 : 0) | (seated ? 4 : 0)];

    /// <summary>Called when all movements are known: which hands reach for which bones.</summary>
    public void FindReaches() => Reaches =
    [
        .. from name in Names.All
           where ChannelNames.IsReach(name.Key)
           let parts = name.Key.Split('@')
           select new Reach(Enum.Parse<Bone>(parts[0]), Enum.Parse<Bone>(parts[1]), name.Value),
    ];

    IEnumerable<int> Order(bool farArmInFront, bool nearArmBehind, bool seated)
    {
        bool FarArm(string s) => farArmInFront && s is "forearm_far" or "hand_far" or "thing_far";
        bool NearArm(string s) => nearArmBehind && s is "arm_near" or "forearm_near" or "hand_near" or "thing_near";
        bool Leg(string s) => seated && (s.StartsWith("leg_") || s.StartsWith("shin_") || s.StartsWith("foot_"));
        var all = Enumerable.Range(0, Slots.Length);
        foreach (int i in all)
        {
            string slot = Slots[i];
            if (slot == "neck") foreach (int l in all.Where(x => Leg(Slots[x]) || NearArm(Slots[x]))) yield return l;
            if (slot == "toy") foreach (int a in all.Where(x => FarArm(Slots[x]))) yield return a;
            if (!FarArm(slot) && !NearArm(slot) && !Leg(slot)) yield return i;
        }
    }
}
