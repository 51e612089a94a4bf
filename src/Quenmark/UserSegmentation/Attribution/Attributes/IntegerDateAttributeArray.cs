/*
 * Counts events by period, as Increment adds 1 to the current entry and stores it.
 */
namespace Quenmark.UserSegmentation.Attribution.Attributes;

public class IntegerDateAttributeArray(string key, bool fillEmpty, IAttributionTimeProvider? timeProvider = null)
    : NumberDateAttributeArray<int>(key, fillEmpty, timeProvider)
{
    public void Increment() => Apply(1);
}
