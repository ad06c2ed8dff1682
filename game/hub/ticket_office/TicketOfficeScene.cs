/*
 * Builds everything that GameMenuController plays with and wires it together. The hall sits in a
 * room inside the growing environment, while the family, its goals and the map stand outside it.
 * BuildMap returns the pins in the order of TicketPlaces.All, and BuildGame ties each pin's tap to
 * ChooseCountry with its number. The family, the tickets, the plane, the exit and the map start
 * switched off, and the controller or the map's own Show brings them in when their moment comes.
 */
using SkiaSharp;
using Wumpo.Aerodrama.MenuScene;

namespace Airport;

/// <summary>The ticket office: the view flies through the airport's door to the desk where the family buys its tickets.</summary>
[SceneContent(Scenes.Menu, Folder = "hub/ticket_office")]
sealed class TicketOfficeScene : MiniGameScene
{
    public static readonly GameCard Card = new()
    {
        Scene = Scenes.Menu, Level = 1, Coins = 20, Sign = "things/sign_tickets", Finger = FingerRule.WithTheHighest,
        AtFinish = saved => { if (saved.GetInt("FirstGame") == 0) saved.Set("FirstGame", 1); },
        HintOnlyInNormalLaunch = true,
    };

    protected override void BuildGame()
    {
        // One object is shared by the controller, which writes the cost, and the payment template,
        // which is built from it.
        var info = new PaymentInfo();

        // The hall and the airport around it grow together. At the end of the flight the outer node is a little wider
        // than high; the room takes that back, so that nobody in it is stretched.
        var environment = Place("environment");
        // CutscenePart1 scales to this same pair and the room divides by it, so the three places
        // must change together.
        environment.Add(new Growing { From = 0.1f, To = new(1.138425f, 1.035f) });
        var room = Place("room", parent: environment);
        room.Scale = new(1 / 1.138425f, 1 / 1.035f);
        var hall = new Picture("places/ticket_hall");
        Picture("outside", hall.Only("outside"), parent: room);
        var plane = Picture("plane", "game/hub/airfield/art/plane_05", -9.6f, 3, 1, parent: room);
        (plane.Turn, plane.Size, plane.On) = (180, 0.55f, false);
        // The orders run from back to front: plane 1, hall 2, cashier 3, desk 4, tickets 5, family
        // 6 to 9, airport 20. The desk is cut out of the hall so that the cashier can stand
        // between the two.
        Picture("hall", hall.Without("outside", "desk"), order: 2, parent: room);
        var cashier = PersonBase.Add(Place("cashier", 5, -2.6f, room), "cashier", PersonType.Cat, 3, size: 0.8f, facesLeft: true);
        cashier.Node.Add(Look(cashier));
        Picture("desk", hall.Only("desk"), order: 4, parent: room);
        var onDesk = Picture("tickets on the desk", Art("tickets"), 3.6f, -1.62f, 5, parent: room);
        (onDesk.Scale, onDesk.On) = (new(0.6f, 0.34f), false);
        onDesk.Add(new FadesIn());
        var airport = Picture("airport", order: 20, parent: environment);
        airport.Size = 14;

        // The family is not a child of the room, yet its places fit the hall, because the room's
        // scale comes to 1 once the environment has grown.
        var family = Place("family");
        PersonBase Member(string name, PersonType type, float x, float y, int order, float speed)
        {
            var person = PersonBase.Add(Place(name, x, y, family), name, type, order, size: 0.8f);
            person.Get<PersonMovement>()!._speed = speed;
            return person;
        }
        // Distance and speed make the father last, as the cutscene needs: he covers 8.9 at 3.05,
        // about 2.9, against 12.8 at 4.6 for Loffa, about 2.8. Check this again when a speed or a
        // place changes.
        var loffa = Member("loffa", PersonType.Wumpo, -11, -3.15f, 8, 4.6f);
        var kavuk = Member("kavuk", PersonType.Kavuk, -11.8f, -3.4f, 9, 4.3f);
        var mother = Member("mother", PersonType.Mama, -12.6f, -3, 7, 3.8f);
        var father = Member("father", PersonType.Papa, -13.4f, -2.9f, 6, 3.05f);
        family.On = false;
        var inHand = Picture("tickets in the hand", Art("tickets"), parent: loffa.Get<FigureRenderer>()!.Bone("hand_far"));
        (inHand.Size, inHand.On) = (0.6f, false);

        Exit.On = false;        // nobody leaves in the middle of the flight

        var (map, buttons) = BuildMap();
        var game = Add("Game", new GameMenuController
        {
            scalingDuration = 2.2f,
            environment = environment, aeroport = airport, plane = plane, pointForPlane = Place("plane's goal", 10, 3.6f, room),
            wumpoFamily = family, wumpo = loffa, kavuk = kavuk, wumpoMama = mother, wumpoPapa = father, cashier = cashier,
            pointForWumpo = Place("Loffa's place", 1.8f, -3.15f), pointForKavuk = Place("Kavuk's place", -0.15f, -3.4f),
            pointForWumpoMama = Place("mother's place", -2.1f, -3), pointForWumpoPapa = Place("father's place", -4.5f, -2.9f),
            map = map, goToMenuButton = Exit, bilet1 = inHand, bilet2 = onDesk, paymentInfo = info,
            terminalTemplate = PaymentOverlays.Card(info, Art("pay_desk")),
        });
        for (int i = 0; i < buttons.Length; i++)
        {
            // The copy belongs to one round of the loop. A handler that used i itself would see
            // its final value, 9, and send 10, which ChooseCountry ignores.
            int id = i + 1;
            buttons[i].Need<TapsInWorld>().OnTap.Add(game, () => game.ChooseCountry(id));
        }
        Add("Chooser", new MapAutoSelect { _controller = game, _map = map });
    }

    /// <summary>"IsTalking" moves her mouth and hands; "Test" hands the tickets over, then she cheers with the family.</summary>
    static Animator Look(PersonBase cashier)
    {
        void Play(AnimatorState movement, bool loop = true) => cashier.GetPersonAnimator().SwitchAnimation(movement, loop);
        // The two rules on IsTalking pair only "idle" and "talk", so the end of a line does not
        // cut short "tickets" or "cheer".
        return new Animator
        {
            First = "idle",
            States = new()
            {
                ["idle"] = new() { OnEnter = () => Play(AnimatorState.Idle1) },
                ["talk"] = new() { OnEnter = () => Play(AnimatorState.idle_talk) },
                ["tickets"] = new() { Seconds = 0.9f, Next = "cheer", OnEnter = () => Play(AnimatorState.take_passport, false) },
                ["cheer"] = new() { OnEnter = () => Play(AnimatorState.Happy2) },
            },
        }.On("Test", "tickets").When(a => a.GetBool("IsTalking"), "talk", "idle").When(a => !a.GetBool("IsTalking"), "idle", "talk");
    }

    (MapController, Node[]) BuildMap()
    {
        var map = Place("map");
        map.Add(new SortingGroup { Order = 100 });
        var veil = Place("veil", parent: map);
        veil.Add(new Veil { Colour = new SKColor(0x592F4B8F), Order = -1 });
        var paper = Picture("world_map", parent: map);
        var buttons = TicketPlaces.All.Select((p, i) =>
        {
            var button = Picture("place " + (i + 1), Art("pin_" + p.Pin), p.X, p.Y, 2, parent: paper);
            button.Add(new Collider { Radius = 0.65f });
            button.Add(new TapsInWorld());
            return button;
        }).ToArray();
        // Both states drive the paper's width and the veil from the same share of 0.4 seconds. The
        // map is switched off at 0.39, inside the state, when the paper is almost folded away.
        var folds = map.Add(new Animator
        {
            States = new()
            {
                ["open"] = new() { Seconds = 0.4f, Show = t => (paper.Scale, veil.Get<Veil>()!.Share) = (new(Eases.OutBack(t), 1), t) },
                ["HideMap"] = new()
                {
                    Seconds = 0.4f, Show = t => (paper.Scale, veil.Get<Veil>()!.Share) = (new(1 - Eases.InQuad(t), 1), 1 - t),
                    Events = [(0.39f, () => map.On = false)],
                },
            },
            First = "open",
        }.On("HideMap", "HideMap"));
        // Show waits one second, longer than the unfolding; then nine pins at 0.25 seconds each
        // take 2.25 before OnButtonsShown starts the hints and the idle countdown.
        var controller = map.Add(new MapController { _buttons = buttons, _animator = folds });
        // Added to a pin's resting scale of 1, this makes it hop to 1.2.
        map.Add(new MapTip { _buttons = buttons, _punch = new(0.2f) });
        map.On = false;
        return (controller, buttons);
    }
}
