/*
 * Gives an attribute its key, the storage keys made from it, and access to the data service. The
 * key is checked and lowered at construction, and Combine may then put the keys of parents before
 * it. Combine has to come before Initialize, since the storage keys follow the key as it is at
 * each access.
 */
using Quenmark.UserSegmentation.Data.Storage;

namespace Quenmark.UserSegmentation.Attribution.Attributes;

public abstract class AttributeBase : IAttribute
{
    private IDataService? _dataService;

    protected AttributeBase(string key)
    {
        Validate(key);
        Key = key.ToLowerInvariant();
    }

    public string Key { get; private set; }

    /// <summary>
    /// Fails with the key in the message when an attribute is used before Initialize.
    /// </summary>
    protected IDataService DataService =>
        _dataService ?? throw new InvalidOperationException($"[Attributes] Attribute is not registered yet: {Key}");

    /// <summary>Where its value is stored.</summary>
    public string ValueKey => $"attribute_key_{Key}_value";

    protected string DateKey => $"attribute_key_{Key}_date";

    public virtual void Initialize(IDataService dataService) => _dataService = dataService;

    public virtual void Combine(string key)
    {
        Validate(key);
        // "buys" under "iap" becomes "iap.buys", and its ValueKey becomes
        // "attribute_key_iap.buys_value".
        Key = $"{key}.{Key}";
    }

    public virtual T Get<T>(string childName) =>
        this is T attribute ? attribute : throw new InvalidCastException($"[Attributes] Invalid type of attribute: {Key}");

    private static void Validate(string key)
    {
        if (string.IsNullOrWhiteSpace(key))
        {
            throw new ArgumentException("[Attributes] Attribute key cannot be null, empty or blank", nameof(key));
        }
    }
}
