/// <summary>The silver coating of the lottery ticket.</summary>
public sealed class MaskCamera2 : ScratchReveal
{
    static readonly Living<MaskCamera2> living = new();
    public static MaskCamera2? Instance => living.Value;

    protected override void OnWake() => living.Value = this;
}
