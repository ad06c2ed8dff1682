namespace Engine;

/// <summary>Who is drawn first: the lower layer, the lower order, what lies deeper, what was made earlier.</summary>
readonly record struct Rank(int Layer, int Order, float Z, long Number) : IComparable<Rank>
{
    public int CompareTo(Rank o) =>
        Layer != o.Layer ? Layer.CompareTo(o.Layer) :
        Order != o.Order ? Order.CompareTo(o.Order) :
        Z != o.Z ? o.Z.CompareTo(Z) : Number.CompareTo(o.Number);
}

/// <summary>The rank of the group a thing belongs to, then its own inside the group.</summary>
readonly record struct SortKey(Rank Group, Rank Own) : IComparable<SortKey>
{
    public int CompareTo(SortKey o)
    {
        int first = Group.CompareTo(o.Group);
        return first != 0 ? first : Own.CompareTo(o.Own);
    }

    /// <param name="group">The outermost that is switched on above the thing.</param>
    public static SortKey Of(Rank own, SortingGroup? group) =>
        group == null ? new(own, default) : new(new(group.LayerIndex, group.Order, group.Node.Position.Z, group.Number), own);
}
