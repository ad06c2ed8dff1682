using ZUB.SceneManagement;

namespace Tests;

/// <summary>One name with two builds, and a scene that only exists in the older set.</summary>
[SceneContent("Twin")] sealed class NewTwin : SceneBuilder { protected override void Build() => Place("new"); }
[SceneContent("Twin", Set = ContentSet.Classic)] sealed class OldTwin : SceneBuilder { protected override void Build() => Place("old"); }
[SceneContent("OldDoor", Set = ContentSet.Classic)] sealed class OldDoor : SceneBuilder { protected override void Build() => Place("old"); }
[SceneContent("Double", Set = ContentSet.Developer)] sealed class OneDouble : SceneBuilder { protected override void Build() { } }
[SceneContent("Double", Set = ContentSet.Developer)] sealed class OtherDouble : SceneBuilder { protected override void Build() { } }

/// <summary>How the game starts, and which build of a scene it opens.</summary>
public class StartTests
{
    static readonly PerRun<List<string>?> hooks = new();

    [StartUp(StartPhase.BeforeFirstScene)] static void Early() => hooks.Value?.Add("early");
    [StartUp(StartPhase.AfterFirstScene)] static void Late() => hooks.Value?.Add("late");
    [StartUp(StartPhase.AfterFirstScene)] static void Broken() { if (hooks.Value != null) throw new InvalidOperationException("broken hook"); }
    [StartUp(StartPhase.AfterFirstScene)]
    static void Guarded()
    {
        AwakeStatic.Done(typeof(StartTests));
        hooks.Value?.Add("guarded");
    }

    [Theory]
    [InlineData(true, "early guarded late"), InlineData(false, "early late")]
    public void Hooks_run_once_in_their_phase_unless_they_are_switched_off(bool enabled, string heard)
    {
        _ = new World(new() { Draws = false });
        _ = ZUBSettings.settings;
        AwakeStatic.enabled = enabled;
        hooks.Value = [];
        AwakeStatic.Run(StartPhase.BeforeFirstScene);
        AwakeStatic.Run(StartPhase.AfterFirstScene);
        Assert.Equal(heard, string.Join(' ', hooks.Value.Order()));
        Assert.Equal("early", hooks.Value[0]);
    }

    [Fact]
    public void The_start_picture_gives_way_to_the_title()
    {
        var world = GameRun.Start(new() { Draws = false });
        var finger = new Finger(world);
        Assert.True(finger.Until(() => world.Scenes.Active.Name == "InitScene", 1));
        ZUBSettings.settings.first_scene_name = "Twin";
        Assert.True(finger.Until(() => world.Scenes.Active.Name == "Twin", 2));
    }

    /// <summary>Asks something between two scenes, as the question for a rating does.</summary>
    sealed class Question : ISceneOffer
    {
        public int priority => 100;
        public bool IsEmpty() => false;
        public bool IsValid() => true;
        public string OfferScene() => "RoomA";
        public IReadOnlyCollection<string> ScenesList() => ["OldDoor"];
        public OfferReply TryShow(string current_scene, string target_scene)
        {
            if (current_scene != "OldDoor") return OfferReply.Skipped;
            SceneLoaderBase.SetTargetScene("RoomA");
            return OfferReply.ShownNoAds;
        }
    }

    [Fact]
    public void Two_scenes_with_one_name_are_named()
    {
        using var log = new HeardLog();
        GameRun.Start(new() { Draws = false, Scene = "Double" }).Frame();
        Assert.Contains(log.Lines, line => line.Contains(nameof(OneDouble)) && line.Contains(nameof(OtherDouble)));
    }

    [Fact]
    public void Who_plays_in_an_older_set_stays_there_until_the_map()
    {
        var world = GameRun.Start(new() { Draws = false, Scene = "Twin" });
        var finger = new Finger(world);
        string Open(string scene)
        {
            SceneLoaderBase.SwitchToScene(scene, 0);
            Assert.True(finger.Until(() => !SceneLoaderBase.IsLoadingLevel(), 5));
            return world.Scenes.Active.Root.Children[0].Name;
        }
        finger.Wait(0.2);
        Assert.NotNull(world.Scenes.Active.Find("new"));
        Assert.Equal("old", Open("OldDoor"));
        Assert.Equal("old", Open("Twin"));
        Open("OldDoor");
        var question = new Question();
        SceneLoaderBase.AddOffer(question);
        Open("Twin");
        Assert.Equal("RoomA", world.Scenes.Active.Name);
        question.CompleteOffer();
        Assert.True(finger.Until(() => world.Scenes.Active.Name == "Twin", 5));
        finger.Wait(1);
        Assert.NotNull(world.Scenes.Active.Find("old"));
        Open("mapnew");
        Assert.Equal("new", Open("Twin"));
    }
}
