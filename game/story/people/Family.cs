using Brask.Extenders;

/// <summary>The family, found by the names that it has in a scene.</summary>
public sealed class Family(string lofa = "Lofa", string kavuk = "Kavuk", string mama = "Wumpo_mama", string papa = "Wumpo_papa")
{
    public readonly PlayerController lofaController = Find(lofa), kavukController = Find(kavuk), mamaController = Find(mama), papaController = Find(papa);

    public PlayerController[] All => [lofaController, kavukController, mamaController, papaController];
    public PlayerController[] Children => [lofaController, kavukController];

    static PlayerController Find(string name) =>
        SceneObjectExtender.FindActive(name)?.Get<PlayerController>() ?? throw new InvalidOperationException($"there is no \"{name}\" in this scene");

    /// <summary>Lays one before the other, so that nobody's ear goes through somebody else.</summary>
    public void Sort(int mama = 20, int papa = 40, int kavuk = 60, int lofa = 80)
    {
        foreach (var (who, order) in new[] { (mamaController, mama), (papaController, papa), (kavukController, kavuk), (lofaController, lofa) })
            StaticParams.SetOrderInLayer(who.Node, order);
    }
}
