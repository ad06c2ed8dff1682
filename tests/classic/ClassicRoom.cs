using Airport.Classic;

namespace Tests;

/// <summary>A room with what all classic scenes share: Loffa, the dog, voices and the pause board.</summary>
[SceneContent("ClassicRoom", Set = ContentSet.Developer)]
sealed class ClassicRoom : ClassicScene
{
    protected override void BuildGame()
    {
        Place("manager").Add(new SoundManager1 { makesBank = () => new XRaySoundAndMusicContainer1() });
        Place("helper").Add(new Invoker1());
        ClassicPeople.Add<Loffa1>(Place("Loffa", -3, -4), "loffa");
    }

    public static (World World, Finger Finger) Open(string language = "en")
    {
        var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = 1, Scene = "ClassicRoom", Platform = new() { Language = language } });
        var finger = new Finger(world);
        finger.Wait(0.1);
        return (world, finger);
    }

    public static T The<T>(World world) where T : class => world.Scenes.Active.All<T>().First();
}
