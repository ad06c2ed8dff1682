using Airport.Story;

/// <summary>Father comes home with a lottery ticket. Who may look what they have won?</summary>
public sealed class Scene1 : Component, IStoryChapter
{
    Family family = null!;

    protected override void OnStart()
    {
        family = new();
        family.Sort();
        StaticParams.SetOrderInLayer("blue car", 100);
        AdsManager.ShowSmallBanner();
        Run(Process());
    }

    IEnumerator Process()
    {
        var (lofa, papa) = (family.lofaController, family.papaController);
        foreach (var child in family.Children)
        {
            child.Sit();
            child.animPlayer!.Play("idle_sit");
        }
        yield return 1.2f;

        family.mamaController.animPlayer!.Play("idle");
        papa.animPlayer!.Play("walk_talk_footOUT");
        papa.Walk("Target_Papa");
        LookAt(papa.Node.Need<FigureRenderer>().Bone("head"));
        yield return papa.Says("Today I bought a lottery");

        papa.animPlayer.Play("ticket");
        LookAt(papa.Node.Find("ticket")!);
        family.kavukController.animPlayer!.Play("cheer_sit");
        yield return papa.Says("Who check what we won");
        yield return lofa.Says("Can I check");
        StoryWay.GoOn(Scenes.Scene2);
    }

    /// <summary>All on the sofa follow it with their eyes.</summary>
    void LookAt(Node thing)
    {
        foreach (var who in family.All)
            if (who != family.papaController) who.Node.Need<FigureRenderer>().Watched = thing;
    }
}
