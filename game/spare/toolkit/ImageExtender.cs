/*
 * Fades an image linearly to a given alpha, starting from the alpha it has when the routine first
 * runs.
 */
namespace Brask.Extenders;

public static class ImageExtender
{
    public static IEnumerator TransparencyOverSeconds(this Image obj, float value, float seconds)
    {
        float alpha = obj.Alpha;
        yield return OverTime.Show(obj.Node, seconds, t => obj.Alpha = float.Lerp(alpha, value, t));
    }
}
