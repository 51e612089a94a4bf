using Quenmark.BiAnalytics.Logging;

namespace Quenmark.BiAnalytics.Records;

/// <summary>Properties that stand together in a record.</summary>
internal sealed class PropertyContainer(string key, IProperty[] properties, IInternalLogger internalLogger)
{
    private readonly Dictionary<string, object?> _cache = [];

    public string Key => key;

    /// <summary>The same map each time. A property that fails is missing in it.</summary>
    public Dictionary<string, object?> Aggregate()
    {
        _cache.Clear();
        foreach (IProperty property in properties)
        {
            try
            {
                property.Fill(_cache);
            }
            catch (Exception failure)
            {
                internalLogger.LogException(failure);
            }
        }
        return _cache;
    }
}
