/// <summary>A place that takes the things of its type.</summary>
public class DragGame_Parent : Component, IDrop
{
    public PlayerType type;

    /// <summary>"In here."</summary>
    public void Shake() => Get<Animator>()?.Play("BagAnimation");

    void IDrop.OnDrop(Touch touch) { }      // the game asks what lies below; only what listens is found
}
