using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Quenmark.UserSegmentation.Attribution;

public static class AttributeHelper
{
    /// <summary>Adds an attribute under a name whose letter case does not matter. The map comes back, so calls can follow each other.</summary>
    public static Dictionary<string, IAttribute> BindAttribute(this Dictionary<string, IAttribute> map, string name, IAttribute attribute)
    {
        map.Add(name.ToLowerInvariant(), attribute);
        return map;
    }
}
