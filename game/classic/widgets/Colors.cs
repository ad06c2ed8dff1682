namespace Assets._Scripts.All;

/// <summary>Of a bag.</summary>
public enum Colors
{
    /// <summary>Any colour.</summary>
    None,
    Brown, Red, Green, Blue,
}

/// <summary>The size of a bag.</summary>
public enum FormFactor { Biggest, Big, Middle, Small, Mini }
