namespace Airport.VehicleService.Painting;

// The customers: three whole cars and four dented ones, and the new pieces for these.
sealed partial class PaintingScene
{
    /// <summary>Whole cars, with the share of each that a child must cover.</summary>
    static readonly IReadOnlyList<(string Model, float Enough)> whole = [("sedan", 0.86f), ("mini", 0.9f), ("pickup", 0.8f)];
    static readonly IReadOnlyList<string> dented = ["mini", "sedan", "pickup", "van"];

    CarPainting BuildCars()
    {
        const float road = -1.05f, away = -10.3f;
        var parking = Place("parking", 0, floor + onLift);
        var drive = Drive(Place("doorway", -6, road), parking, outside: -3);
        var node = Place("car", parent: drive);
        var grinder = Place("grinder");
        grinder.Size = 0.75f;
        Picture("picture", Art("grinder"), 0, -1.6f, order: 12, parent: grinder);
        grinder.On = false;
        var sparks = Place("grinder sparks").Add(new Particles { Order = 13, Pictures = [Common("spark")], Rate = 9, Size = (0.2f, 0.45f), Speed = (1.5f, 3.5f), Spread = 160, Gravity = new(0, -6) });
        var bin = Place("bin", -5, -8);
        Picture("picture", Common("bin"), 0, -1.6f, order: 9, parent: bin).Add(new Collider());
        Node inSight = Place("bin in sight", -5, -1.5f), outOfSight = Place("bin out of sight", -5, -8), leaves = Place("grinder leaves", -13, -3);        // it works in front of the lift, where it hides nothing

        CarInfo Whole(string model, float enough)
        {
            var car = Car(model, Paints.Of(CarColor.Red), driver: Driver.Skins[0], parent: node);
            return new() { car = car, driver = car.body.Find("driver")!.Need<Driver>(), enough = enough };
        }
        CarInfo Dented(string model, int number)
        {
            var car = Car(model, Paints.Of(CarColor.Red), parent: node);
            car.Node.Name = "car" + number;
            Node[] Each(Func<string, Node> make) => [.. ObjectToPaint.Pieces.Select(make)];
            var dents = car.Node.Add(new InitBrokenCar
            {
                currentSkeletonCar = car, m_Grinder = grinder, sparks = sparks, m_GrinderLeaves = leaves, m_Bin = bin, binInSight = inSight, binOutOfSight = outOfSight,
                inside = Off(Picture("inside", NewPieces(model).Only("inside"), order: 1, parent: car.body)),
                masking = Off(Picture("masking", car.look.Only("masking").With("masking"), order: 11, parent: car.body)),
                DetailsGO = Each(piece => AtPiece("glow " + piece, NewPieces(model).Only("glow-" + piece), car, piece, order: 7)),
                DetailsExampleGO = Each(piece => AtPiece("place of " + piece, car.look.Only("contour-" + piece), car, piece, order: 12)),
                BrokenDetailsGO = Each(piece =>
                {
                    var broken = AtPiece("broken " + piece, car.look.Only("tint-" + piece).With(piece + ":broken"), car, piece, order: 8);
                    broken.Children[0].Add(new Collider());
                    broken.Add(new Draggable { Goals = [bin] });
                    return broken;
                }),
            });
            return new() { car = car, dents = dents };
        }

        return node.Add(new CarPainting
        {
            carTransform = drive, speed = 3.8f, cloud = BuildCloud(),
            start = Place("start", away, road), parking = parking, finish = Place("finish", away, road),
            differentCarType = [.. whole.Select(w => Whole(w.Model, w.Enough)), .. dented.Select((model, i) => Dented(model, i + 1))],
            carAnimation = null!,
        });
    }

    static Node Off(Node node)
    {
        node.On = false;
        return node;
    }

    DetailsPanel BuildPieceTray()
    {
        var (panel, icons) = PieceTray("pieces screen", dented, (_, piece) => piece);
        var scroll = panel.Node.GetBelow<ScrollView>(alsoInactive: true)!;
        return panel.Node.Add(new DetailsPanel
        {
            panel = panel, m_DetailsRT = icons, newDetail = NewPart(order: 60), m_ScrollRect = scroll.Node.Add(new SnapScrollRect { scroll = scroll }),
        });
    }
}
