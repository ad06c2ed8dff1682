/*
 * Builds the hall for the older entry film and hands its people and clouds to
 * DutyFreeLevelController, which plays the film. The family starts far to the left and the fox far
 * to the right. The walks change only X, so the Y given here is the line each of them keeps.
 */
using Airport;
using Engine;
using Korvo.DutyFree;
using System.Numerics;
using ZUB;

namespace AirportNew.DutyFreeGoToShop;

/// <summary>The older way to the shop: the family lines up before its door.</summary>
[SceneContent(Scenes.DutyFree, Set = ContentSet.Cabin, Folder = "terminal/duty_free")]
sealed class ClassicEntryScene : DutyFreeHall
{
    /// <summary>
    /// ClassicExitScene takes this size too, so the family is equally tall in both films.
    /// </summary>
    internal const float tall = 0.9f;
    /// <summary>From beyond the window.</summary>
    internal static readonly Vector2[] sky = [new(-10.5f, 2.6f), new(-11.5f, 3.4f), new(-12.5f, 2.1f)];

    protected override void BuildGame()
    {
        BuildHall(open: false, sky);
        SeatPandas();
        Seat("hamster_girl", PersonType.Hamster, -5.75f);
        Add("Game", new DutyFreeLevelController
        {
            wumpo = Member("loffa", PersonType.Wumpo, -12, -4.3f, 2, size: tall), kavuk = Member("kavuk", PersonType.Kavuk, -12.6f, -4.4f, 3, size: tall),
            wumpoMama = Member("mother", PersonType.Mama, -13.2f, -4.1f, 1, size: tall), wumpoPapa = Member("father", PersonType.Papa, -14, -4, 0, size: tall),
            fox = Person("fox", PersonType.Fox, 12.5f, -2.5f, travellers, size: 0.75f, facesLeft: true),
            clouds = Clouds,
        });
    }
}
