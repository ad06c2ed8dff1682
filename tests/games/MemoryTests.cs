namespace Tests;

/// <summary>Memory that is taken in every frame must be given back some time, and then the picture stops for a moment.</summary>
public class MemoryTests
{
    [Theory, InlineData(Scenes.MapNew), InlineData(Scenes.Scene5), InlineData(Scenes.Scene10), InlineData(Scenes.DutyFree)]
    public void People_who_stand_walk_and_talk_take_hardly_any(Scenes scene)
    {
        var (world, finger) = GamePlay.Open(scene, seed: 3);
        finger.Wait(10);
        long[] taken = [.. Enumerable.Range(0, 101).Select(_ =>
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            world.Frame();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        })];
        Assert.InRange(taken.Order().ElementAt(50), 0, 500);        // in some frames something begins, and takes more
    }
}
