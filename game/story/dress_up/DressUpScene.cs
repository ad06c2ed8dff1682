/*
 * Builds the shop, the mirror, the four members of the family with their clothes, and the thought
 * cloud, then hands the actors and the moving furniture to DressingGame, which runs the play. Much
 * is tied together by position: a piece's index picks its spot in the shop, and a member's index
 * links the player, the clothes and the turn. Places are found again by name when somebody walks.
 */
namespace Airport.Story;

/// <summary>A cosy clothes shop with a big mirror. The family wants something new to wear.</summary>
[SceneContent(Scenes.ShopScene, Set = ContentSet.Story, Folder = "story/dress_up")]
sealed class DressUpScene : StoryScene
{
    const float floor = -4.05f;

    /// <summary>Sleeves and trouser legs show some skin, which only belongs to the drawing on its wearer.</summary>
    static readonly string[] skin = [.. from limb in new[] { "arm", "forearm", "leg", "shin" } from side in new[] { "far", "near" } select $"skin-{limb}-{side}"];

    /// <summary>Two pieces for each part of the body, in the order of <see cref="places"/>.</summary>
    static readonly (string Name, string Costume, float Size, string[] Clothes)[] family =
    [
        ("Lofa", "loffa", 1.25f, ["body_raincoat", "body_sailor", "legs_skirt", "legs_wide_trousers", "head_flowers", "head_straw_hat", "hand_beach_bag", "hand_ice_cream"]),
        ("Kavuk", "kavuk", 1.45f, ["body_dinosaur", "body_star", "legs_flippers", "legs_palm_shorts", "head_diving_mask", "head_sailor_cap", "hand_boat", "hand_bucket"]),
        ("Wumpo_mama", "mother", 1.05f, ["body_beach_dress", "body_blouse", "legs_long_skirt", "legs_white_trousers", "head_headscarf", "head_sun_hat", "hand_basket", "hand_fan"]),
        ("Wumpo_papa", "father", 1, ["body_palm_shirt", "body_striped_jersey", "legs_flippers", "legs_shorts", "head_cap", "head_sun_hat", "hand_beach_ball", "hand_camera"]),
    ];

    /// <summary>Two tops and two trousers hang on the rail; hats, and things to hold, stand on the shelf.</summary>
    static readonly Vector2[] places =
        [new(-6.4f, 3.05f), new(-4.4f, 3.05f), new(-6.4f, -0.4f), new(-4.4f, -0.4f), new(4.42f, -0.85f), new(6.12f, -0.85f), new(4.42f, -3.65f), new(6.12f, -3.65f)];

    protected override void BuildStory()
    {
        Picture shop = Art("shop");
        // Rail and shelf are cut out and drawn as pictures of their own, since DressingGame rolls
        // them out to the left and right at the end.
        Picture("shop", shop.Without("rail", "shelf"), order: -50);
        Node rail = Picture("rail", shop.Only("rail"), order: -40), shelf = Picture("shelf", shop.Only("shelf"), order: -40);
        // DressingGame walks to these names, so a new name must be changed there too; "all
        // dressed" needs one spot for each player.
        Place("before the mirror", 1.2f, floor);
        Place("way out", 13, floor);
        Places("all dressed", new(-4.7f, floor), new(-1.7f, floor), new(1.7f, floor), new(4.7f, floor));

        var mirror = Place("mirror", 0, 0.86f).Add(new Mirror());
        var players = new List<EntityPlayer>();
        var clothes = new List<Node>();
        foreach (var (name, costume, size, pieces) in family)
        {
            var member = Member(name, costume, -13, floor, size: size);
            players.Add(member.Node.Add(new EntityPlayer { player = member, known = pieces }));
            mirror.Shows(member.Node.Need<FigureRenderer>(), order: -45);
            var all = Place("clothes of " + costume);
            // All four groups use the same eight spots; DressingGame shows just the group of the
            // member whose turn it is.
            for (int i = 0; i < pieces.Length; i++) BuildPiece(all, costume, pieces[i], places[i], member.playerType);
            all.Add(new FadesIn());
            clothes.Add(all);
        }
        BuildCloud();
        // Both lists come from one loop, so clothes[i] belongs to players[i], and the order of the
        // family is the order of the turns.
        Add("Game", new DressingGame { clothes = [.. clothes], players = [.. players], rail = rail, shelf = shelf });
    }

    void BuildPiece(Node all, string costume, string piece, Vector2 place, PlayerType wearer)
    {
        string file = $"people/clothes/{costume}/{piece}";
        // Only the skin groups that this drawing really has are taken out.
        var node = Picture(piece, new Picture(file).Without([.. skin.Where(s => Pictures.GroupBounds(file, s) != null)]), order: 10, parent: all);
        var area = node.Need<Sprite>().Bounds!.Value;
        // Fits the piece into 1.65 by 1.75 and keeps its proportions: at 3.3 wide and 2 high the
        // factors are 0.5 and 0.875, and 0.5 wins.
        node.Size = Math.Min(1.65f / area.Width, 1.75f / area.Height);
        // The text before the first underscore names the part, "legs_wide_trousers" giving "legs";
        // a name without an underscore would throw here.
        string part = piece[..piece.IndexOf('_')];
        bool hangs = part is "body" or "legs";
        // Centres the drawing on the spot, wherever its own origin lies: hanging pieces touch it
        // with their top edge, standing ones with their bottom edge.
        node.Place = place - new Vector2(area.Centre.X, hangs ? area.Top : area.Bottom) * node.Size;
        node.Add(new Collider());
        node.Add(new TapsInWorld());
        node.Add(new Entity { fits = wearer, currentPart = part switch { "body" => EntityPart.Body, "legs" => EntityPart.Leg, "head" => EntityPart.Head, _ => EntityPart.Hand } });
        if (hangs) Picture("hanger", place.X, place.Y + 0.4f, 9, parent: all);
    }

    /// <summary>A thought that opens, and then shows what somebody wishes for.</summary>
    void BuildCloud()
    {
        var cloud = Place("cloud1_ctrlr_", 2.55f, 3.35f);
        Thought(cloud, 0.62f);
        // Made empty first, because the controller needs the animator and the opening state needs
        // the controller.
        var opens = cloud.Add(new Animator());
        var wishes = Add("Wishes", new EntityController { goCloud = cloud, CloudEntityPos = Place("CloudEntityPos", 0, 0.1f, cloud), animCloud = opens });
        opens.States["cloud_start"] = new()
        {
            Seconds = 0.35f, Show = t => cloud.Size = 0.5f + 0.5f * Eases.OutBack(t), Events = [(0.3f, wishes.CloudTimeToShowEntity)],
        };
        // InBack first dips below zero, so the cloud swells a little before it shrinks; the lower
        // limit keeps its size above zero.
        opens.States["cloud_finish"] = new() { Seconds = 0.3f, Show = t => cloud.Size = Math.Max(0.001f, 1 - Eases.InBack(t)) };
        cloud.On = false;
    }
}
