/*
 * Builds a developer scene with a belt, a cart and an officer, then hands the pieces to Work,
 * which runs two independent routines. Load takes six parcels one after another: each rides the
 * belt, is noticed at its end and goes into the cart before the next is made. Stamp repeats
 * without end, timing the calls on stamp and passport against the officer's sealing movement. The
 * place names are part of the logic, because Load finds the start by name and gives the conveyor
 * its stops by name.
 */
using Brask.ScenesManagment;
using Scaner;
using ScanerController.Brask.ScenesManagment;
using SkiaSharp;

namespace Airport;

/// <summary>Shows pieces that no game uses yet: a belt brings parcels with numbers, a cart is loaded, an officer stamps.</summary>
[SceneContent("SortingRoom", Set = ContentSet.Developer)]
sealed class SortingRoom : SceneBuilder
{
    protected override void Build()
    {
        Camera(5);
        Picture("places/ticket_hall", order: -20);
        Picture("belt", "game/terminal/scanner/art/belt", -12, -3.35f, -10);
        Place("belt begins", -10, -2.9f);
        Place("halfway", -4, -2.9f);
        var end = Place("belt ends", -1.4f, -2.9f);
        // Load hangs a CheckoutCollider on this same node for each parcel.
        end.Add(new Collider { Size = new(1) });
        var cart = Place("cart", 2.5f, -4.6f);
        Picture("base", "game/terminal/scanner/art/trolley", order: 10, parent: cart);
        Place("CartContent", 0, 0.3f, cart);

        var officer = PersonBase.Add(Place("officer", 6.5f, -4.6f), "matilda", PersonType.Matilda, order: 3, size: 0.8f, facesLeft: true);
        var stamp = Picture("stamp", "things/stamp", 5, -4.2f);
        var stamping = Add("stamping", new StampPlacer { stamp = stamp, parent = Place("stamp rests"), hand = officer.Get<FigureRenderer>()!.Bone("hand_near") });
        // Uses the same hand bone as the stamp, so a change of bone above moves both.
        var passport = Add("WumpoPapa", new PassportPlacer { passport = Picture("passport", "things/passport"), table = Place("table", 4.6f, -3.4f), hand = stamping.hand });
        Add("Game", new Work { cart = cart.Add(new Cart { UnderCartPoints = Places("pile", new(2, 0), new(3.6f, 0)) }), checkout = end, officer = officer, stamping = stamping, passport = passport });
    }

    sealed class Work : Component
    {
        const int load = 6;
        static readonly SKColor[] colours = [new(0xFFFFB3A0), new(0xFFA0D8FF), new(0xFFFFE08A)];

        public required Cart cart;
        public required Node checkout;
        public required PersonBase officer;
        public required StampPlacer stamping;
        public required PassportPlacer passport;

        protected override void OnStart()
        {
            // Neither routine waits for the other: Load ends after the last parcel, while Stamp
            // goes on.
            Run(Load());
            Run(Stamp());
        }

        IEnumerator Load()
        {
            for (int number = 1; number <= load; number++)
            {
                var parcel = Make(number);
                var carrier = new Node("carrier") { Place = World.Current.Scenes.Active.Find("belt begins")!.Place }.Add(new Conveyor { moveSpeed = 5 });
                parcel.Node.SetParent(carrier.Node, stay: false);
                // Declared inside the loop, so each parcel has its own flag and an earlier
                // callback cannot release a later wait.
                bool isThere = false;
                var gate = checkout.Add(new CheckoutCollider { Voyager = parcel.Node.Need<Collider>(), VoyagerOnCheckOut = () => isThere = true });
                carrier.Move("halfway");
                carrier.MoveAddQueue("belt ends");
                // Both conditions count: the parcel's collider can reach the checkout while the
                // carrier still has way to go, and loading must not begin before the carrier has
                // stopped.
                yield return Wait.Until(() => isThere && !carrier.MoveCheck());
                // Removed before the next turn, or the checkout node would gather one gate for
                // each parcel.
                gate.Destroy();
                yield return cart.PutStuffInCart(parcel, 0.8f, 0.9f, 1);
                // Waits until the cart routine is over, because the parcel set out as a child of
                // this carrier.
                carrier.Node.Destroy();
            }
        }

        /// <summary>
        /// Puts the parcel together from child nodes and components; Load relies on the Collider
        /// added here when it sets up the gate.
        /// </summary>
        static Parcel Make(int number)
        {
            var node = new Node("parcel");
            new Node("box_sprite", node) { Size = 0.6f }.Add(new Sprite("game/terminal/scanner/art/parcel_1"));
            new Node("sticker", node) { LocalPosition = new(0, 0.1f, 0), Size = 0.6f };
            node.Add(new Collider { Size = new(1) });
            node.Add(new DragGame_Child());
            node.Add(new DesireSticker { StartNumber = 1, stickers = Sticker });
            var parcel = node.Add(new Parcel());
            // The remainder keeps the index inside the array: 1 gives index 1, 2 gives 2, 3 gives
            // 0, so six parcels show each of the three colours twice.
            parcel.Color.Value = colours[number % colours.Length];
            parcel.NumberOfDepartment.Value = number;
            parcel.SetSpriteOrder(20);
            return parcel;
        }

        /// <summary>
        /// Describes how to make a sticker rather than making one; the number is captured and
        /// selects the picture: 1 and 2 show coin_1, 3 and above show coin_2.
        /// </summary>
        static Template<Node> Sticker(int number) => new("sticker" + number, node =>
        {
            node.Add(new Sprite("things/coin") { Order = 1 });
            new Node("Number", node).Add(new Sprite(number > 2 ? "things/coin_2" : "things/coin_1"));
            return node;
        });

        IEnumerator Stamp()
        {
            while (true)
            {
                passport.ActivatePassport();
                passport.GetPasspotrtAnotherPlace();
                stamping.GiveStampInHand();
                // Started without waiting, so that the three calls below fall at about 0.3, 0.6
                // and 0.9 seconds into the movement.
                var seal = Run(officer.Do(AnimatorState.to_seal));
                foreach (var moment in new Action[] { stamping.GirafeZig, stamping.GirafeHandNearHead, stamping.GirafeBeforeStandBack })
                {
                    yield return 0.3f;
                    moment();
                }
                // Joins the movement started above, so the closing calls and the idle state do not
                // cut it short.
                yield return seal;
                stamping.GirafeEnd();
                passport.GetPasspotrtBack();
                officer.Play(AnimatorState.Idle1);
                yield return 2f;
            }
        }
    }
}
