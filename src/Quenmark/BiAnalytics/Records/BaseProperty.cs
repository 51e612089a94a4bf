/*
 * Lets a property with a single value write it under its Key, replacing an existing entry; null
 * throws.
 */
namespace Quenmark.BiAnalytics.Records;

public abstract class BaseProperty<T> : IProperty
{
    public abstract string Key { get; }

    /// <summary>Read for each event.</summary>
    public abstract T? Value { get; }

    public virtual void Fill(Dictionary<string, object?> state) => state[Key] = Value ?? throw new NullReferenceException("Value is null");
}
