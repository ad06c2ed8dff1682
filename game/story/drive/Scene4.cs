using Airport.Story;
using AirportNew.DutyFreeGoToShop;
using AirportNew.ParametersBetweenScenesManager;

/// <summary>Father drives the family to the airport. Its shop learns who comes in first.</summary>
public sealed class Scene4 : Component, IStoryChapter
{
    /// <summary>The drive. Its last moment calls <see cref="StopRoad"/>.</summary>
    public required Animator roadAnim;
    public required AudioSource carSound;
    Family family = null!;
    bool lofaTalk;

    protected override void OnStart()
    {
        AudioController.PlaySound("story car engine", carSound, loop: true);
        StaticParams.SetOrderInLayer("car_ctrlr", 20);
        family = new();
        Run(Process());
    }

    IEnumerator Process()
    {
        yield return 1f;
        Run(StoryLines.Tells("Dad drives to the airport"));
        yield return Wait.Until(() => lofaTalk);
        yield return family.lofaController.Says("Here we are", pause: 0);
        foreach (var child in family.Children) child.animPlayer!.Play("cheer_sit");
        yield return 4f;
        StoryWay.GoOn(Scenes.DutyFree);
    }

    /// <summary>The car has come to a stop beside the airport.</summary>
    public void StopRoad()
    {
        roadAnim.Enabled = false;
        carSound.Stop();
        lofaTalk = true;
    }

    // whichever way the scene ends
    protected override void OnDestroy() => SetExportParametersForNextScene();

    public void SetExportParametersForNextScene() => ParametersBetweenScenesManager.Instance.SerializeInMemory(ParametrsBetweenDutyFreeAndDutyFreeMiniGame.First());
}
