/*
 * Plays the opening chapters with a simulated finger on a game that draws nothing, from the title
 * to the shop. Apart from the path of dots, which needs only a bare World, the tests start a real
 * game, most through Open in StoryRun, and then alternate waiting, touching and asserting.
 * Progress is read from what the game itself holds: the saved values, ItemSpawn.items,
 * MaskCamera2.Instance and the current scene. Since ItemSpawn.items is filled by the packing
 * scene, a test has to be in Scene3 before it asks for things.
 */
using Airport.Story;
using static Tests.StoryRun;

namespace Tests;

/// <summary>The first half of the story: a ticket, a suitcase, a drive.</summary>
public class StoryHomeTests
{
    [Fact]
    public void From_the_title_to_the_shop_and_once_more_to_another_place()
    {
        var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = 5, Scene = nameof(Scenes.MainScene) });
        var finger = new Finger(world);
        var places = new List<string>();
        // Both journeys run in one world, so the second begins with the place and the things the
        // first left behind. The fixed seed makes the two draws repeatable, and they have to give
        // two different places.
        for (int journey = 0; journey < 2; journey++)
        {
            Assert.True(finger.Until(() => Here(Scenes.MainScene), 5));
            finger.Wait(1);
            finger.Tap("story");
            Assert.True(finger.Until(() => Here(Scenes.MainMenu), 5));
            finger.Wait(4);
            finger.Tap("ticket");
            Assert.True(finger.Until(() => Here(Scenes.Scene2), 25));
            Rub(finger);
            places.Add(world.Saved.GetString(Destinations.NameKey));
            Assert.True(finger.Until(() => Here(Scenes.Scene3), 25));
            Pack(finger);
            Assert.True(finger.Until(() => Here(Scenes.Scene4), 15));
            // The packed things outlive their scene: they are still listed here, but switched off.
            Assert.All(ItemSpawn.items, thing => Assert.False(thing.Node.IsActive));
            Assert.True(finger.Until(() => Here(Scenes.DutyFree), 25));
            GamePlay.GoTo(finger, Scenes.MainScene);
        }
        Assert.Equal(2, places.Distinct().Count());
        Assert.Subset(Destinations.Names.ToHashSet(), places.ToHashSet());
    }

    [Theory, InlineData(-0.5f, 1), InlineData(0.95f, 2)]
    public void The_ticket_shows_what_was_won_wherever_it_is_rubbed(float y, int seed)
    {
        var (world, finger) = Open(Scenes.Scene2, seed);
        var heard = GamePlay.Listen(finger);
        // Twenty rounds of 2.5 seconds are at least 50 seconds without rubbing. In that time the
        // request to scratch may be heard exactly three times, and the card must stay covered.
        for (int i = 0; i < 20; i++)
        {
            finger.Wait(2.5);
            finger.Tap("Kavuk");        // to tickle somebody is to wait
        }
        Assert.False(MaskCamera2.Instance!.isCleared);      // it waits as long as a child does
        Assert.Equal(3, heard.Count(line => line.StartsWith("Scratch")));
        Rub(finger, y);
        finger.Wait(0.1);
        string place = world.Saved.GetString(Destinations.NameKey);
        // Number and name are saved separately, so the number has to lead back to the same name in
        // Destinations.Names.
        Assert.Equal(Destinations.Names[world.Saved.GetInt(Destinations.NumberKey)], place);
        Assert.True(world.Scenes.Active.Find(place)!.IsActive);
        Assert.Equal(LocalizationManager.GetString(Destinations.Picture(place)), world.Scenes.Active.Find("cityText")!.Need<Label>().Text);
    }

    [Fact]
    public void Whoever_ends_a_pause_rubs_nothing_below_the_card()
    {
        var (_, finger) = Open(Scenes.Scene2);
        finger.Wait(1);
        finger.Press(Key.Escape);
        finger.Wait(0.5);
        // This tap closes the pause over the silver. Had it gone through to the card, the rubbed
        // share would no longer be 0.
        finger.Tap("button_play");
        finger.Wait(0.5);
        Assert.Equal((false, 0f), (PauseManager.IsPaused(), MaskCamera2.Instance!.dust.Share));
    }

    [Fact]
    public void What_is_let_go_elsewhere_lies_on_the_bed_again_and_can_be_packed()
    {
        var (_, finger) = Open(Scenes.Scene3);
        finger.Wait(6);
        var thing = ItemSpawn.items.First();
        var home = thing.Node.Place;
        // The first goal is a spot without a bag, the second the bag of the last thing. This
        // relies on the first and the last thing having different owners; with one owner the thing
        // would be packed and the check would fail.
        foreach (var goal in new[] { Camera.Main!.ToScreen(new(0, 4.4f)), finger.PointOf(BagOf(ItemSpawn.items.Last())) })
        {
            finger.Drag(thing.Node, goal);
            finger.Wait(2);
            Assert.False(thing.placed);
            Assert.InRange(Vector2.Distance(home, thing.Node.Place), 0, 0.1f);
        }
        finger.Drag(thing.Node, BagOf(thing));
        finger.Wait(1);
        Assert.Equal((true, false), (thing.placed, thing.Node.IsActive));
        Assert.True(Here(Scenes.Scene3));       // one thing is not all
    }

    [Fact]
    public void Whoever_only_taps_things_packs_them_too()
    {
        var (world, finger) = Open(Scenes.Scene3);
        finger.Wait(0.5);
        var father = world.Scenes.Active.Find("Wumpo_papa")!.Need<Animator>();
        finger.Tap("bag father");
        Assert.Equal("glad", father.Current);       // he stands behind it
        // Index comes before Reverse, so i stays the position in the list while the taps run from
        // its end. With 8 things, the taps on 7 and 6 leave them unpacked, and those on 5 down to
        // 0 pack at once.
        foreach (var (i, thing) in ItemSpawn.items.ToArray().Index().Reverse())
        {
            finger.Tap(thing.Node);
            Assert.True(AudioControllerHelper.IsVoiceSpeaking());       // whose it is
            Assert.Equal(i < ItemSpawn.items.Count() - 2, thing.placed);
            finger.Wait(0.5);
        }
        // Tapping changes placed, the very thing the filter asks for, so the remaining things are
        // collected before the first tap.
        foreach (var thing in ItemSpawn.items.Where(t => !t.placed).ToArray()) finger.Tap(thing.Node);
        Assert.True(finger.Until(() => Here(Scenes.Scene4), 10));
        world.Close();
    }

    [Theory]
    [InlineData(Scenes.Scene1), InlineData(Scenes.Scene2), InlineData(Scenes.Scene3), InlineData(Scenes.Scene4), InlineData(Scenes.Scene6_1)]
    [InlineData(Scenes.Scene7), InlineData(Scenes.Scene8), InlineData(Scenes.Scene9), InlineData(Scenes.Scene10), InlineData(Scenes.ShopScene)]
    public void A_chapter_can_be_left_in_the_middle_and_opened_again(Scenes scene)
    {
        var (_, finger) = Open(scene);
        // The second visit shows that leaving in the middle spoils nothing for the next opening.
        // In the book no things may be left over from the chapter.
        for (int visit = 0; visit < 2; visit++)
        {
            finger.Wait(3);
            finger.Tap("book");
            Assert.True(finger.Until(() => Here(Scenes.MainMenu), 5));
            Assert.Empty(ItemSpawn.items);
            GamePlay.GoTo(finger, scene);
            Assert.True(finger.Until(() => Here(scene), 5));
        }
    }

    [Fact]
    public void A_path_draws_itself_dot_by_dot()
    {
        var world = new World(new() { Draws = false });
        var way = new Node("way");
        Node[] dots = [.. Enumerable.Range(0, 13).Select(i => new Node($"dot {i}", way, on: false))];
        var path = way.Add(new MenuWay());
        var finger = new Finger(world);
        path.ShowPath(0.1f);
        // With a step of 0.1 the dots light at 0 and 0.1, so after 0.15 two are on and the third
        // is still off. Thirteen dots need about 1.2 seconds, which the next wait covers.
        finger.Wait(0.15);
        Assert.Equal([true, true, false], dots.Take(3).Select(d => d.On));
        finger.Wait(2);
        Assert.Equal((true, false), (dots.All(d => d.On), path.isUnlockingNow));
        path.ShowPath(0.1f);
        // Hidden before its end, the path may light no further dot, and isUnlockingNow stays true
        // because the end was not reached.
        path.HidePath();
        finger.Wait(1);
        Assert.Equal((false, true), (dots.Any(d => d.On), path.isUnlockingNow));
    }
}
