/*
 * Builds a small scene for the tests from a ball, a button that pauses, and a card with one button
 * to play on and one that leads to the map. The card and the blocker begin switched off and are
 * handed to the PausePanel, while the buttons only carry the components that act.
 */
using Engine;
using ZUB;
using ZUB.SceneManagement;

namespace Tests;

/// <summary>A small scene with a bit of everything: a ball to throw about, a card for the pause, a door.</summary>
[SceneContent("PlayRoom", Set = ContentSet.Developer)]
sealed class PlayRoom : SceneBuilder
{
    protected override void Build()
    {
        Camera(5);
        var ball = Picture("ball", "things/ball");
        ball.Add(new Collider());
        ball.Add(new Ball());

        var screen = Screen();
        screen.AddButton("controls/button_pause", x: 800, y: 400, name: "pause").Node.Add(new PauseButton { pause = true });
        var blocker = screen.AddFrame("blocker", 1920, 1080, on: false);
        blocker.Add(new Image());
        var card = screen.AddFrame("card", 900, 600, on: false);
        card.Add(new Image("framework/card"));
        card.AddButton("controls/button_play", x: -200).Node.Add(new PauseButton { pause = false });
        card.AddButton("controls/button_home", x: 200).Node.Add(new GoToSceneButton { target = Scenes.MapNew, safeTarget = "RoomA" });
        screen.Add(new PausePanel { pannel = card, blocker = blocker, contains_external_links = true, disable_on_overlap_view = false });
    }

    sealed class Ball : Component, IDrag
    {
        /// <summary>
        /// The ball jumps to the touch itself, wherever it was taken hold of.
        /// </summary>
        public void OnDrag(Touch touch) => Node.Place = touch.World;
    }
}
