using XXX;

namespace Tests;

public class CleaningTests
{
    [Fact]
    public void A_dusty_picture_is_rubbed_until_nearly_all_is_gone()
    {
        var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = 1, Scene = "CleaningRoom" });
        var finger = new Finger(world);
        Assert.True(finger.Until(() => world.Scenes.Active.Name == "CleaningRoom", 2));
        finger.Wait(0.5);
        var (game, mask) = (world.Scenes.Active.All<Cleaning>().Single(), MaskCamera.Instance!);
        Cleaning.f_SetLoadParams(2);
        game.Init();
        Assert.Equal(2, world.Saved.GetInt("CleaningLevelsOpen"));

        var area = mask.Node.Need<Sprite>().WorldBounds;
        Rub(0.2f);
        Assert.InRange(mask.dust.Share, 0.05f, 0.5f);
        Assert.False(mask.isCleared);
        for (float up = 0; up <= 1; up += 0.1f) Rub(up);
        finger.Wait(1.2);
        Assert.Equal((true, true, 0f), (mask.isCleared, game.finish, mask.Node.Need<Sprite>().Alpha));

        Assert.True(finger.Until(() => !game.finish, 6));       // dusty again
        finger.Tap("exit");
        Assert.True(finger.Until(() => StoryRun.Here(Scenes.MainMenu), 5));
        world.Close();

        void Rub(float up)
        {
            float y = area.Bottom + up * area.Height;
            finger.Press(Camera.Main!.ToScreen(new(area.Left, y)));
            finger.MoveTo(Camera.Main.ToScreen(new(area.Right, y)), 0.3);
            finger.Release();
        }
    }
}
