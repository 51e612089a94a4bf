using Quenmark.BiAnalytics.Logging;

namespace Quenmark.BiAnalytics.Records;

/// <summary>Properties that stand together in a record.</summary>
internal sealed class PropertyContainer(string key, IProperty[] properties, IInternalLogger internalLogger)
{
    private readonly Dictionary<string, object?> _cache = [];

    public string Key => key;

    /// <summary>Always the same map. A property that fails is left out.</summary>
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
