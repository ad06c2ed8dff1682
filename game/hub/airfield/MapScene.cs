using AirportNew.Character;
using Game.Hints;
using SkiaSharp;
using Wumpo.Aerodrama;

namespace Assets.Game._Airport_New.Scripts.Munto;

/// <summary>The hub: a living airfield with a ring of signs, each of which opens a game.</summary>
[SceneContent(Scenes.MapNew, Folder = "hub/airfield")]
sealed class MapScene : SceneBuilder
{
    /// <summary>Where the signs stand, in the order of their numbers.</summary>
    static readonly (Scenes Scene, float X, float Y)[] ring =
    [
        (Scenes.Menu, -11, 3.9f), (Scenes.Game1Remade, -5.5f, 3.9f), (Scenes.XRayTwo, 0, 3.9f), (Scenes.PassengerSeatingMiniGame, 5.5f, 3.9f),
        (Scenes.SecurityMeasures, 11, 3.9f), (Scenes.PreflightInspection, 14.4f, -1.5f), (Scenes.FeedPassengers, 11, -6.6f), (Scenes.Scene10, 5.5f, -6.6f),
        (Scenes.Scene8, 0, -6.6f), (Scenes.FlightControl, -5.5f, -6.6f), (Scenes.Scaner, -11, -6.6f), (Scenes.DutyFree, -14.4f, -1.5f),
    ];

    protected override void Build()
    {
        var camera = Camera(9);
        camera.Node.Add(new SmartAspectRatio { aspects = [new(16, 9, 0), new(17, 10, 2), new(16, 10, 2), new(3, 2, 2), new(4, 3, 2)] });
        Place("field").Add(new Sprite(new Picture("places/airfield").Without(SkyPart.Groups)));
        SkyPart.Build();
        WalkersPart.Build();

        // ---- controls
        var screen = Screen("Screen", 10);
        var level = screen.AddFrame("panelLevel");
        level.NeedFrame().Fill();
        var corner = new Vector2(0, 1);
        var home = level.AddButton("controls/button_home", x: 95, y: -95, scale: 0.8f, name: "home", anchor: corner);
        var pause = level.AddButton("controls/button_pause", x: 240, y: -95, scale: 0.8f, name: "pause", anchor: corner).Node;
        foreach (var button in new[] { home.Node, pause }) button.Add(new ButtonClickSound());
        pause.Add(new PauseButton { pause = true });
        PauseCard.Add(Scenes.MainScene);

        var counter = screen.AddFrame("coinsPanel", 330, 90, 500, -92, corner);
        counter.Add(new Image(Art("coin_counter")) { OwnSize = true, TakesTouch = false });
        var number = counter.AddFrame("number", 190, 70, 40).Add(new Label("0", new() { Size = 62, Bold = true, Colour = SKColors.White, BestFit = true }));
        var icon = counter.AddFrame("icon", 90, 90, -125);
        BuildCoins(counter, number, icon, camera.Node);

        var (planes, album, albumButton, chest) = PlanesPart.Build(camera, level);

        // ---- the ring
        var signs = Place("ring");
        var buttons = ring.Select((r, i) => BuildSign(signs, i + 1, r.Scene, r.X, r.Y)).ToArray();
        var post = Picture("signpost_loffa", 14.6f, -6.4f, 40, parent: signs);
        post.Size = 0;
        post.Add(new Collider());
        post.Add(new IconAppearance());

        var hub = Place("Hub");
        var saver = hub.Add(new SaveHelper());
        var parameters = hub.Add(new ParametersLoader { Passengers = PassengerInPlane.Seated });
        hub.Add(new Fleximo4ParametersBetweenScenes());
        var loader = hub.Add(new MinigamesLoader { MiniGameButtons = buttons, LevelBlock = post, Saver = saver });
        var wellDone = BuildWellDone(pause, counter);
        var lesson = FirstLandingPart.Build(camera, planes, wellDone, bought: [albumButton, chest.Node], around: [signs, level]);
        var store = planes._storeController;
        var main = hub.Add(new Main
        {
            Loader = loader, Saver = saver, ParametersLoader = parameters, wellDonePanel = wellDone, _gameController = lesson,
            Cards = [album.Node, wellDone.Node, store.panelBonus, store.coinIcon],
        });
        main.onLeave.Add(planes, planes.SavePlanes);
        home.Node.Add(new GoToSceneButtonChild { safeTarget = nameof(Scenes.MainScene) });
        home.Clicked.Add(main, main.GoToMenuButton);
        if (SceneBook.IsBuilt(Scenes.DutyFree)) GiftButton.Add(level, 752, -92, corner, 0.8f).Clicked.Add(main, main.onLeave.Raise);
        hub.Add(new WellDoneController { wellDonePanel = wellDone, buttonOk = wellDone.ok.Node, pause = pause });
        hub.Add(new AutoPlay { _maxIdleTime = 25, _main = main, _wellDone = wellDone, _firstGameController = lesson, _planeShopPanel = album, _chest = chest });
        hub.Add(new UIController { panelLevel = level, coinsPanel = counter, _rewardedCoinsPanel = store.panelBonus });
    }

    Node BuildSign(Node parent, int number, Scenes scene, float x, float y)
    {
        var sign = Place($"sign {scene}", x, y, parent);
        sign.Tag = number == 1 ? "start" : "game";
        sign.Size = 0;
        // seven children in a fixed order: closed look, open look, its four parts, and the stars of a tap
        Picture("closed", Art("sign_closed"), order: 44, parent: sign);
        var open = GameCard.Of(scene)?.Sign;
        Picture("unlock", open?.Only("face") ?? Art("sign_closed"), order: 42, parent: sign);
        foreach (var (part, order) in new[] { ("rim", 41), ("drawing", 43), ("shine", 44), ("shadow", 40) })
            Picture(part, open?.Only(part) ?? Art("sign_closed"), order: order, parent: sign);
        Picture("stars", Art("star_burst"), order: 46, parent: sign).On = false;
        sign.Add(new Collider { Radius = 1, Reach = Collider.Rim });
        sign.Add(new MiniGamesCrossOptions { Scene = scene, CompleteToOpen = number - 1 });
        sign.Add(new SaveableObject());
        sign.Add(new IconAppearance());
        if (number is 3 or 7 or 12) BuildFigure(number, sign);
        return sign;
    }

    // a small figure looks over the upper edge of the sign, and grows with it
    void BuildFigure(int number, Node sign)
    {
        var (costume, size, up) = number switch { 3 => ("archie", 0.35f, 0.08f), 7 => ("stewardess", 0.35f, 0.08f), _ => ("kavuk", 0.52f, 0.17f) };
        var figure = PersonBase.Add(Place("figure " + number, 0, up, sign), costume, number == 3 ? PersonType.Archie : PersonType.Kavuk, 39, size: size, first: AnimatorState.idel);
        figure.Node.Add(new IconController { _icon = figure });
    }

    void BuildCoins(Node counter, Label number, Node icon, Node view)
    {
        var end = Place("coins end");
        end.Add(new FollowsControl { control = icon });
        Particles Sparks(Node node, SKColor colour) => node.Add(new Particles
        {
            Colours = [colour, SKColors.White], Size = (8, 22), Speed = (150, 420), Life = (0.3f, 0.7f), Gravity = new(0, -500),
        });
        var sparks = icon.AddFrame("sparks");
        Sparks(sparks.AddFrame("more"), new(0xFFFFE680));
        var panel = counter.Add(new CandyPanel { candyBlow = Sparks(sparks, new(0xFFFFC93C)), text = number, icon = icon, panelIsShown = true });

        var coins = new Coin[10];
        for (int i = 0; i < coins.Length; i++)
        {
            var coin = Picture("coin", new Picture(Art("coin_counter").File).Only("coin"), order: 120);
            coin.On = false;
            coins[i] = coin.Add(new Coin());
        }
        Add("Coin burst", new CoinBurst { startPoint = Place("coins start", parent: view), endPoint = end, _panel = panel, _coins = coins });
        Add("Coins", new CoinsController { coinsInAccount = number });
    }

    WellDonePanel BuildWellDone(Node pause, Node counter)
    {
        var screen = Screen("Well done", 20);
        var panel = screen.AddFrame("wellDonePanel", on: false);
        panel.NeedFrame().Fill();
        var veil = panel.AddFrame("veil");
        veil.NeedFrame().Fill(-400);
        veil.Add(new Image { Colour = new SKColor(0x4D2B2E4A) });
        var confetti = panel.Confetti(1900);
        var card = panel.AddFrame("card", 900, 620);
        card.Add(new Image(Art("well_done")) { OwnSize = true });
        var picture = card.AddFrame("iconLevel", 300, 300, 0, 70).Add(new Image());
        var coins = card.AddFrame("coins", 130, 70, 30, -154).Add(new Label("20", new() { Size = 66, Bold = true, BestFit = true }));
        var ok = card.AddButton("controls/button_yes", y: -300, scale: 1.1f, name: "ok");
        ok.Node.Add(new ButtonClickSound());
        card.Add(new PopsUp());
        var wellDone = panel.Add(new WellDonePanel { iconLevel = picture, coins = coins, ok = ok, pause = pause, coinPanel = counter });
        wellDone.OnShown.Add(confetti, confetti.Play);
        var waiting = ok.Node.Add(new Hint { _duration = 0.4f, _period = 5 });      // the card stays until it is tapped
        wellDone.OnShown.Add(waiting, () => waiting.DelayedShowAndRepeat(5));
        panel.Add(new ShowsNextStep { next = hand => hand.Tap(ok.Node), patience = 8 });
        return wellDone;
    }
}
