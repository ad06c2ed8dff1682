using Airport.Story;

/// <summary>"Run to the plane!" Everybody runs; when the last one is on board, the child shows the passengers their seats.</summary>
public class Scene6_1 : Component, IStoryChapter
{
    const string steps = "story running steps", engine = "story plane engine";

    /// <summary>Seconds for a last look at the plane.</summary>
    protected virtual float LastLook => 1;

    Family family = null!;

    public bool GroupWalkCheck() => family.All.Any(who => who.walkNow);

    protected override void OnStart()
    {
        AudioController.PlaySound(engine, Node.Add(new AudioSource()), loop: true);
        family = new(kavuk: "Kavok");
        family.Sort();
        Run(Process());
    }

    IEnumerator Process()
    {
        yield return 0.8f;
        SoundEffectsController.StopAll();
        SoundEffectsController.Play_By_Name_Delayed("Airport checks are passed");
        var running = new Node("steps", Node).Add(new AudioSource());
        AudioController.PlaySound(steps, running, loop: true);
        foreach (var who in new[] { family.papaController, family.mamaController, family.lofaController, family.kavukController })
        {
            who.WalkSetWalkAnimType(WalkAnimType.Run);
            who.Walk("WayPoint1");
            who.WalkAddQueue("WayPoint2");
            who.WalkAddQueue("WayPoint3");
        }
        yield return Wait.While(GroupWalkCheck);
        running.Node.On = false;
        foreach (var who in family.All) who.Node.On = false;
        yield return LastLook;
        StoryWay.GoOn(Scenes.PassengerSeatingMiniGame);
    }
}

/// <summary>The older one takes its time before it goes on.</summary>
public sealed class Scene6 : Scene6_1
{
    protected override float LastLook => 5.5f;
}
