/*
 * Tests the base classes and the call-order handler that older scene controllers build on, using
 * small private subclasses that write what happens into a shared list of lines. The order of those
 * lines is the main evidence: it shows who was called, how often and in what sequence. The world
 * is a field, so it exists before a test body adds nodes. The drag test sends touches through a
 * Finger and a camera, while the handler and intermediary tests call their objects directly.
 */
using AirportNew.CommonAbstractClasses;
using AirportNew.CommonInterfaces;
using AirportNew.HelperScriptsCommonToAllGameScenes;
using AirportNew.TypeOfActionsEnumContainer;

namespace Tests;

/// <summary>How the controllers of an older scene wake, reach each other, hear a finger, and end the scene.</summary>
public class OlderControllerTests
{
    readonly World world = new(new() { Draws = false });
    readonly List<string> lines = [];

    sealed class Sleeper(string name, List<string> lines, SubstitutionEngineAPIHandler order) : IAwakable, IStartable
    {
        public Sleeper? Friend;
        public void OnAwake()
        {
            lines.Add(name + " wakes");
            // Registering from inside OnAwake makes the handler's list grow while it is being
            // worked through.
            if (Friend != null) order.RegistrateAwakableObject(Friend);
        }
        public void OnStart() => lines.Add(name + " starts");
    }

    [Fact]
    public void Objects_wake_and_start_in_the_order_in_which_they_were_registered()
    {
        var order = new SubstitutionEngineAPIHandler();
        var (a, b, c) = (new Sleeper("a", lines, order), new Sleeper("b", lines, order), new Sleeper("c", lines, order));
        b.Friend = c;       // registered while the others wake
        foreach (var sleeper in new[] { b, a, a, b }) order.RegistrateAwakableObject(sleeper);
        // Registered were b, a, a, b. Taking b off removes its first entry alone and leaves a, a,
        // b; c joins during the pass and wakes in that same pass.
        order.DeregistrateAwakableObject(b);        // only once
        order.RegistrateStartableObject(a);
        order.CallAwakableObjects();
        order.CallStartableObjects();
        Assert.Equal(["a wakes", "a wakes", "b wakes", "c wakes", "a starts"], lines);
        // Disposing drops both kinds of registration, so the two calls after it add nothing to the
        // five lines.
        order.Dispose();
        order.CallAwakableObjects();
        order.CallStartableObjects();
        Assert.Equal(5, lines.Count);
    }

    /// <summary>
    /// Being a record, it compares by its number, so a new Named(2) finds the action stored under
    /// another instance. With a plain class the lookup would fail.
    /// </summary>
    sealed record Named(int Number) : ITypeOfActionsEnumContainer;

    [Fact]
    public void An_action_is_called_by_its_name()
    {
        var intermediary = new AIntermediary();
        intermediary.SetAction(new Named(1), () => lines.Add("one"));
        intermediary.SetAction(new Named(2), () => lines.Add("two"));
        intermediary.InvokeLoadLevelAndOtherActions(new Named(2));
        Assert.Equal(["two"], lines);
        // A second action under a taken name is refused, not swapped in, and an unknown name
        // throws too.
        Assert.Throws<ArgumentException>(() => intermediary.SetAction(new Named(1), () => { }));
        Assert.Throws<KeyNotFoundException>(() => intermediary.InvokeLoadLevelAndOtherActions(new Named(3)));
    }

    sealed class Ending : ABaseLoadNextLevelController
    {
        public int Times;
        /// <summary>
        /// The count doubles as the returned number, so a second run of the ending would show as 2.
        /// </summary>
        protected override float LoadingNextLevelLogic() => ++Times;
    }

    [Fact]
    public void A_scene_ends_once_however_often_it_is_asked_to()
    {
        var ending = new Node("ending").Add<Ending>();
        for (int i = 0; i < 4; i++)
        {
            ending.LoadNextLevel();
            Assert.Equal(1, ending.Times);
            // The waits are 0, 1, 2 and 3 seconds, so the requests come at 0, 0, 1 and 3 seconds:
            // in the same moment as well as long after the first.
            new Finger(world).Wait(i);
        }
    }

    sealed class Toy(List<string> lines) : ADragable
    {
        public override void OnBeginDrag(Touch touch) => lines.Add("begins");
        public override void OnDrag(Touch touch) => Node.Place = touch.World;
        public override void OnEndDrag(Touch touch)
        {
            lines.Add("ends");
            // The toy has no parent, so its local position is also its world place, and the return
            // to (-2, 1) can be checked there.
            Node.LocalPosition = startPosition;
        }
    }

    sealed class Bell(List<string> lines) : AClickable
    {
        public override void OnPointerDown(Touch touch) => lines.Add("rings");
    }

    [Fact]
    public void A_thing_is_dragged_from_beginning_to_end_and_knows_its_place()
    {
        new Node("Main Camera").Add(new Camera { Size = 5 });
        var toy = new Node("toy") { Place = new(-2, 1) };
        toy.Add(new Collider { Size = new(1) });
        toy.Add(new Toy(lines));
        var bell = new Node("bell") { Place = new(3, 0) };
        bell.Add(new Collider { Size = new(1) });
        bell.Add(new Bell(lines));
        world.Frame();
        var finger = new Finger(world);
        finger.Tap("toy");      // that is no drag
        finger.Tap("bell");
        // The second round shows that the remembered start is still (-2, 1) after a whole drag and
        // return.
        for (int i = 0; i < 2; i++)
        {
            finger.Press(finger.PointOf(toy));
            finger.MoveTo(Camera.Main!.ToScreen(new(0, -1)), 0.3);
            // Rounded to a tenth, as the goal went through screen coordinates and back.
            Assert.Equal(new(0, -1), new System.Numerics.Vector2(MathF.Round(toy.Place.X, 1), MathF.Round(toy.Place.Y, 1)));
            finger.Release();
            Assert.Equal(new(-2, 1), toy.Place);
        }
        Assert.Equal(["rings", "begins", "ends", "begins", "ends"], lines);
    }
}
