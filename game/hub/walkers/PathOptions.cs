/*
 * Reverses a path into a new array, so the given one keeps its order.
 */
namespace Airport;

public static class PathOptions
{
    public static Node[] ReversPath(Node[] path) => [.. path.Reverse()];
}
