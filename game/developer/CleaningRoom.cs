/*
 * Runs the cleaning game in an endless round. Build stacks the window, the dust and the frame and
 * adds the MaskCamera and InputManager that Cleaning looks up and cannot do without. StartsAgain
 * watches Cleaning.finish, celebrates and calls Init for the next round.
 */
using XXX;

namespace Airport;

/// <summary>A dusty plane window: rub until it shines. A moment later it is dusty again.</summary>
[SceneContent("CleaningRoom", Set = ContentSet.Developer, Folder = "developer")]
sealed class CleaningRoom : SceneBuilder
{
    protected override void Build()
    {
        Camera(4.2f);
        Picture window = Art("plane_window");
        Picture("wall", window.Only("wall"), order: -10).Scale = new(3, 1.1f);
        Picture("view", window.Only("view"));
        // The dust at order 5 is below the frame at 10, so the frame stays clean.
        var dust = Picture("dust", Art("dust"), order: 5);
        dust.Add(new MaskCamera { dust = dust.Add(new RubAway()) });
        Picture("frame", window.Only("frame"), order: 10);

        var exit = Picture("exit", "game/hub/title/art/button_book", -5.2f, 3.1f, 20);      // whatever has this tag leads to the story book
        exit.Tag = "exit";
        exit.Add(new Collider());
        Add("touch", new InputManager());
        Add("Game", new Cleaning());
        Add("again", new StartsAgain());
    }

    sealed class StartsAgain : Component
    {
        protected override void OnStart() => Run(Play());

        IEnumerator Play()
        {
            // Single throws unless the scene holds exactly one Cleaning.
            var game = Node.Scene.All<Cleaning>().Single();
            while (true)
            {
                yield return Wait.Until(() => game.finish);
                AudioController.PlaySound("StarsSound");
                Node.GoldStars().Play();
                yield return 4f;
                // Init sets finish back to false; without it the wait above would end at once and
                // the stars would never stop.
                game.Init();
            }
        }
    }
}
