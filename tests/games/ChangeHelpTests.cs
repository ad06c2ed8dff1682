/*
 * Tries ChangeHelp.Next on each sum in a range and each number of coins already lying there. Its
 * advice is followed until nothing is missing, in at most as many steps as the till has pieces.
 */
namespace Tests;

public class ChangeHelpTests
{
    sealed class Piece { public int Value; public bool IsLaidOut; }

    /// <summary>Small coins lie there first: with too many of them on the mat, none in the till may fit any more.</summary>
    [Theory]
    [InlineData(4, 14, new[] { 1, 1, 1, 2, 2, 2, 5, 5, 10 }), InlineData(7, 22, new[] { 1, 1, 1, 1, 2, 2, 2, 2, 5, 5, 5, 10, 10, 10 })]
    public void Whatever_a_child_has_laid_out_it_is_led_to_the_right_sum(int least, int most, int[] till)
    {
        for (int change = least; change <= most; change++)
            for (int laidOut = 0; laidOut <= till.Length; laidOut++)
            {
                Piece[] pieces = [.. till.Select((value, i) => new Piece { Value = value, IsLaidOut = i < laidOut })];
                // Falls below zero when too much lies there: all nine pieces of the first till
                // make 29, so for a change of 4 it gives -25. The toggle below can therefore also
                // take a piece back.
                int Missing() => change - pieces.Where(p => p.IsLaidOut).Sum(p => p.Value);
                for (int step = 0; Missing() != 0; step++)
                {
                    Assert.True(step < till.Length, $"{change} is never given after {laidOut} pieces");
                    ChangeHelp.Next(pieces, Missing(), p => p.Value, p => p.IsLaidOut)!.IsLaidOut ^= true;
                }
            }
    }
}
