using Quenmark.UserSegmentation.Data.Storage;

namespace Quenmark.UserSegmentation.Attribution.Attributes;

/// <summary>Attributes under a common name. Each is reached as <c>group.child</c>; the group has a value of its own.</summary>
public abstract class AttributeGroup<T>(string key) : AttributeValue<T>(key) where T : notnull
{
    private AttributeContainerInternal _attributeContainerInternal = new([]);

    protected Dictionary<string, IAttribute> Attributes => _attributeContainerInternal.Attributes;

    public override void Initialize(IDataService dataService)
    {
        base.Initialize(dataService);
        foreach (IAttribute child in Attributes.Values)
        {
            child.Initialize(dataService);
        }
    }

    public override void Combine(string key)
    {
        base.Combine(key);
        foreach (IAttribute child in Attributes.Values)
        {
            child.Combine(key);
        }
    }

    /// <summary>Adds a child, unless there is one of that name.</summary>
    public AttributeGroup<T> Combine(string name, IAttribute attribute)
    {
        if (Attributes.TryAdd(name.ToLowerInvariant(), attribute))
        {
            attribute.Combine(Key);
        }
        return this;
    }

    /// <summary>Takes these children in place of its own.</summary>
    public void SetAttributes(Dictionary<string, IAttribute> attributes) =>
        _attributeContainerInternal = AttributeContainerInternal.FromDictionary(attributes);

    /// <summary>Adds a child of the same kind under each of the keys.</summary>
    protected void Combine(Func<string, IAttribute> make, params ReadOnlySpan<string> keys)
    {
        foreach (string key in keys)
        {
            Combine(key, make(key));
        }
    }

    public override TAttribute Get<TAttribute>(string childName) => _attributeContainerInternal.Get<TAttribute>(childName);

    public override IAttributeObject Clamp(int count)
    {
        var copy = (AttributeGroup<T>)MemberwiseClone();
        copy.SetAttributes(Attributes.ToDictionary(
            static child => child.Key,
            child => child.Value is IAttributeObject computable ? (IAttribute)computable.Clamp(count) : child.Value));
        return copy;
    }

    protected double SumOfChildren() => Attributes.Values.OfType<IAttributeObject>().Sum(static child => Convert.ToDouble(child.Sum()));
}
