namespace Tests.Sample;

/// <summary>The smallest scene: Loffa says hello, and a button leads to the map.</summary>
[SceneContent("Greeting", Set = ContentSet.Developer)]
sealed class GreetingScene : SceneBuilder
{
    protected override void Build()
    {
        Camera(5.4f);
        Picture("places/passport_control");
        Add("Story", new Greeting { loffa = PersonBase.Add(Place("loffa", -3, -4.5f), "loffa", PersonType.Wumpo, order: 5) });
        Screen().AddButton("controls/button_map", () => SceneLoader.SwitchToScene(Scenes.MapNew), x: 100, y: -100, anchor: new(0, 1));
    }
}

sealed class Greeting : Component
{
    public required PersonBase loffa;

    protected override void OnStart() => Run(Greet());

    IEnumerator Greet()
    {
        yield return 0.5f;
        yield return loffa.Say("hp-1");
    }
}
