using Airport.Cabin;
using AirportNew.CommonAbstractClasses;
using AirportNew.GamesInsidePlane.HarmfulPassengerMiniGame;

namespace Airport.Feeding;

/// <summary>
/// The older lunch: the stewardess shows three foods and rolls them up and down the aisle, and the child taps everybody who
/// wants one of them. When they are served, or after four ways, she brings three others, until fifteen meals were right.
/// </summary>
public sealed class FP_LevelController : ABaseLevelController
{
    const int legs = 4;
    const float leg = 5, end = 4.41f, outOfSight = 11;
    /// <summary>Here the cloud with her foods floats, so far beside her and so far from the edge of the view.</summary>
    const float above = 2.3f, beside = 1.86f, inSight = 2;

    public required PersonBase stewardess;
    public required FP_FoodController food;
    public required FP_LikesController likes;
    public required FP_ClickElement[] seats;

    /// <summary>Somebody who wants a food of the trolley and can be tapped.</summary>
    FP_ClickElement? NextToServe => Array.Find(seats, s => s.IsCanClick && food.OnTrolley.Contains(s.Wish));

    /// <summary>The age that the child plays for. It makes no difference here, and travels on.</summary>
    public required bool isTwoPlusChosen;

    protected override void OnStart()
    {
        GameProgress.Begin(FeedingScene.Card);
        foreach (var seat in seats) seat.OnTap.Add(this, CheckWish);
        AudioController.PlayMusic("plane", 0.5f);
        Node.Add(new ShowsNextStep { next = hand => hand.Tap(NextToServe?.lap) });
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
        food.ShowProductsOnTrolley();
        var cloud = food._cloudOnTable;
        float x = stewardess.Node.Place.X - beside, inwards = Math.Max(0, Camera.Main!.View.Left + inSight - x);
        cloud.Node.Place = new(x + inwards, above + 0.6f * inwards);       // further in there are faces, so it rises over them
        cloud.Node.On = true;
        yield return stewardess.Say(line);
        yield return 1.5f;
        cloud.Use();
        yield return 0.8f;

        var wishes = food.DealWishes(seats.Length);
        for (int i = 0; i < seats.Length; i++) seats[i].SetWish(wishes[i]);
        yield return 0.4f;
        int side = stewardess.Node.IsMirrored ? -1 : 1;
        for (int i = 0; i < legs && NextToServe != null; i++, side = -side) yield return Roll(side * end);

        if (!likes.IsMaxLikesCollect()) stewardess.Node.Turn = stewardess.Node.Place.X < 0 ? 0 : 180;      // there is more of the aisle
        foreach (var seat in seats) seat.cloud.Use();
        food.FadeProductsOnTrolley();
        yield return 0.7f;
        EndTaps();
    }

    /// <summary>At an even pace, also when she begins somewhere in the middle.</summary>
    IEnumerator Roll(float x) => Trolley.Push(stewardess, stewardess.Node.Place with { X = x }, leg * Math.Abs(x - stewardess.Node.Place.X) / (2 * end));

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
        if (!likes.IsMaxLikesCollect() && NextToServe != null) return;
        EndTaps();      // nobody can spoil it any more
        stewardess.GetPersonMovement().Stop();
        stewardess.Play(AnimatorState.Idle1);
    }

    protected override void OnDestroy()
    {
        var next = new HC_ExportParams();
        next.SetIsTwoPlusChosen(isTwoPlusChosen);
        _parametersBetweenScenesManager.SerializeInMemory(next);
    }
}
