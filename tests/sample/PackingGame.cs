namespace Tests.Packing;

sealed class PackingGame : Component
{
    public required PersonBase loffa;
    public required Draggable[] things;

    protected override void OnStart()
    {
        GameProgress.Begin(PackingScene.Card);
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        foreach (var thing in things)
            thing.Arrived = suitcase =>
            {
                thing.Node.On = false;
                suitcase.PunchSize(0.1f, 0.4f, swings: 3);
            };
        Run(Play());
    }

    IEnumerator Play()
    {
        yield return loffa.Say("Story/At first, it is necessary");
        Node.Add(new ShowsNextStep { next = hand => hand.DragNext(things) });
        yield return Wait.Until(() => things.All(t => !t.Node.On));
        yield return loffa.Do(loffa.GetHappyAnimatorState());
        yield return loffa.Say("Story/All things collected");
        GameProgress.Finish(PackingScene.Card);
    }
}
