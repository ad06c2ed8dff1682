/*
 * Plays the passport desk in both of its variants: choosing the stamp that fits an outline, or
 * handing over the right passport from a panel. Open fixes the variant, IsAsked tells when the
 * current member of the family can be served, and Solve then does the task with the finger. The
 * tests put these together to check the whole family, the helping hand, the officer's answers and
 * her repeated question. Solve relies on IsAsked having held just before, since it takes the
 * current person and the matching stamp for granted.
 */
using Airport.PassportControl;

namespace Tests;

public class PassportControlTests
{
    static readonly GameCard card = GameCard.Of(Scenes.Scene10)!;

    /// <summary>
    /// The seed alone does not choose the variant. Chance is fixed after opening and before the
    /// first frames, in which the game makes its choice: 0.1 gives the table, 0.9 the panel.
    /// </summary>
    static GamePassportControlController Open(PassportControlMiniGameType variant, int seed, out World world, out Finger finger)
    {
        (world, finger) = GamePlay.Open(Scenes.Scene10, seed);
        Chance.Fix(variant == PassportControlMiniGameType.PassportTable ? 0.1 : 0.9);
        finger.Wait(0.05);
        return GamePlay.Controller<GamePassportControlController>(world);
    }

    /// <summary>Solves one member's task; a child that tries everything begins with the wrong things.</summary>
    internal static void Solve(GamePassportControlController game, Finger finger, bool triesWrong)
    {
        if (game.currentPassportControlMiniGameType == PassportControlMiniGameType.PassportPanel)
        {
            var own = game.currentPerson!.uiPassport;
            // Every passport but the member's own is dragged towards the officer first. The check
            // after it shows that none of them was accepted.
            if (triesWrong) foreach (var other in game.passportPanelController.passports.Where(p => p != own)) finger.Drag(other.Node, new System.Numerics.Vector2(640, 200));
            Assert.False(game.currentPerson.IsPassChecked);
            finger.Drag(own.Node, new System.Numerics.Vector2(500, 300));
            return;
        }
        var table = game.passportTableController;
        var outline = table.passportStampImage.Picture;
        // A stamp fits when its transparent picture is the very picture shown as the outline.
        // Single throws if no stamp or more than one matches, so the outline has to be set
        // already.
        var right = table.passportStamps.Single(s => s.TransparentStampSprite == outline);
        if (triesWrong) foreach (var wrong in table.passportStamps.Where(s => s != right)) finger.Tap(wrong.Node);
        finger.Tap(right.Node);
        // The second tap falls into the time when the first is being answered, and must not
        // disturb it.
        finger.TapAt(finger.PointOf(right.Node));       // once more, before the passport is taken away
    }

    /// <summary>The officer has asked, and the child can do something about it.</summary>
    internal static bool IsAsked(GamePassportControlController game)
    {
        // Without a person, or with one still walking up, nothing is asked yet.
        if (game.currentPerson is not { IsApproachedToTable: true } member) return false;
        var table = game.passportTableController;
        // An active table is not enough: the outline must already match one of the stamps, or
        // Solve would fail. On the panel, the member's own passport has to be touchable.
        return game.currentPassportControlMiniGameType == PassportControlMiniGameType.PassportTable
            ? table.Node.IsActive && table.passportStamps.Any(s => s.TransparentStampSprite == table.passportStampImage.Picture)
            : game.passportPanelController.Node.IsActive && member.uiPassport.canTouch;
    }

    /// <summary>
    /// Each variant is played twice, once straight and once with all the wrong things tried first.
    /// </summary>
    [Theory]
    [InlineData(PassportControlMiniGameType.PassportTable, false), InlineData(PassportControlMiniGameType.PassportTable, true)]
    [InlineData(PassportControlMiniGameType.PassportPanel, false), InlineData(PassportControlMiniGameType.PassportPanel, true)]
    public void The_whole_family_gets_its_stamps(PassportControlMiniGameType variant, bool triesWrong)
    {
        var game = Open(variant, 1, out var world, out var finger);
        Assert.Equal(variant, game.currentPassportControlMiniGameType);
        var shapes = new List<Picture?>();
        var officer = game.officer.GetPersonAnimator();
        foreach (var member in game.wumpoFamily)
        {
            // The test walks through the family in list order, so the game has to call the members
            // in that order too.
            Assert.True(finger.Until(() => game.currentPerson == member && IsAsked(game), 60), $"{member} is never asked");
            shapes.Add(game.passportTableController.passportStampImage.Picture);
            finger.Wait(2);         // she still asks for the passport
            float stamped = 0;
            // Set before Solve, because the finger's own taps and drags let frames pass that have
            // to be counted as well.
            finger.OnFrame = () =>
            {
                // Adds up only the time in which she makes the sealing movement and also holds the
                // stamp.
                if (officer.GetState() == AnimatorState.to_seal && game.stamp.Parent!.Name == "stamp in hand") stamped += Time.Delta;
                Assert.True(AudioControllerHelper.IsVoiceSpeaking() || !officer.GetSkeletonAnimation().Figure.IsTalking, "her mouth moves without a voice");
            };
            Solve(game, finger, triesWrong);
            Assert.True(finger.Until(() => member.IsPassChecked, 20));
            finger.OnFrame = null;
            // The sum has to match the length of one movement within 0.1 seconds. A stamp that
            // reaches the hand late makes it too short, a movement begun twice too long.
            Assert.Equal(Movements.People.SecondsOf("to_seal"), stamped, 0.1f);
            Assert.NotEqual("stamp in hand", game.stamp.Parent!.Name);
        }
        // Four different outlines must have come up. The panel variant does not use the outline,
        // so it is left out.
        if (variant == PassportControlMiniGameType.PassportTable) Assert.Equal(4, shapes.Distinct().Count());
        GamePlay.EndsOnTheMap(world, finger, card);
    }

    /// <summary>
    /// Until returns true as soon as its condition holds and false when the time is up, so a False
    /// check waits out its whole limit. The hand must therefore come between 5 and 7 seconds after
    /// the question, and stay away for 4 seconds after the solution.
    /// </summary>
    [Theory, InlineData(PassportControlMiniGameType.PassportTable), InlineData(PassportControlMiniGameType.PassportPanel)]
    public void A_child_that_waits_is_shown_what_fits_until_it_takes_it(PassportControlMiniGameType variant)
    {
        var game = Open(variant, 1, out var world, out var finger);
        bool Helps() => world.Scenes.Active.All<Game.FingerTutorials.FingerSkeleton>().Any(h => h.IsActive);
        Assert.True(finger.Until(() => IsAsked(game), 60));
        Assert.False(finger.Until(Helps, 5), "the hand comes too soon");
        Assert.True(finger.Until(Helps, 2), "no hand comes");
        Solve(game, finger, triesWrong: false);
        Assert.False(finger.Until(Helps, 4), "the hand goes on");
    }

    [Theory, InlineData(PassportControlMiniGameType.PassportTable), InlineData(PassportControlMiniGameType.PassportPanel)]
    public void The_officer_answers_what_does_not_fit(PassportControlMiniGameType variant)
    {
        var game = Open(variant, 1, out _, out var finger);
        Assert.True(finger.Until(() => IsAsked(game), 60));
        // Her question has to be over first, so that the line heard next is the answer to the tap.
        Assert.True(finger.Until(() => !AudioControllerHelper.IsVoiceSpeaking(), 10));
        // Picks something surely wrong: a passport that cannot be touched, or a stamp whose
        // picture differs from the outline.
        finger.Tap(variant == PassportControlMiniGameType.PassportPanel
            ? game.passportPanelController.passports.First(p => !p.canTouch).Node
            : game.passportTableController.passportStamps.First(s => s.TransparentStampSprite != game.passportTableController.passportStampImage.Picture).Node);
        GamePlay.IsSaid(finger, "gf-3");
        // A wrong try leaves the task open, so the child can go on at once.
        Assert.True(IsAsked(game));
    }

    [Theory, InlineData(PassportControlMiniGameType.PassportTable, "gf-5"), InlineData(PassportControlMiniGameType.PassportPanel, "gf-2")]
    public void The_officer_asks_a_child_again_that_waits(PassportControlMiniGameType variant, string question)
    {
        var game = Open(variant, 1, out _, out var finger);
        Assert.True(finger.Until(() => IsAsked(game), 60));
        finger.Wait(1);
        GamePlay.IsAskedAgain(finger, question);
    }

    /// <summary>
    /// The callback solves a waiting task with a chance of 1 in 30 each time it is called, which
    /// gives pauses of uneven length, and in half the cases tries the wrong things first. The look
    /// at IsPassChecked keeps it from solving a task again that is done but still counts as asked.
    /// </summary>
    [Fact]
    public void Many_visits_with_pauses_never_hang() => GamePlay.ManyVisits(Scenes.Scene10, (world, finger, chance) =>
    {
        var game = GamePlay.Controller<GamePassportControlController>(world);
        if (IsAsked(game) && !game.currentPerson!.IsPassChecked && chance.Next(30) == 0) Solve(game, finger, chance.Next(2) == 0);
    });
}
