using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Quenmark.UserSegmentation.Attribution;

/// <summary>The attributes that an application registers, by lower-case names.</summary>
public interface IAttributeContainer
{
    Dictionary<string, IAttribute> Attributes();
}
