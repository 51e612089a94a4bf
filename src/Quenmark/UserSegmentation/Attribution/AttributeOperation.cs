/*
 * Names the computation that AttributeProvider.Operate asks of an attribute.
 */
namespace Quenmark.UserSegmentation.Attribution;

public enum AttributeOperation
{
    Get = 0,
    Min = 1,
    Max = 2,
    Avg = 3,
    Sum = 4,
    Count = 5,
}
