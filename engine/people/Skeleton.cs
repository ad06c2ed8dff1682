using System.Text.Json;

namespace Engine;

/// <summary>What all people have in common: bones, slots for pictures, the order of drawing, a chattering mouth.</summary>
sealed class Skeleton
{
    // Small classes and plain loops here and in the movements: lists of structs would have to be compiled at every start.

    /// <summary>A place for one picture at a time, which goes with a bone.</summary>
    /// <param name="Things">One bit for each bone whose things are drawn right after this picture.</param>
    public sealed record Slot(int Number, string Name, Bone Bone, ulong Things);

    /// <summary>A hand may reach for a point beside this bone.</summary>
    public sealed record Reach(Bone Hand, Bone Goal, int Channel);

    sealed record Chat(string Mouth, float Seconds);

    static readonly string[] boneNames = Enum.GetNames(typeof(Bone));
    public static readonly int Bones = boneNames.Length;

    /// <summary>Channels that are no bones.</summary>
    public static readonly int Stretch = Bones, Spin = Bones + 1, Sit = Bones + 2;

    readonly Bone[] parents = new Bone[Bones];
    readonly List<Chat> chatter = [];
    readonly float chatterSeconds;
    readonly HashSet<string> children = [];
    readonly Slot[][] orders = new Slot[8][];

    public Skeleton(JsonElement json)
    {
        Names = new([.. boneNames, "stretch", "spin", "sit"]);
        for (int i = 0; i < Bones; i++) parents[i] = Bone.root;
        foreach (var bone in json.GetProperty("bones").EnumerateObject()) parents[(int)Need(bone.Name)] = Need(bone.Value.GetString()!);
        parents[(int)Bone.hanging] = Bone.hand_near;

        var slots = new List<Slot>();
        foreach (var slot in json.GetProperty("slots").EnumerateObject())
            slots.Add(new(slots.Count, slot.Name, slot.Name == "thing_near" ? Bone.hanging : Need(slot.Value.GetString()!), 0));
        for (int i = 0; i < Bones; i++) SetThings(slots, (Bone)i);
        Slots = [.. slots];
        for (int i = 0; i < orders.Length; i++) orders[i] = [.. Order((i & 1) != 0, (i & 2) != 0, (i & 4) != 0)];

        foreach (var chat in json.GetProperty("chatter").EnumerateArray())
        {
            chatter.Add(new(chat[0].GetString()!, chat[1].GetSingle()));
            chatterSeconds += chatter[^1].Seconds;
        }
        foreach (var child in json.GetProperty("children").EnumerateArray()) children.Add(child.GetString()!);
    }

    public Slot[] Slots { get; }
    /// <summary>The first channels are the bones, in their order.</summary>
    public ChannelNames Names { get; }
    public Reach[] Reaches { get; private set; } = [];

    public Bone ParentOf(Bone bone) => parents[(int)bone];

    public static Bone? Find(string name) => Array.IndexOf(boneNames, name) is >= 0 and var bone ? (Bone)bone : null;
    static Bone Need(string name) => Find(name) ?? throw new InvalidDataException($"movements.json: people have no bone \"{name}\"");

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
        double rest = time % chatterSeconds;
        foreach (var chat in chatter)
            if ((rest -= chat.Seconds) < 0) return chat.Mouth;
        return chatter[0].Mouth;
    }

    /// <summary>Slots back to front.</summary>
    /// <param name="farArmInFront">The far forearm and hand come before the body.</param>
    /// <param name="nearArmBehind">The near arm goes behind the head.</param>
    /// <param name="seated">The legs lie in front of the hips.</param>
    public Slot[] OrderOf(bool farArmInFront, bool nearArmBehind, bool seated) =>
        orders[(farArmInFront ? 1 : 0) | (nearArmBehind ? 2 : 0) | (seated ? 4 : 0)];

    /// <summary>Called when all movements are known: which hands reach for which bones.</summary>
    public void FindReaches()
    {
        var reaches = new List<Reach>();
        for (int channel = 0; channel < Names.Count; channel++)
            if (Names.IsReach(channel) && Names.NameOf(channel).Split('@') is [var hand, var goal]) reaches.Add(new(Need(hand), Need(goal), channel));
        Reaches = [.. reaches];
    }

    /// <summary>Finds the slot after which the things on a bone are drawn. Lap and head have no such slot, see <see cref="Figure"/>.</summary>
    static void SetThings(List<Slot> slots, Bone bone)
    {
        if (bone is Bone.lap or Bone.above_head) return;
        string? name = bone switch
        {
            Bone.hand_near => "thing_near",
            Bone.hand_far => "forearm_far",     // both under the fingers
            Bone.chest => "neck",
            _ => null,
        };
        int i = slots.FindLastIndex(s => name == null ? s.Bone == bone : s.Name == name);
        if (i >= 0) slots[i] = slots[i] with { Things = slots[i].Things | 1ul << (int)bone };
    }

    IEnumerable<Slot> Order(bool farArmInFront, bool nearArmBehind, bool seated)
    {
        bool FarArm(Slot s) => farArmInFront && s.Name is "forearm_far" or "hand_far" or "thing_far";
        bool NearArm(Slot s) => nearArmBehind && s.Name is "arm_near" or "forearm_near" or "hand_near" or "thing_near";
        bool Leg(Slot s) => seated && s.Bone is >= Bone.leg_near and <= Bone.foot_far;
        foreach (var slot in Slots)
        {
            if (slot.Name == "neck") foreach (var limb in Slots.Where(s => Leg(s) || NearArm(s))) yield return limb;
            if (slot.Name == "toy") foreach (var limb in Slots.Where(FarArm)) yield return limb;
            if (!FarArm(slot) && !NearArm(slot) && !Leg(slot)) yield return slot;
        }
    }
}
