/*
 * Sets up the framework's building blocks side by side for trying out. Build makes the camera, two
 * places and a shared screen, then each Build method adds one independent group. Their buttons go
 * through the local Button helper, where a slot number from 0 to 6 fixes the position, so a new
 * button needs a free slot. State such as isIn or next lives in local variables that the click
 * actions capture.
 */
using Game.FingerTutorials;
using Game.Hints;
using Game.Scripts;
using Scaner;
using SkiaSharp;
using Gesture = Game.FingerTutorials.GestureType;
using Hand = Game.FingerTutorials.FingerTutorial;

namespace Airport;

/// <summary>
/// Shows the pieces that mini-games are put together from. On the left things to drag, a tray and the hand that gives
/// hints; on the right, where one pulls the view to, a crowd and the coins.
/// </summary>
[SceneContent("Playground", Set = ContentSet.Developer)]
sealed class Playground : SceneBuilder
{
    /// <summary>
    /// The x of the second place's centre; the crowd and its walks are measured from it.
    /// </summary>
    const float Right = 21;

    protected override void Build()
    {
        // The limits start at -9.7 and are 40.4 wide, so they end at 30.7, which is 9.7 beyond the
        // centre of the right place.
        Camera(5.4f).Node.Add(new PulledView { Limits = new(-9.7f, -5.4f, 19.4f + Right, 10.8f) });
        Picture("places/ticket_hall");
        Picture("places/passport_control", Right);
        var screen = Screen();
        BuildTray(screen);
        BuildHand(screen);
        BuildCrowd();
        BuildCoins(screen);
        // the space key throws a ball
        Add("throws", new Spawn { spawnPoint = Place("above", 0, 2), objectToSpawn = new("thrown ball", node => node.Add(new Sprite("things/ball")).Node) });
    }

    void BuildTray(Node screen)
    {
        var bucket = Picture("things/bucket", 4.5f, -4.6f, order: 5);
        bucket.Add(new Collider());
        string[] toys = ["ball", "doll", "toy_car", "dinosaur"];
        // The toys start at y = -8, below the view and level with the tray's hidden position, at x
        // = -5, -2.8, -0.6 and 1.6.
        var items = toys.Select((toy, i) => Picture("things/" + toy, -5 + 2.2f * i, -8, order: 10).Add(new Draggable { Goals = [bucket], Arrived = _ => bucket.PunchSize(0.15f, 0.4f, 3) })).ToArray();
        // the one that waits longest says so
        items[0].Node.Add(new Hint()).DelayedShowAndRepeat(5);
        // Touching the first toy takes its hint away, as the child has found it.
        items[0].ObjTouchStart += i => i.Get<Hint>()!.Hide();

        var tray = Place("tray", -1.7f, -4.2f);
        tray.Add(new Sprite(new Picture("controls/panel").Only("shadow", "frame", "paper")) { Order = 4 });
        tray.Scale = new(1.05f, 0.28f);
        var panel = tray.Add(new Panel { hidePosition = Place("tray out", -1.7f, -8), showPosition = Place("tray in", -1.7f, -4.2f), panelItems = items, speed = 8 });
        // Dragging and turning back are switched on for the toys each time the panel reports that
        // it is shown.
        panel.ShowPanelEvent += () => Array.ForEach(items, i => { i.SwitchDrag(true); i.SwitchTurnBack(true); });
        bool isIn = false;
        // The single = is meant: it flips isIn and tests the new value, so the first press shows
        // the tray and the next one hides it.
        Button(screen, "tray", 0, () => { if (isIn = !isIn) panel.ShowPanel(); else panel.HidePanel(); });
    }

    void BuildHand(Node screen)
    {
        var hand = Place("hand").Add(new FingerSkeleton());
        var from = Picture("things/teddy_bear", -3, 0.4f, order: 3);
        var to = Picture("things/suitcase_large", 2, -0.4f, order: 3);
        foreach (var (gesture, i) in new[] { Gesture.Touch, Gesture.DragAndDrop, Gesture.Rotation }.Select((g, i) => (g, i)))
        {
            // The three tutorials share one hand and the same pair of things; they differ in
            // gesture and speed.
            var tutorial = from.Add(new Hand { _finger = hand, _target = to, _gestureType = gesture, _speed = gesture == Gesture.Rotation ? 180 : 1 });
            Button(screen, new[] { "tap", "drag", "circle" }[i], i + 1, () => tutorial.DelayedShowOnce(0.3f));
        }
        var cloud = CloudHint.Add(screen, new(190, 240), new(-45, 40), pictures: ["things/ball", "things/teddy_bear"]);
        int next = 0;
        Button(screen, "think", 4, () => cloud.Show(next++ % 2));
        // Finds the picture shown last: after the first "think" next is 1 and picture 0 is hidden,
        // after the second it is 2 and picture 1 is hidden.
        Button(screen, "forget", 5, () => cloud.Hide((next + 1) % 2));
    }

    void BuildCrowd()
    {
        for (int i = 0; i < 12; i++)
        {
            string who = new[] { "loffa", "kavuk", "fox", "josie", "louie", "denis" }[i % 6];
            // Twelve people share six costumes and stand in four depths. Number 7 is a second
            // kavuk at x = 22, y = -2.9.
            var person = PersonBase.Add(Place(who, Right - 6 + i, -5 + i % 4 * 0.7f), who, PersonType.Cat, size: 0.8f);
            person.Node.Add(new LayerSorter());
            person.Node.Add(new Stroll { Step = i });
        }
    }

    void BuildCoins(Node screen)
    {
        var coins = Counter.Add(screen, -300, 260, new(1, 0));
        Button(screen, "reward", 6, () =>
        {
            // The new sum is stored before the counter reads it back. With 30 coins, 40 are stored
            // and shown, and Calculation gets the 10 that were added.
            GameSettings.SetGameMoney(GameSettings.GetGameMoney() + 10);
            coins.showMoneyLeft(GameSettings.GetGameMoney());
            coins.Calculation(10);
        });
    }

    static void Button(Node screen, string name, int place, Action click)
    {
        // Slots run from the upper left corner, 230 apart: slot 0 is at x = 160, slot 6 at 1540.
        var button = screen.AddButton("controls/button_wide", click, 160 + place * 230, -70, 0.45f, name, new(0, 1));
        button.Node.AddText(name, new() { Size = 34, Colour = SKColors.White });
    }

    sealed class Stroll : Component
    {
        public required int Step;

        protected override void OnStart() => Run(Walk());

        IEnumerator Walk()
        {
            var person = Node.Need<PersonBase>();
            while (true)
            {
                // A random pause comes before each walk, the first included, so the crowd doesn't
                // set off in step.
                yield return Chance.Range(0, 2f);
                // The routine waits for the arrival before it picks another goal, so one person
                // never has two walks at a time from here.
                yield return person.WalkTo(new(Chance.Range(Right - 8, Right + 8), Chance.Range(-5, -2)));
            }
        }
    }
}
