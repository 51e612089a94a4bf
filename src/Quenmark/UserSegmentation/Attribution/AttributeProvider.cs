/*
 * Keeps the registered attributes by name and passes computations on to them. The constructor
 * takes the attributes from the container and initializes each with the data service, and Add does
 * the same for one that comes later. Operate then picks the method of an attribute that answers
 * the chosen operation.
 */
using Quenmark.UserSegmentation.Attribution.Attributes;
using Quenmark.UserSegmentation.Data.Storage;

namespace Quenmark.UserSegmentation.Attribution;

public sealed class AttributeProvider : IAttributeProvider
{
    private readonly IDataService _dataService;
    private readonly AttributeContainerInternal _attributeContainerInternal;

    public AttributeProvider(IDataService dataService, IAttributeContainer container)
    {
        _dataService = dataService;
        _attributeContainerInternal = AttributeContainerInternal.FromContainer(container);
        foreach (IAttribute attribute in _attributeContainerInternal.Attributes.Values)
        {
            attribute.Initialize(dataService);
        }
    }

    public T Get<T>(string name) => _attributeContainerInternal.Get<T>(name);

    public T? Add<T>(string name, T attribute) where T : class, IAttribute
    {
        // Lower case makes "Coins" and "coins" one entry.
        name = name.ToLowerInvariant();
        if (_attributeContainerInternal.Attributes.TryGetValue(name, out IAttribute? held))
        {
            // The attribute passed in is dropped without Initialize, so the caller must go on with
            // the one returned.
            return held as T;
        }
        _attributeContainerInternal.Attributes.Add(name, attribute);
        attribute.Initialize(_dataService);
        return attribute;
    }

    public IAttributeObject? Get(string name) => Get<IAttribute>(name) as IAttributeObject;

    /// <summary>
    /// Get has no arm of its own: it falls to the last one, as would a number outside the enum.
    /// </summary>
    public object Operate(IAttributeObject attribute, AttributeOperation operation) => operation switch
    {
        AttributeOperation.Min => attribute.Min(),
        AttributeOperation.Max => attribute.Max(),
        AttributeOperation.Avg => attribute.Avg(),
        AttributeOperation.Sum => attribute.Sum(),
        AttributeOperation.Count => attribute.Count(),
        _ => attribute.Get(),
    };
}
