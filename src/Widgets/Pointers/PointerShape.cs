/*
 * The choices of pointer shape; an unset value is Arrow.
 */
namespace Fernreach.Widgets.Pointers;

public enum PointerShape
{
    Arrow,
    Hand,
    Text,
}
