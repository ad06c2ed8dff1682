/// <summary>Draws a number when a scene asks for it.</summary>
public sealed class RandomNumber : Component
{
    /// <summary>The number for each draw from 0 to 99: what it answers more often comes more often.</summary>
    public Func<float, float> pro = draw => draw;
    public float randomNumber, finalRandomNumber;

    /// <summary>From 0 to 9, all alike.</summary>
    public void RandomNumberWhith() => finalRandomNumber = Chance.Below(10);

    public void RTandomNumberWithWeightage()
    {
        randomNumber = Chance.Below(100);
        finalRandomNumber = MathF.Round(pro(randomNumber));
    }
}
