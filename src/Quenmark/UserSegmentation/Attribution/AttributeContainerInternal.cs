using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Quenmark.UserSegmentation.Attribution;

/// <summary>Finds attributes by names like <c>Iap.Revenue</c>, whose letter case does not matter.</summary>
public sealed class AttributeContainerInternal(Dictionary<string, IAttribute> attributes)
{
    public Dictionary<string, IAttribute> Attributes { get; } = attributes;

    public static AttributeContainerInternal FromContainer(IAttributeContainer container) => FromDictionary(container.Attributes());

    public static AttributeContainerInternal FromDictionary(Dictionary<string, IAttribute> attributes) => new(attributes);

    public T Get<T>(string name)
    {
        name = name.ToLowerInvariant();
        // The name of a shop bundle may have dots of its own, so the first one need not end the parent's name.
        for (int dot = name.IndexOf('.'); dot > 0; dot = name.IndexOf('.', dot + 1))
        {
            if (Attributes.TryGetValue(name[..dot], out IAttribute? parent))
            {
                return parent.Get<T>(name[(dot + 1)..]);
            }
        }
        return GetInternal(name) is T attribute
            ? attribute
            : throw new InvalidCastException($"[Attributes] Attribute [{name}] is not of type {typeof(T).Name}");
    }

    private IAttribute GetInternal(string name)
    {
        if (Attributes.TryGetValue(name, out IAttribute? attribute))
        {
            return attribute;
        }
        string parent = name.IndexOf('.') is > 0 and int dot ? name[..dot] : name;
        throw new KeyNotFoundException($"Attributes container doesn't have attribute with key: {parent}");
    }
}
