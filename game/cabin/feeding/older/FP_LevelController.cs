using System.Collections;
using Airport.Cabin;
using AirportNew.GamesInsidePlane.HarmfulPassengerMiniGame;
using AirportNew.ParametersBetweenScenesManager;
using Engine;
using ZUB;

namespace Airport.Feeding;

/// <summary>
/// The older lunch: the stewardess shows three foods and rolls them up and down the aisle, and the child taps everybody who
/// wants one of them. Then she brings three others, until fifteen meals were right.
/// </summary>
public sealed class FP_LevelController : Component
{
    const int legs = 4;
    const float leg = 5, end = 4.41f, outOfSight = 11;

    public required PersonBase stewardess;
    public required FP_FoodController food;
    public required FP_LikesController likes;
    public required FP_ClickElement[] seats;

    /// <summary>The age that the child plays for. It makes no difference here, and travels on.</summary>
    public required bool isTwoPlusChosen;

    protected override void OnWake() => ParametersBetweenScenesManager.Instance.ClearMemory();

    protected override void OnStart()
    {
        GameProgress.Begin(FeedingScene.Card);
        foreach (var seat in seats) seat.OnTap.Add(this, CheckWish);
        AudioController.PlayMusic("plane", 0.162f);
        Run(GameRoutine());
    }

    IEnumerator GameRoutine()
    {
        yield return 0.7f;
        yield return Serve("sds-32");
        while (!likes.IsMaxLikesCollect()) yield return Serve("sds-33");

        likes.HideLikeBar();
        yield return stewardess.Say("sds-36");
        yield return 2;
        float x = stewardess.Node.IsMirrored ? -outOfSight : outOfSight;
        yield return Trolley.Push(stewardess, stewardess.Node.Place with { X = x }, leg);
        GameProgress.GoOn(Scenes.HarmfulClient);
    }

    IEnumerator Serve(string line)
    {
        food.ChangeFoods();
        yield return stewardess.Say(line);
        yield return 1;
        yield return food.ShowProductsOnTrolley();
        food._cloudOnTable.Node.On = true;
        yield return 5;
        food._cloudOnTable.Use();
        yield return 0.8f;

        var wishes = food.DealWishes(seats.Length);
        for (int i = 0; i < seats.Length; i++) seats[i].SetWish(wishes[i]);
        yield return 0.4f;
        for (int i = 0; i < legs && !likes.IsMaxLikesCollect(); i++)
            yield return Trolley.Push(stewardess, stewardess.Node.Place with { X = i % 2 == 0 ? end : -end }, leg);

        if (!likes.IsMaxLikesCollect()) stewardess.Node.Turn = 0;       // where she began
        foreach (var seat in seats) seat.cloud.Use();
        food.FadeProductsOnTrolley();
        yield return 0.7f;
        EndTaps();
    }

    void EndTaps()
    {
        foreach (var seat in seats) seat.ChangeIsCanClik(false);
    }

    void CheckWish(FP_ClickElement seat)
    {
        bool isRight = food.OnTrolley.Contains(seat.Wish);
        AudioController.PlaySound(isRight ? "right" : "wrong");
        if (isRight)
        {
            seat.ShowLike();
            likes.Like();
        }
        else
        {
            seat.ShowDisLike();
            likes.DisLike();
        }
        if (!likes.IsMaxLikesCollect()) return;
        EndTaps();      // nobody can spoil it any more
        stewardess.GetPersonMovement().Stop();
    }

    protected override void OnDestroy()
    {
        var next = new HC_ExportParams();
        next.SetIsTwoPlusChosen(isTwoPlusChosen);
        ParametersBetweenScenesManager.Instance.SerializeInMemory(next);
    }
}
