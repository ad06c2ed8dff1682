/// <summary>In the story a drag game also knows the heroine.</summary>
public abstract partial class DragGame
{
    protected PlayerController? lofaController_base;

    public virtual void OverrideLevelParams(int partsLeft, bool isGetByName, string nameChild, PlayerController lofa)
    {
        OverrideLevelParams(partsLeft, isGetByName, nameChild);
        lofaController_base = lofa;
    }
}
