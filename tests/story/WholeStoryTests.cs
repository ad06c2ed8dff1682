/*
 * Plays the story by finger from the main menu with drawing off, until the saved game has named as
 * many different places as the list of destinations holds. One world and one finger serve the
 * whole run. Each round draws a ticket; a place not met before is then followed through the bag,
 * plane and photo chapters, where the scenes shown must agree with the saved place.
 */
using Airport.Story;
using static Tests.StoryRun;

namespace Tests;

public class WholeStoryTests
{
    static T The<T>() where T : Component => World.Current.Scenes.Active.All<T>().Single();

    /// <summary>Through the book, as a child does it.</summary>
    static void OpenChapter(Finger finger, string button, Scenes chapter)
    {
        // After a chapter, or a ticket for a known place, the finger is still elsewhere, and the
        // buttons are on the menu.
        if (!Here(Scenes.MainMenu)) GamePlay.GoTo(finger, Scenes.MainMenu);
        finger.Wait(4.5);
        finger.Tap(button);
        Assert.True(finger.Until(() => Here(chapter), 5), $"\"{button}\" does not open {chapter}");
    }

    [Fact]
    public void Four_chapters_from_the_book_bring_the_family_to_each_of_the_eight_places()
    {
        var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = 3, Scene = nameof(Scenes.MainMenu) });
        var finger = new Finger(world);
        Assert.True(finger.Until(() => Here(Scenes.MainMenu), 5));
        var places = new HashSet<string>();
        for (int tickets = 0; places.Count < Destinations.Names.Count; tickets++)
        {
            // Tickets may repeat places, so the loop needs a limit: it fails on reaching the 62nd.
            Assert.InRange(tickets, 0, 60);
            OpenChapter(finger, "ticket", Scenes.Scene1);
            Assert.True(finger.Until(() => Here(Scenes.Scene2), 25));
            Rub(finger);
            string place = world.Saved.GetString(Destinations.NameKey);
            // A repeated place skips the other chapters; the next OpenChapter leads back to the
            // menu.
            if (!places.Add(place)) continue;
            Assert.True(finger.Until(() => Here(Scenes.Scene3), 25));
            Pack(finger);
            Assert.True(finger.Until(() => Here(Scenes.DutyFree), 40));

            OpenChapter(finger, "bag", Scenes.Scene5);
            BringAll(finger, The<Scene5>().Next);
            Assert.True(finger.Until(() => Here(Scenes.PassengerSeatingMiniGame), 20));

            OpenChapter(finger, "plane", Scenes.Scene7);
            var flight = The<Scene7>();
            Assert.True(finger.Until(() => Here(Scenes.Scene10), 30));
            // The plane must have ended nearer to the saved place than to the other targets.
            Assert.Equal(place, flight.countriesToInfo.MinBy(c => System.Numerics.Vector2.Distance(c.target.Place, flight.plane.Place))!.target.Name);
            var passports = The<Scene10>();
            Assert.Equal(place, Assert.Single(passports.cities, c => c.On).Name);
            BringAll(finger, passports.Next);
            Assert.True(finger.Until(() => Here(Scenes.MapNew), 20));

            OpenChapter(finger, "photo", Scenes.Scene9);
            Assert.Equal(place, Assert.Single(The<Scene9>().cities, c => c.On).Name);
            Assert.True(finger.Until(() => Here(Scenes.MainMenu), 15));
        }
        world.Close();
    }
}
