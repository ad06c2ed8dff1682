using Airport.VehicleService;
using Game.GUI;
using Game.Hints;

namespace CleanService;

/// <summary>The cabin when the passengers have gone: rubbish on the seats, crumbs on the ledge, spots everywhere.</summary>
[SceneContent(Scenes.CleanService, Folder = "vehicle_service/clean_service")]
sealed class CleanServiceScene : ServiceScene
{
    /// <summary>Orders, back to front. A touched piece rises by 2 and still falls between back and front of a bin.</summary>
    const int onSeats = 5, binBacks = 20, pieces = 30, binFronts = 80, inHand = 90;
    const float floor = -4.8f;

    protected override void BuildGame()
    {
        Picture("cabin");
        var loffa = Person("loffa", PersonType.Wumpo, -6.7f, -4.6f, order: binBacks - 1, size: 0.95f);
        loffa.Node.Add(new KeepsInSight { margin = 2.1f });

        var (bins, binsHint) = BuildBins();
        Trash Piece(TrashType kind, string name, float x, float y, float size = 1.25f) => BuildPiece(bins.First(b => b.TypeTrash == kind), name, x, y, size);
        Trash[] rubbish =
        [
            Piece(TrashType.Paper, "napkin", -5.8f, 0.5f), Piece(TrashType.Paper, "newspaper", -4.9f, 2.32f),
            Piece(TrashType.Paper, "paper_cup", 1.5f, -1.65f), Piece(TrashType.Paper, "ticket", 6.2f, -1.8f, size: 1),
            Piece(TrashType.Organic, "apple_core", -3.6f, -1.65f), Piece(TrashType.Organic, "banana_skin", 0.2f, 0.45f),
            Piece(TrashType.Organic, "bread_crust", 3.2f, 0.45f), Piece(TrashType.Organic, "pear", 4.8f, 2.3f),
            Piece(TrashType.Plastic, "water_bottle", -1.4f, -1.6f), Piece(TrashType.Plastic, "spoon", 1.5f, 2.2f),
            Piece(TrashType.Plastic, "yoghurt_pot", 4, -1.65f), Piece(TrashType.Plastic, "crisp_bag", -1.7f, 2.32f),
        ];
        // two on seats; two lie flat on the carpet, at first behind the bins
        Trash[] spots = [Spot("jam", -3.15f, 0.75f), Spot("juice", 5.85f, 0.75f), Spot("chocolate", -2.5f, -3.6f, 0.7f), Spot("ink", 3.5f, -3.6f, 0.7f)];

        var game = Add("Game", new CleanManager { boxes = bins, _trash = rubbish, _spots = spots, _bucket = BuildBucket(), finish = BuildFinish(), loffa = loffa });
        Add("Help", new HelperManagerCleanService { manager = game, binsHint = binsHint });
        WinDisplay();
    }

    /// <summary>Big enough for small fingers, with a glow for when it is chosen.</summary>
    Trash BuildPiece(TrashBox bin, string name, float x, float y, float size)
    {
        var piece = Picture("things/" + name, x, y, pieces);
        piece.Size = size;
        var lies = piece.Need<Sprite>().WorldBounds;
        var shadow = Picture("piece_shadow", x, lies.Bottom + 0.06f, onSeats + 1);
        shadow.Size = 0.9f * lies.Width;
        shadow.Add(new PieceShadow { piece = piece });
        var glow = Picture("glow", order: pieces - 1, parent: piece);
        glow.On = false;
        piece.Add(new Collider { Radius = 0.5f });
        return piece.Add(new Trash { typeTrash = bin.TypeTrash, typeItem = ItemType.TrashItem, backLight = glow });
    }

    Trash Spot(string name, float x, float y, float height = 1)
    {
        var spot = Picture("spot_" + name, x, y, onSeats);
        spot.Scale = new(1, height);
        spot.Add(new Collider { Radius = 0.7f });
        return spot.Add(new Trash { typeTrash = TrashType.Spot, typeItem = ItemType.TrashItem });
    }

    (TrashBox[], Hint) BuildBins()
    {
        const float below = -8.5f;
        var row = Place("bins", 0.5f, below);
        var slides = row.Add(new MovableTransform { _defaultPosition = new(0.5f, below, 0), _targetPosition = new(0.5f, floor, 0), _moveTime = 1.5f });
        TrashBox Bin(TrashType kind, float x)
        {
            var art = Art("bin_" + kind.ToString().ToLowerInvariant());
            var bin = Place(Path.GetFileName(art.File), x, 0, row);
            Picture("back", art.Only("back"), order: binBacks, parent: bin);
            Picture("front", art.Without("back", "face"), order: binFronts, parent: bin);
            var happy = Picture("happy", art.Only("face"), order: binFronts + 1, parent: bin);
            var no = Picture("no", art.Only("face").With("face:no"), order: binFronts + 1, parent: bin);
            no.On = false;
            bin.Add(new Collider { Centre = new(0, 1.1f), Size = new(2.3f, 2.3f) });
            bin.Add(new Hint { _animationParameter = 1.12f, _duration = 0.5f });
            return bin.Add(new TrashBox { typeTrash = kind, typeItem = ItemType.TrashBox, pointForTrash = Place("point for trash", 0, 1.3f, bin), _mover = slides, happy = happy, no = no });
        }
        TrashBox[] bins = [Bin(TrashType.Paper, -3), Bin(TrashType.Organic, 0), Bin(TrashType.Plastic, 3)];
        return (bins, row.Add(new Hint { _animationParameter = 1.06f, _duration = 0.5f, _loops = 2 }));
    }

    /// <summary>The sponge rides in on its suds.</summary>
    MovableTransform BuildBucket()
    {
        const float away = 12, here = 6.3f;
        var bucket = Place("bucket", away, floor);
        Picture("look", Art("bucket"), order: binBacks, parent: bucket);
        var home = Place("sponge's home", 0, 2, bucket);
        var suds = Add("foam", new Particles
        {
            Order = inHand - 1, Pictures = [Art("suds")], Rate = 14, From = new(1.6f, 0.9f), Life = (0.6f, 1.1f), Speed = (0.6f, 1.8f), Size = (0.3f, 0.7f), Gravity = new(0, -1),
        });
        var sponge = Picture("sponge", 0, 2, inHand, parent: bucket);
        sponge.Add(new Collider());
        sponge.Add(new Wash { startPosition = home, dustParticle = suds });
        return bucket.Add(new MovableTransform { _defaultPosition = new(away, floor, 0), _targetPosition = new(here, floor, 0), _moveTime = 1.5f });
    }

    /// <summary>Streamers and stars over the whole cabin.</summary>
    Node BuildFinish()
    {
        var finish = Place("finish", 0, 1);
        foreach (var burst in new[] { finish.Streamers(), finish.GoldStars() })
        {
            burst.From = new(14, 4);
            burst.Node.Add(new PlaysWhenShown());
        }
        finish.On = false;
        return finish;
    }
}
