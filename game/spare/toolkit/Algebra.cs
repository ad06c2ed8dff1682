/*
 * Holds one method that returns the sum of two floats.
 */
namespace MathCustom;

public static class Algebra
{
    public static float Sumator(float a, float b) => a + b;
}
