using Airport.Story;

/// <summary>One after another steps before the mirror, and the child finds what the cloud shows. At the end all are proud.</summary>
public sealed class DressingGame : Component, IStoryChapter
{
    /// <summary>Seconds from one to the next, when all come back to show their clothes.</summary>
    const float apart = 0.9f;

    /// <summary>The clothes of each of the family, in the order in which they come.</summary>
    public required Node[] clothes;
    public required EntityPlayer[] players;
    /// <summary>They roll away when everybody is dressed.</summary>
    public required Node rail, shelf;

    Entity? wanted, tapped;
    ShowsNextStep help = null!;

    protected override void OnStart()
    {
        new Family().Sort();
        foreach (var player in players) player.LoadPlayerEntity(true, true, true, true);
        foreach (var piece in EntityController.instance!.list_allEntities) piece.Node.Need<TapsInWorld>().OnTap.Add(this, () => tapped = piece);
        help = Node.Add(new ShowsNextStep { next = hand => hand.Tap(wanted?.Node) });
        Run(Play());
    }

    IEnumerator Play()
    {
        for (int i = 0; i < players.Length; i++)
        {
            var player = players[i];
            for (int k = 0; k < clothes.Length; k++)
                if (k == i - 1) clothes[k].Need<FadesIn>().Leave();
                else clothes[k].On = k == i;
            player.player.Walk("before the mirror");
            yield return Wait.While(() => player.player.walkNow);
            player.player.WalkStop(WalkDirection.left);         // eye to eye with the mirror image
            for (player.SetNextEntity(); player.currentWantedEntity is { } wish; player.SetNextEntity()) yield return PutOn(player, wish);
            player.Node.GoldStars().Play();
            yield return Cheer(player);
            player.player.Walk("way out");
            yield return 1.5f;
        }
        clothes[^1].Need<FadesIn>().Leave();
        rail.MoveXTo(-9, 1.5f).After(0.25f);        // the clothes would hang in the air
        shelf.MoveXTo(9, 1.5f).After(0.25f);
        for (int i = 0; i < players.Length; i++)
        {
            players[i].player.Walk($"all dressed {i}");
            yield return apart;
        }
        yield return Wait.While(() => players.Any(p => p.player.walkNow));
        AudioController.PlaySound("fireworks2");
        Node.Streamers().Play();
        foreach (var player in players) Run(Cheer(player));
        yield return 4f;
        StoryWay.GoOn(Scenes.MainMenu);
    }

    IEnumerator PutOn(EntityPlayer player, Entity wish)
    {
        player.SetCloud();
        player.NameWish();
        var askingAgain = Run(AskingAgain.With(player.NameWish));
        var wrong = new WrongAnswer { say = player.NameWish, wish = help.ShowNow };
        (wanted, tapped) = (wish, null);
        while (true)
        {
            yield return Wait.Until(() => tapped != null);
            if (player.CheckAmIWanThisEntity(tapped!)) break;
            tapped!.Node.PunchAngle(8, 0.5f, swings: 4);        // not this one
            wrong.Give();
            tapped = null;
        }
        wanted = null;
        askingAgain.Stop();
        AudioController.PlaySound("right");
        EntityController.instance!.CloudHide();
        yield return player.PlaceCorrectEntity(wish);
        yield return 0.4f;
        yield return Wait.While(AudioControllerHelper.IsVoiceSpeaking);     // the child was quicker than the wish
    }

    static IEnumerator Cheer(EntityPlayer player)
    {
        var animator = player.player.animPlayer!;
        animator.Play("glad");
        yield return animator.LengthOf("glad");
    }
}
