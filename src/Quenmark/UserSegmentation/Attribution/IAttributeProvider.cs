using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Quenmark.UserSegmentation.Attribution;

public interface IAttributeProvider
{
    T Get<T>(string name);

    /// <summary>The attribute now registered under the name: an earlier one stays. Null when that is of another type.</summary>
    T? Add<T>(string name, T attribute) where T : class, IAttribute;

    /// <summary>Null when nothing can be computed from that attribute.</summary>
    IAttributeObject? Get(string name);

    object Operate(IAttributeObject attribute, AttributeOperation operation);
}
