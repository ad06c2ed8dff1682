namespace ZUB;

/// <summary>What both alignments to the edges of the view have in common: which edges, and how far from them.</summary>
public abstract class EdgeAlignment : FitsWindow
{
    /// <summary>Off: in the first frame, after everything has woken.</summary>
    public bool awakeApply = true;
    public Alignment.vAlignment vAlign;
    public Alignment.hAlignment hAlign;
    public float xOffset, yOffset;

    protected override void OnWake() { if (awakeApply) SetAlignment(); }
    protected override void OnStart() { if (!awakeApply) SetAlignment(); }
    protected sealed override void Fit() => SetAlignment();

    public abstract void SetAlignment();
}
