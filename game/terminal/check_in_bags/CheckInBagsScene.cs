using SkiaSharp;

namespace Airport.CheckInBags;

/// <summary>Check-in: "Put three red bags on the conveyor belt!"</summary>
[SceneContent(Scenes.Game1Remade, Folder = "terminal/check_in_bags")]
sealed class CheckInBagsScene : MiniGameScene
{
    public static readonly GameCard Card = new() { Scene = Scenes.Game1Remade, Level = 2, Coins = 20, Sign = "things/sign_baggage", CountsAvtoPlane = false };

    /// <summary>Orders of the bags: on the shelf, on the belt.</summary>
    const int onShelf = 2;
    internal const int OnBelt = 6;
    const float belt = -3.55f;

    static readonly string[] kinds = ["suitcase", "rucksack", "sports_bag", "doctor_bag"];

    protected override void BuildGame()
    {
        Picture("hall");
        Picture[] Bags(uint colour) => [.. kinds.Select(k => new Picture(Art(k).File).Tinted(new SKColor(colour)))];
        Picture[] blue = Bags(0xFF3E9BEA), green = Bags(0xFF6CC35B), red = Bags(0xFFE8443A), yellow = Bags(0xFFFFC93C);

        var (conveyer, places) = BuildBelt();
        var loffa = Person("loffa", PersonType.Wumpo, 5.5f, -4.4f, order: 11, facesLeft: true);
        var kavuk = Person("kavuk", PersonType.Kavuk, 7.75f, -4.5f, order: 12, facesLeft: true);
        kavuk.Node.Add(new KeepsInSight { margin = 0.9f });

        const float post = 1;       // the button sits on it
        var button = Place("ready button", 3.9f, post - 4.5f);
        Picture look = Art("button");
        var up = Picture("up", look.Without("button:down"), 0, -post, 10, parent: button);
        var down = Picture("down", look.Without("button:up").With("button:down"), 0, -post, 10, parent: button);
        down.On = false;
        var press = button.Add(new Animator
        {
            First = "up",
            States = new()
            {
                ["up"] = new(),
                ["Press"] = new() { Seconds = 0.2f, Next = "up", Show = t => (up.On, down.On) = (t >= 1, t < 1) },
            },
        }.On("Press", "Press"));
        var area = button.Add(new Collider { Radius = 0.7f, Enabled = false });
        var taps = button.Add(new TapsInWorld());

        var card = BuildCard(area, blue, green, red, yellow);
        var game = Add("Game", new GamePreflightBaggageController
        {
            wumpo = loffa, kavuk = kavuk, slotsOnConveyer = places,
            slotsOnShelf = Places("shelf", [.. from y in new[] { 2.6f, 0.4f, -1.8f } from x in new[] { -6.3f, -4.4f, -2.4f, -0.5f } select new Vector2(x, y)]),
            blueBaggageSprites = blue, greenBaggageSprites = green, redBaggageSprites = red, yellowBaggageSprites = yellow,
            baggageTemplate = new("bag", BuildBag), baggageContainer = Place("bags"), uiController = card,
            conveyerAnimator = conveyer, confirmationButtonAnimator = press,
        });
        taps.OnTap.Add(game, () => press.Trigger("Press"));
        taps.OnTap.Add(game, game.ConfirmBaggage);
    }

    /// <summary>The belt with its four free places, which ride away with the bags on them.</summary>
    (Animator, Node[]) BuildBelt()
    {
        Picture whole = Art("belt");
        var root = Place("belt", 0, belt);
        Picture("legs", whole.Only("legs"), order: 3, parent: root);
        var strip = Picture("strip", whole.Only("strip"), order: 4, parent: root);
        Picture("front", whole.Only("front"), order: 8, parent: root);
        var riding = Place("places", parent: root);
        var places = new[] { -4.5f, -2.5f, -0.5f, 1.5f }.Select((x, i) =>
        {
            var place = Place("place " + (i + 1), x, 0, riding);
            Picture("slot", order: 5, parent: place).On = false;
            return place;
        }).ToArray();

        const float seconds = 4, rolls = 2.5f, way = 16;
        void Roll(float share)
        {
            float gone = way * Eases.InQuad(Math.Min(1, share * seconds / rolls));
            riding.LocalPosition = new(share < 1 ? gone : 0, 0, 0);
            strip.LocalPosition = new(gone % 0.5f, 0, 0);       // its marks repeat every half unit
        }
        var animator = root.Add(new Animator { First = "stands", States = new() { ["stands"] = new(), ["Move"] = new() { Seconds = seconds, Next = "stands", Show = Roll } } }.On("Move", "Move"));
        return (animator, places);
    }

    Baggage BuildBag(Node node)
    {
        var glow = Picture("glow", order: onShelf - 1, parent: node);
        glow.Size = 0;
        var look = node.Add(new Sprite { Order = onShelf });
        node.Add(new PopsUp());
        var animator = node.Add(new Animator
        {
            First = "stands",
            States = new()
            {
                ["stands"] = new(),
                // glows and hops twice
                ["Highlight"] = new()
                {
                    Seconds = 1.4f, Next = "stands",
                    Show = t => (glow.Size, node.Scale) = (MathF.Sin(t * MathF.PI), new(1 - 0.04f * MathF.Sin(t * 4 * MathF.PI), 1 + 0.1f * MathF.Abs(MathF.Sin(t * 2 * MathF.PI)))),
                },
            },
        }.On("Highlight", "Highlight"));
        return node.Add(new Baggage { collider = node.Add(new Collider()), animator = animator, look = look });
    }

    PreflightBaggageUIController BuildCard(Collider button, params Picture[][] bags)
    {
        var root = Place("task", -3.4f, 1.3f);
        root.HoldControls(order: 50);
        var panel = root.AddFrame("card", 800, 650, on: false);
        Picture whole = Art("task_card");
        var paper = panel.Add(new Image(whole.Only("card")) { OwnSize = true });
        var number = panel.AddPicture("number", whole.Only("number"), order: 1);
        panel.AddPicture("bags", whole.Only("bags"), order: 1);
        var digit = panel.AddFrame("how many", 230, 200, 0, 132).Add(new Label("", new() { Size = 155, Bold = true }) { Order = 2 });
        var images = Enumerable.Range(0, 4).Select(i =>
        {
            var image = panel.AddPicture("bag " + (i + 1), bags[0][i], y: -186, order: 3);
            image.Node.Size = 0.95f;
            return image;
        }).ToArray();
        var card = root.Add(new PreflightBaggageUIController
        {
            blueBaggageSprites = bags[0], greenBaggageSprites = bags[1], redBaggageSprites = bags[2], yellowBaggageSprites = bags[3],
            bagsForTask = images, taskPanelBackground = paper, numberOfBagsBackground = number, numberOfBagsText = digit,
            taskPanel = panel.Add(new AlphaGroup()), confirmationButton = button,
        });
        panel.Add(new Collider());
        panel.Add(new Button()).Clicked.Add(card, card.ClickOnPanel);
        root.On = false;
        return card;
    }
}
