/*
 * Gives the hero's node a SelectableBehaviour unless it has one.
 */
using Brask.Extenders;
using Brask.InputManagement.Local;

namespace Scaner;

public sealed partial class Hero
{
    public SelectableBehaviour AddSelectableBehaviour() => Node.AddComponentIfNotExist<SelectableBehaviour>();
}
