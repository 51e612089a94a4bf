/*
 * Answers Get, Min, Max, Avg and Sum with the boxed result of GetValue, and Count with 1.
 */
namespace Quenmark.UserSegmentation.Attribution.Attributes;

/// <summary>An attribute that answers every question with one value.</summary>
public abstract class AttributeValue<T>(string key) : AttributeBase(key), IAttributeObject where T : notnull
{
    public abstract T GetValue();

    public object Get() => GetValue();

    public object Min() => GetValue();

    public object Max() => GetValue();

    public object Avg() => GetValue();

    public object Sum() => GetValue();

    public object Count() => 1;

    /// <summary>
    /// With no list to shorten, the count has no effect and a shallow copy comes back.
    /// </summary>
    public virtual IAttributeObject Clamp(int count) => (IAttributeObject)MemberwiseClone();
}
