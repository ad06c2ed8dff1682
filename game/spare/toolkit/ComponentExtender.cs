/*
 * Offers Copying.CopyTo as an extension that returns the copy in the source's declared type.
 */
namespace Brask.Extenders;

public static class ComponentExtender
{
    /// <inheritdoc cref="Copying.CopyTo"/>
    public static T CopyComponent<T>(this T source, Node destination) where T : Component => source.CopyTo(destination);
}
