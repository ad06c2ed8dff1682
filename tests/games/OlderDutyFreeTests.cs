using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.DutyFreeCharacterBoughtItem;
using AirportNew.DutyFreeGoToShop;
using AirportNew.DutyFreeMiniGame;
using AirportNew.DutyFreeMiniGamesWithPayment;
using AirportNew.ParametersBetweenScenesManager;
using AirportNew.SoundManager;
using Assets.Game._Airport_New.Scripts.Munto;
using Korvo.DutyFree.Buying;

namespace Tests;

/// <summary>The older visit to the shop, for the youngest and for bigger children.</summary>
public class OlderDutyFreeTests
{
    static (World World, Finger Finger) Open(Scenes scene, bool twoPlus, int seed = 1) =>
        GamePlay.Open(scene, seed, remembers: saved => saved.Set("IsTwoPlusChosen", twoPlus ? 1 : 0), set: ContentSet.Cabin);

    /// <summary>For bigger children.</summary>
    static (World World, Finger Finger, T Payment) OpenTill<T>(Scenes till, int seed = 1) where T : class
    {
        var (world, finger) = Open(till, false, seed);
        finger.Wait(0.5);
        return (world, finger, GamePlay.Controller<T>(world));
    }

    static FamilyEnum Buyer => (ParametersBetweenScenesManager.Instance.DeSerializeFromMemory() as ParametrsBetweenDutyFreeAndDutyFreeMiniGame)?.GetTypeOfCurentCharater() ?? FamilyEnum.LOFFA;

    static ADutyFreeMiniGameClickElement Wanted(DutyFreeMiniGameItemController goods) => goods.GetInteractingElements().Single(e => e.IsThisElementNeedToBuy());

    static DutyFreeMiniGameItemController Goods(World world, Finger finger)
    {
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.DutyFreeMiniGame && !SceneLoader.IsLoadingLevel(), 60), "the shop never opens");
        finger.Wait(0.1);
        return GamePlay.Controller<DutyFreeMiniGameItemController>(world);
    }

    static Scenes Buy(World world, Finger finger)
    {
        var goods = Goods(world, finger);
        var wanted = Wanted(goods);
        finger.Tap(wanted.Node);          // before anybody has asked
        Assert.True(finger.Until(() => wanted.CanClick, 30), "the wish is never spoken");
        finger.Tap(goods.GetInteractingElements().First(e => e != wanted).Node);
        Assert.True(wanted.CanClick);
        finger.Tap(wanted.Node);
        Assert.False(wanted.CanClick);
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() != Scenes.DutyFreeMiniGame && !SceneLoader.IsLoadingLevel(), 20), "nobody goes to the till");
        return SceneLoader.GetCurrentScene();
    }

    /// <summary>Answers the change that was due, or 0 for a card.</summary>
    static int Pay(World world, Finger finger)
    {
        finger.Wait(0.5);
        var way = GamePlay.Controller<APaymentInstrument>(world);
        switch (way)
        {
            case CardPayment2plus:
                finger.Tap("key-ok");
                Assert.False(way.isPaid);
                finger.Drag("card", "machine");
                finger.Wait(1);
                finger.Tap("key-ok");
                break;
            case CardPayment card:
                Type(finger, card.pin == 111 ? "2222" : "1111");
                Assert.Equal(("error", true), (card.cardText.Text, card.disabled));
                finger.Wait(2.5);
                Type(finger, card.pin + "7");
                break;
            case MoneyPayment2plus cash:
                foreach (var piece in cash.pieces.Where(p => p.Node.On).ToArray()) finger.Tap(piece.Node);
                break;
            case MoneyPayment cash:
                // the largest piece is too much or not enough: it goes back
                var ten = cash.pieces[0];
                finger.Drag(ten.Node, cash.table.Node);
                Assert.Equal(10, cash.howMuchWeGiven);
                if (way.isPaid) break;
                finger.Drag(ten.Node, world.Scenes.Active.Find("till")!);
                Assert.Equal(0, cash.howMuchWeGiven);
                finger.Wait(1);
                foreach (int value in MoneyPayment2plus.PiecesOf(cash.Change))
                    finger.Drag(cash.pieces.Last(p => p.moneyValue == value && !p.isOnTable).Node, cash.table.Node);
                break;
        }
        Assert.True(way.isPaid, $"{way} is not paid");
        return (way as AMoneyPayment)?.Change ?? 0;
    }

    static void Type(Finger finger, string digits)
    {
        foreach (char digit in digits) finger.Tap("key-" + digit);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Everybody_buys_and_pays_once(bool twoPlus)
    {
        var (world, finger) = Open(Scenes.DutyFree, twoPlus);
        foreach (var buyer in new[] { FamilyEnum.LOFFA, FamilyEnum.WUMPO_MAMA, FamilyEnum.WUMPO_PAPA, FamilyEnum.KAVUK })
        {
            Goods(world, finger);
            Assert.Equal(buyer, Buyer);
            Assert.Equal(twoPlus, Buy(world, finger).ToString().EndsWith("TwoPlus"));
            Pay(world, finger);
        }
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.DutyFreeCharacterBoughtItem, 30));
        GamePlay.EndsOnTheMap(world, finger, GameCard.Of(Scenes.DutyFree)!);
        GamePlay.GoTo(finger, Scenes.DutyFreeMiniGame);     // alone, after a visit that is over
        Assert.Equal(FamilyEnum.LOFFA, Buyer);
        Buy(world, finger);
    }

    [Theory, InlineData(Scenes.DutyFreePayMoneyMiniGameTwoPlus), InlineData(Scenes.DutyFreePayMoneyMiniGameFivePlus)]
    public void Every_change_can_be_given(Scenes till)
    {
        var (world, finger) = Open(till, true);
        var given = new HashSet<int>();
        for (int i = 0; i < 80 && given.Count < 9; i++)
        {
            given.Add(Pay(world, finger));
            Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.DutyFreeMiniGame, 5));
            GamePlay.GoTo(finger, till);
            finger.Until(() => !SceneLoader.IsLoadingLevel(), 5);
        }
        Assert.Equal([4, 5, 6, 8, 9, 10, 11, 13, 14], given.Order());
    }

    [Fact]
    public void The_youngest_can_always_reach_what_is_wished_for()
    {
        var (world, finger) = Open(Scenes.DutyFreeMiniGame, true);
        for (int i = 0; i < 25; i++)
        {
            var goods = Goods(world, finger);
            Assert.Equal(13, goods._listOfSpriteRenderers.Select(p => p.Need<ADutyFreeMiniGameClickElement>().Type).Distinct().Count());
            Assert.Contains(Wanted(goods).Node, goods._listOfSpriteRenderers[..7]);
            Assert.Equal(7, goods.GetInteractingElements().Count);
            Assert.Contains(goods.Wanted, goods._personData.Single(p => p.type == FamilyEnum.LOFFA).itemForPerson);
            GamePlay.GoTo(finger, Scenes.DutyFreeMiniGame);
        }
    }

    /// <summary>By the button, or in a way that tells nobody.</summary>
    [Theory]
    [InlineData(Scenes.DutyFree, true)]
    [InlineData(Scenes.DutyFreeMiniGame, true), InlineData(Scenes.DutyFreeMiniGame, false)]
    [InlineData(Scenes.DutyFreePayCardMiniGameTwoPlus, true), InlineData(Scenes.DutyFreePayCardMiniGameFivePlus, false)]
    [InlineData(Scenes.DutyFreePayMoneyMiniGameTwoPlus, false), InlineData(Scenes.DutyFreePayMoneyMiniGameFivePlus, true)]
    [InlineData(Scenes.DutyFreeCharacterBoughtItem, true)]
    public void Who_leaves_in_the_middle_begins_afresh(Scenes scene, bool byButton)
    {
        var (world, finger) = Open(Scenes.DutyFreeMiniGame, true);
        ParametersBetweenScenesManager.Instance.SerializeInMemory(ParametrsBetweenDutyFreeAndDutyFreeMiniGame.After(2, true));
        GamePlay.GoTo(finger, scene);
        if (byButton)
        {
            finger.Wait(1.5);
            finger.Tap("map");
            Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 10));
        }
        GamePlay.GoTo(finger, Scenes.DutyFree);
        Goods(world, finger);
        Assert.Equal(FamilyEnum.LOFFA, Buyer);
    }

    /// <summary>And who leaves just then has bought nothing.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void The_request_to_pay_is_heard_to_its_end(bool leaves)
    {
        var (world, finger) = Open(Scenes.DutyFreeMiniGame, true);
        var wanted = Wanted(Goods(world, finger));
        Assert.True(finger.Until(() => wanted.CanClick, 30));
        finger.Tap(wanted.Node);
        float words = LocalizationExt.GetSoundLength("csh-9") - SceneLoader.transition_duration;
        finger.Wait(words - 0.2);
        GamePlay.IsSaid(finger, "csh-9");
        Assert.False(SceneLoader.IsLoadingLevel());
        if (!leaves) return;
        GamePlay.GoTo(finger, Scenes.MapNew);
        Assert.Null(ParametersBetweenScenesManager.Instance.DeSerializeFromMemory());
    }

    [Theory, InlineData(true, 0), InlineData(false, 1)]
    public void Only_a_film_that_ends_counts_as_a_flight(bool leaves, int flights)
    {
        var (world, finger) = Open(Scenes.DutyFreeCharacterBoughtItem, true);
        MinigamesLoader.PlayIsRandomLevel = true;       // also when chance has chosen it
        finger.Wait(1);
        if (leaves) SceneLoader.SwitchToScene(Scenes.MapNew);
        GamePlay.Controller<DutyFreeCharacterBoughtItemLoadNextLevelController>(world).LoadNextLevel();
        Assert.Equal(flights, world.Saved.GetInt("AvtoPlane"));
    }

    /// <summary>A visit that was over long ago has left its record: nobody is at the counter, and nobody hangs.</summary>
    [Fact]
    public void The_last_one_only_leaves()
    {
        var (world, finger) = Open(Scenes.DutyFree, true);
        ParametersBetweenScenesManager.Instance.SerializeInMemory(ParametrsBetweenDutyFreeAndDutyFreeMiniGame.After(4, true));
        GamePlay.GoTo(finger, Scenes.DutyFreeMiniGame);
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.DutyFreeCharacterBoughtItem, 8));
        Assert.Null(ParametersBetweenScenesManager.Instance.DeSerializeFromMemory());
    }

    /// <summary>Of all that mother, father and little brother may wish for, in both languages.</summary>
    [Theory, InlineData(1, "Mama/hp-41"), InlineData(2, "Papa/hp-42"), InlineData(3, "Kavuk/hp-43")]
    public void Whoever_buys_speaks_with_an_own_voice(int turn, string phrase)
    {
        var (world, finger) = Open(Scenes.DutyFree, false);
        ParametersBetweenScenesManager.Instance.SerializeInMemory(ParametrsBetweenDutyFreeAndDutyFreeMiniGame.After(turn, false));
        GamePlay.GoTo(finger, Scenes.DutyFreeMiniGame);
        var goods = Goods(world, finger);
        string folder = phrase[..phrase.IndexOf('/')];
        foreach (var wish in goods._personData.Single(p => p.type == Buyer).itemForPerson)
            foreach (string language in new[] { "en", "ru" }) Assert.NotNull(ClipIndex.Game.Find($"{language}/DutyFree/{folder}/{wish.Word()}"));

        var buyer = GamePlay.Controller<DutyFreeMiniGameCharacterController>(world).GetCurrent();
        bool Says(string line) => AudioController.IsSoundPlaying("en/DutyFree/" + line, StreamGroup.VOICE) && buyer.GetPersonAnimator().GetSkeletonAnimation().Figure.Track.Current!.Name == "idle_talk";
        Assert.True(finger.Until(() => Says(phrase), 8));
        Assert.True(finger.Until(() => Says($"{folder}/{goods.GetNameOfItemNeedToBuy()}"), 4));
        Assert.True(finger.Until(() => !Says($"{folder}/{goods.GetNameOfItemNeedToBuy()}"), 4));
    }

    [Fact]
    public void The_wish_is_heard_again_after_a_wrong_thing_and_for_a_finger_on_the_buyer()
    {
        var (world, finger) = Open(Scenes.DutyFreeMiniGame, false);
        var goods = Goods(world, finger);
        Assert.True(finger.Until(() => Wanted(goods).CanClick, 10));
        bool IsWish() => AudioController.IsSoundPlaying("en/MultiLanguage/hp-40", StreamGroup.VOICE);
        finger.Tap(goods.GetInteractingElements().First(e => !e.IsThisElementNeedToBuy()).Node);
        Assert.False(IsWish());
        Assert.True(finger.Until(IsWish, 4));
        finger.Wait(4);
        Assert.False(SoundManager.Instance.IsPlayingVoice());
        var buyer = GamePlay.Controller<DutyFreeMiniGameCharacterController>(world).GetCurrent();
        finger.Tap(buyer.Node);
        Assert.True(finger.Until(IsWish, 0.2));
        finger.Tap(Wanted(goods).Node);
        Assert.False(IsWish());
        finger.Tap(buyer.Node);
        Assert.False(finger.Until(IsWish, 1));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Who_waits_hears_the_wish_twice_more_and_is_shown_the_thing(bool twoPlus)
    {
        var (world, finger) = Open(Scenes.DutyFreeMiniGame, twoPlus);
        var goods = Goods(world, finger);
        Assert.True(finger.Until(() => Wanted(goods).CanClick, 10));
        GamePlay.IsAskedAgain(finger, "hp-40");
        Assert.True(new CopyingChild(world, seed: 1).CopyTheHand(10));
        Assert.False(Wanted(goods).CanClick);
    }

    [Fact]
    public void Whoever_taps_wrong_things_all_the_time_hears_the_whole_wish_in_between()
    {
        var (world, finger) = Open(Scenes.DutyFreeMiniGame, false);
        var goods = Goods(world, finger);
        Assert.True(finger.Until(() => Wanted(goods).CanClick, 10));
        var wrong = goods.GetInteractingElements().First(e => !e.IsThisElementNeedToBuy()).Node;
        var lines = GamePlay.Listen(finger);
        for (int i = 0; i < 20; i++)
        {
            finger.Tap(wrong);
            finger.Wait(0.7);
        }
        string[] whole = ["csh-8", "hp-40", goods.GetNameOfItemNeedToBuy()];
        Assert.Equal(whole, lines.Skip(lines.IndexOf("csh-8")).Take(3));
    }

    [Fact]
    public void The_film_is_as_long_as_its_line()
    {
        var (_, finger) = Open(Scenes.DutyFree, true);
        double began = Time.Now;
        Assert.True(finger.Until(SceneLoader.IsLoadingLevel, 30));
        Assert.Equal(7.2 + LocalizationExt.GetSoundLength("hp-10"), Time.Now - began, 0.4);
    }

    [Fact]
    public void The_family_turns_after_its_plane_and_leaves_when_all_is_said()
    {
        var (world, finger) = Open(Scenes.DutyFreeCharacterBoughtItem, true);
        var family = GamePlay.Controller<DutyFreeCharacterBoughtItemCharactersController>(world)._listOfFamily;
        var plane = world.Scenes.Active.Find("plane")!;
        double began = Time.Now;
        finger.Wait(1);
        Assert.All(family, member => Assert.Equal(180, member.Node.Turn));
        Assert.True(finger.Until(() => plane.Place.X > 7, 20));
        Assert.All(family, member => Assert.Equal(0, member.Node.Turn));
        float[] places = [.. family.Select(member => member.Node.Place.X)];
        Assert.True(finger.Until(() => family[3].Node.Place.X > places[3] + 0.1f, 20));
        Assert.Equal(LocalizationExt.GetSoundLength("dsp-1") + LocalizationExt.GetSoundLength("hp-44") + 1.1, Time.Now - began, 0.4);
        Assert.Equal(places[..3], family[..3].Select(member => member.Node.Place.X));
    }

    [Fact]
    public void Too_few_goods_are_reported_and_the_others_are_sold()
    {
        var (_, finger) = Open(Scenes.DutyFreeMiniGame, true);
        using var log = new HeardLog();
        var places = Enumerable.Range(0, 6).Select(i =>
        {
            var place = new Node("place " + i);
            place.AddChild("picture").Add(new Sprite("things/ball"));
            return place;
        });
        var shop = new Node("small shop").Add(new DutyFreeMiniGameItemController
        {
            _listOfSprites = [ThingType.Ball, ThingType.Ball, ThingType.Bear], _listOfSpriteRenderers = [.. places],
            _personData = [.. Enum.GetValues<FamilyEnum>().Select(who => new PersonData(who, ThingType.Ball, ThingType.Dress, ThingType.Hat, ThingType.Suit))],
        });
        shop.InitializeItemsToBuy(ParametrsBetweenDutyFreeAndDutyFreeMiniGame.First());
        Assert.Contains("small shop", Assert.Single(log.Errors));
        Assert.Single(shop.GetInteractingElements(), e => e.IsThisElementNeedToBuy());
        Assert.Equal(5, shop.GetInteractingElements().Select(e => e.Type).Distinct().Count());
    }

    [Fact]
    public void The_wanted_thing_pulses_for_the_youngest_and_rests_on_the_counter_when_it_is_bought()
    {
        var (world, finger) = Open(Scenes.DutyFreeMiniGame, true);
        var wanted = Wanted(Goods(world, finger));
        float size = wanted.Node.Size;
        Assert.True(finger.Until(() => wanted.Node.Size > size + 0.1f, 20));
        finger.Tap(wanted.Node);
        finger.Wait(0.8);
        Assert.Equal(size, wanted.Node.Size, 0.001f);
        Assert.Equal(-4, wanted.Node.Children[0].Place.X, 0.1f);        // on the counter
    }

    [Fact]
    public void Who_only_taps_can_pay_with_the_card()
    {
        var (world, finger) = Open(Scenes.DutyFreePayCardMiniGameTwoPlus, true);
        finger.Wait(0.5);
        var card = GamePlay.Controller<CardPayment2plus>(world);
        for (int i = 0; i < 3; i++)
        {
            Assert.False(card.canPressOk);
            finger.Tap("card");
            finger.Wait(0.3);
        }
        Assert.True(finger.Until(() => card.canPressOk, 2));
        finger.Wait(0.5);       // it lies on the keys
        finger.Tap("key-ok");
        Assert.True(card.isPaid);
    }

    [Fact]
    public void Who_copies_the_hand_brings_the_card_and_presses_the_green_key()
    {
        var (world, _) = Open(Scenes.DutyFreePayCardMiniGameTwoPlus, true);
        var child = new CopyingChild(world, seed: 1);
        for (int i = 0; i < 2; i++) Assert.True(child.CopyTheHand(6));
        Assert.True(GamePlay.Controller<CardPayment2plus>(world).isPaid);
    }

    [Fact]
    public void A_code_hammered_in_ends_with_the_right_one()
    {
        var (world, finger, card) = OpenTill<CardPayment>(Scenes.DutyFreePayCardMiniGameFivePlus);
        string wrong = card.pin == 777 ? "888" : "777";
        for (int i = 0; i < 5; i++) Type(finger, wrong);
        Assert.True(finger.Until(() => !card.disabled, 3));
        finger.Tap("key-no");
        Type(finger, card.pin.ToString() + wrong);
        Assert.True(card.isPaid);
        Assert.Equal(card.pin.ToString(), card.cardText.Text);
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.DutyFreeMiniGame, 5));
    }

    [Fact]
    public void Nobody_asks_for_the_code_once_it_is_accepted()
    {
        var (world, finger) = Open(Scenes.DutyFreePayCardMiniGameFivePlus, false);
        finger.Wait(11);        // the next request is due
        Type(finger, GamePlay.Controller<CardPayment>(world).pin.ToString());
        var lines = GamePlay.Listen(finger);
        Assert.True(finger.Until(SceneLoader.IsLoadingLevel, 3));
        Assert.Empty(lines);
    }

    [Theory, InlineData(0), InlineData(2), InlineData(1, true)]
    public void A_child_who_waits_sees_which_key_comes_next(int typed, bool wrong = false)
    {
        var (world, finger, card) = OpenTill<CardPayment>(Scenes.DutyFreePayCardMiniGameFivePlus);
        string code = card.pin.ToString();
        Type(finger, wrong ? code[0] == '1' ? "2" : "1" : code[..typed]);
        Assert.Null(GamePlay.Tutorial(world, finger, 7));
        Assert.NotNull(GamePlay.Tutorial(world, finger, 2));
        new CopyingChild(world, seed: 1).CopyTheHand(20);
        Assert.Equal(wrong ? "" : code[..(typed + 1)], card.cardText.Text);
    }

    /// <summary>Also the one that comes twice running.</summary>
    [Fact]
    public void Who_has_typed_wrong_three_times_sees_each_key_at_once()
    {
        for (int seed = 1; seed < 20; seed++)
        {
            var (world, finger, card) = OpenTill<CardPayment>(Scenes.DutyFreePayCardMiniGameFivePlus, seed);
            Type(finger, card.pin < 200 ? "222" : "111");
            Assert.True(GamePlay.FollowTheHandUntil(world, finger, () => card.isPaid, 5), $"{card.pin} takes too long");
            world.Close();
        }
    }

    [Fact]
    public void Money_that_is_counted_cannot_be_taken_back_and_too_much_can()
    {
        var (world, finger, cash) = OpenTill<MoneyPayment>(Scenes.DutyFreePayMoneyMiniGameFivePlus);
        foreach (var piece in cash.pieces.TakeWhile(_ => cash.howMuchWeGiven <= cash.Change)) finger.Drag(piece.Node, cash.table.Node);
        Assert.True(cash.howMuchWeGiven > cash.Change);
        Assert.Equal($"{cash.howMuchWeGiven} > {cash.Change}", cash.moneyText.Text);
        // they lie on each other
        foreach (var piece in cash.pieces.Where(p => p.isOnTable).Reverse().OrderByDescending(p => p.GetOrderInLayer()).ToArray()) finger.Drag(piece.Node, world.Scenes.Active.Find("till")!);
        Assert.Equal(0, cash.howMuchWeGiven);
        finger.Wait(1);
        Assert.All(cash.pieces, p => Assert.Equal(p.moneyStartPos, p.Node.Place));
        Money last = null!;
        foreach (int value in MoneyPayment2plus.PiecesOf(cash.Change)) finger.Drag((last = cash.pieces.Last(p => p.moneyValue == value && !p.isOnTable)).Node, cash.table.Node);
        finger.Drag(last.Node, world.Scenes.Active.Find("till")!);
        Assert.True(cash.isPaid && last.isOnTable);
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.DutyFreeMiniGame, 5));
    }

    [Fact]
    public void Who_only_taps_can_give_change_and_take_back_what_is_too_much()
    {
        var (world, finger, cash) = OpenTill<MoneyPayment>(Scenes.DutyFreePayMoneyMiniGameFivePlus);
        foreach (var piece in cash.pieces.TakeWhile(_ => cash.howMuchWeGiven <= cash.Change)) finger.Drag(piece.Node, cash.table.Node);
        int given = cash.howMuchWeGiven;
        for (int i = 0; i < 2; i++) finger.Tap(cash.pieces[0].Node);
        Assert.Equal(given, cash.howMuchWeGiven);       // slips
        Assert.True(GamePlay.FollowTheHandUntil(world, finger, () => cash.isPaid, 30));
    }

    [Fact]
    public void Money_on_the_mat_does_not_creep_under_a_finger_that_only_taps()
    {
        var (world, finger, cash) = OpenTill<MoneyPayment>(Scenes.DutyFreePayMoneyMiniGameFivePlus);
        var note = cash.pieces[0].Node;
        finger.Drag(note, cash.table.Node);
        var place = note.Place;
        finger.Press(Camera.Main!.ToScreen(place + new Vector2(0.3f, 0)));
        finger.Wait(0.1);
        finger.Release();
        Assert.Equal((10, place), (cash.howMuchWeGiven, note.Place));
    }

    /// <summary>The next piece sets out while the one before is still on its way.</summary>
    [Fact]
    public void Who_taps_quickly_gives_no_more_than_the_change_and_sees_each_piece()
    {
        for (int seed = 1; seed < 12; seed++)
        {
            var (world, finger, cash) = OpenTill<MoneyPayment>(Scenes.DutyFreePayMoneyMiniGameFivePlus, seed);
            foreach (var piece in cash.pieces.Reverse().Concat(cash.pieces.Reverse()))
            {
                if (!piece.isOnTable && !piece.IsSent) finger.Tap(piece.Node);
                finger.Wait(0.1);
            }
            finger.Wait(1);
            var given = cash.pieces.Where(p => p.isOnTable).ToArray();
            Assert.InRange(cash.howMuchWeGiven, 1, cash.Change);
            Assert.Equal(given.Length, given.Select(p => p.Node.Place).Distinct().Count());
            world.Close();
        }
    }

    [Fact]
    public void Who_copies_the_hand_lays_equal_coins_side_by_side()
    {
        var (world, finger, cash) = OpenTill<MoneyPayment>(Scenes.DutyFreePayMoneyMiniGameFivePlus, 2);
        Assert.Equal(9, cash.Change);
        var child = new CopyingChild(world, seed: 1);
        for (int step = 0; step < 12 && !cash.isPaid; step++) Assert.True(child.CopyTheHand(20));
        var coins = cash.pieces.Where(p => p.isOnTable && p.moneyValue == 2).ToArray();
        Assert.True(Vector2.Distance(coins[0].Node.Place, coins[1].Node.Place) > 0.7f);
    }

    [Fact]
    public void Who_only_taps_finds_room_on_the_mat_for_all_small_money()
    {
        for (int seed = 1; seed < 12; seed++)
        {
            var (world, finger, cash) = OpenTill<MoneyPayment>(Scenes.DutyFreePayMoneyMiniGameFivePlus, seed);
            foreach (var piece in cash.pieces.OrderBy(p => p.moneyValue).SelectMany((p, i) => Enumerable.Repeat(p, i == 0 ? 3 : 1)))
            {
                if (!piece.isOnTable && !cash.isPaid) finger.Tap(piece.Node);
                finger.Wait(1);
            }
            Assert.True(GamePlay.FollowTheHandUntil(world, finger, () => cash.isPaid, 30), $"{cash.Change} cannot be given");
            world.Close();
        }
    }

    [Fact]
    public void The_hand_shows_which_money_helps_also_if_there_is_too_much()
    {
        var (world, finger, cash) = OpenTill<MoneyPayment>(Scenes.DutyFreePayMoneyMiniGameFivePlus);
        foreach (var piece in cash.pieces.TakeWhile(_ => cash.howMuchWeGiven <= cash.Change)) finger.Drag(piece.Node, cash.table.Node);
        for (int i = 0; i < 12 && !cash.isPaid; i++)
        {
            Vector2 from = GamePlay.Tutorial(world, finger, 9)!.Value, to = from;
            for (; GamePlay.Tutorial(world, finger, 0) is { } place; finger.Wait(0.01)) to = place;
            finger.Press(Camera.Main!.ToScreen(from));
            finger.MoveTo(Camera.Main.ToScreen(to), 0.3);
            finger.Release();
        }
        Assert.True(cash.isPaid);
    }

    [Fact]
    public void A_pause_holds_the_tills_of_the_youngest_and_ends_with_the_scene()
    {
        var (world, finger) = Open(Scenes.DutyFreePayMoneyMiniGameTwoPlus, true);
        finger.Wait(0.5);
        var cash = GamePlay.Controller<MoneyPayment2plus>(world);
        finger.Tap("pause");
        Assert.True(PauseButtonScript.isPaused);
        finger.TapAt(Camera.Main!.ToScreen(cash.pieces.First(p => p.Node.On).Node.Place));
        Assert.Equal(0, cash.howMuchWeGiven);
        SceneLoader.SwitchToScene(Scenes.DutyFreePayCardMiniGameTwoPlus);
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.DutyFreePayCardMiniGameTwoPlus && !SceneLoader.IsLoadingLevel(), 10));
        Assert.False(PauseButtonScript.Pause);
    }
}
