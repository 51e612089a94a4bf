/*
 * Fixes the number type to double and makes the time provider optional.
 */
namespace Quenmark.UserSegmentation.Attribution.Attributes;

public class DoubleDateAttributeArray(string key, bool fillEmpty, IAttributionTimeProvider? timeProvider = null)
    : NumberDateAttributeArray<double>(key, fillEmpty, timeProvider);
