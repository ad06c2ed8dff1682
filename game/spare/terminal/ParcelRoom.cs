/*
 * Builds a developer scene with a pile of parcels, four table places and four bags, and runs a
 * packing game in it. Packing takes the spawned boxes in turn: Play lays out the things of one
 * box, starts a round and waits on partsLeft and game, the state of the drag game it derives from.
 * Each correct drop starts Pack beside it, which brings the thing into its bag and removes it.
 */
using Scaner;
using ScanerController;

namespace Airport;

/// <summary>
/// Shows pieces that no game uses yet: parcels fall onto a trolley, one after another is emptied onto a table, and each thing
/// is dragged into the suitcase that hops. The first thing of each parcel is locked until the others are packed.
/// </summary>
[SceneContent("ParcelRoom", Set = ContentSet.Developer)]
sealed class ParcelRoom : SceneBuilder
{
    static readonly (Items Item, string Name)[] things =
        [(Items.Bear, "teddy_bear"), (Items.Ball, "ball"), (Items.Camera, "camera"), (Items.Car, "toy_car"), (Items.Umbrella, "umbrella"), (Items.Ship, "toy_ship")];

    protected override void Build()
    {
        Camera(5);
        Picture("places/ticket_hall");
        Picture("game/terminal/scanner/art/trolley", -6.2f, -4.6f, 5);
        var pile = Place("pile", -6.2f, -3.1f);
        // Relative to the pile, as BoxSpawn reads local positions: the second point lies at x =
        // -6.2 + 1 = -5.2 in the scene.
        Node[] points = [.. new Vector2[] { new(-1, 0), new(1, 0), new(-1, 1.5f), new(1, 1.5f) }.Select(p => Place("point", p.X, p.Y, pile))];
        var parcels = pile.Add(new ScanerController.BoxSpawn
        {
            boxes = [.. Enumerable.Range(1, 5).Select(Parcel)], spawnPoints = points, restrictedThings = [Items.Sword], restrictedXRayThings = [XRay((Items.Sword, "pirate_sword"))],
        });
        // Four places at x = -4, -1.4, 1.2 and 3.8, one for each thing of a box.
        Node[] table = [.. Enumerable.Range(0, 4).Select(i => Place("table", -4 + 2.6f * i, 1.6f))];
        foreach (var place in table) place.Size = 1.4f;
        DragGame_ParentNew[] bags = [.. Enum.GetValues<PlayerTypeNew>().Take(4).Select((owner, i) =>
        {
            var bag = Picture("things/suitcase_large", -2.2f + 2.8f * i, -4.5f, 5);
            bag.Size = 0.8f;
            bag.Add(new Collider());
            return bag.Add(new DragGame_ParentNew { type = owner });
        })];
        Add("Game", new Packing { parcels = parcels, table = table, bags = bags });
    }

    static Template<Box> Parcel(int look) => new($"parcel {look}", node =>
    {
        node.Add(new Sprite($"game/terminal/scanner/art/parcel_{look}"));
        node.Add(new Collider());
        node.Add(new DragGame_Child { layerSorter = node.Add(new LayerSorter { UsePrioritySorting = false }) });
        return node.Add(new Box { xRayThings = [.. things.Select(XRay)] });
    });

    static Template<XRayItem> XRay((Items Item, string Name) thing) => new(thing.Name, node =>
    {
        node.Add(new Sprite("game/terminal/art/xray_" + thing.Name));
        node.Add(new Collider());
        // The remainder folds the item's number into 0 to 3, so 6 becomes 2, to share the things
        // among the four bags.
        node.Add(new DragGame_ChildNew { item = thing.Item, type = (PlayerTypeNew)((int)thing.Item % 4), isNeedChangeSize = true, size_Drag = 1.2f, size_End = 0.5f });
        return node.Add(new XRayItemNew { item = thing.Item });
    });

    sealed class Packing : DragGameNew
    {
        public required ScanerController.BoxSpawn parcels;
        public required Node[] table;
        public required DragGame_ParentNew[] bags;
        List<DragGame_ChildNew> things = [];

        protected override void OnStart()
        {
            base.OnStart();
            OnItemTaken.Add(this, thing => BagOf(thing).Node.PunchSize(0.2f, 0.5f, swings: 3));
            OnDropCorrect.Add(this, drop => Run(Pack(drop.Element, drop.Parent)));
            OnDropWrongNoPar.Add(this, () => AudioController.PlaySound("korobka"));
            // Hints at the first thing that can still be dragged; the locked one is passed over,
            // and nothing happens if none is left.
            OnHelperFirst.Add(this, () => things.Find(t => !t.placed && t.allowedToDrag)?.Get<XRayItemNew>()!.Shake());
            Run(Play());
        }

        protected override void OnUpdate() => UpdateHard();

        /// <summary>
        /// First throws when no bag accepts the thing, so every thing's type needs a bag.
        /// </summary>
        DragGame_ParentNew BagOf(DragGame_Child thing) => bags.First(b => CheckIsDropCorrect(b, thing.Node));

        IEnumerator Play()
        {
            yield return 1.5f;
            // The box spawned last comes first. AsEnumerable selects the LINQ Reverse, which
            // leaves spawnedBoxes in its own order.
            foreach (var parcel in parcels.spawnedBoxes.AsEnumerable().Reverse())
            {
                parcel.ShowItemsScanner(table);
                parcel.Node.On = false;
                // Every table place must hold a thing by now, or the next loop fails on a null.
                things = [.. table.Select(t => t.GetBelow<DragGame_ChildNew>()!)];
                yield return null;
                // Stores the place on the table as home, so it has to follow the laying out; a
                // thing dropped wrongly flies back there.
                foreach (var thing in things) thing.SetDefaultPosition();
                things[0].allowedToDrag = false;
                OverrideLevelParams(things.Count, false, "");
                StartGame();
                // Of four things three are packed now, and only the locked one remains. Unlocking
                // it is what lets the round end.
                yield return Wait.Until(() => partsLeft == 1);
                things[0].allowedToDrag = true;
                yield return Wait.Until(() => !game);
                yield return 1f;
            }
        }

        IEnumerator Pack(DragGame_Child thing, DragGame_Parent bag)
        {
            // Waits for the move to finish, as destroying the node earlier would cut it off.
            yield return MoveToCorrectPlace(thing.Node, bag.Node);
            thing.Node.Destroy();
        }
    }
}
