/*
 * Holds one value in memory, which Initialize loads through the subclass's Read and SetValue
 * passes on to its Write at once.
 */
using Quenmark.UserSegmentation.Data.Storage;

namespace Quenmark.UserSegmentation.Attribution.Attributes;

/// <summary>An attribute of one value.</summary>
public abstract class AttributeSingle<T>(string key) : AttributeValue<T>(key) where T : notnull
{
    public virtual T Value { get; protected set; } = default!;

    public override void Initialize(IDataService dataService)
    {
        // Read may need DataService, which throws before this call.
        base.Initialize(dataService);
        Read();
    }

    public void SetValue(T value)
    {
        Value = value;
        Write();
    }

    public override T GetValue() => Value;

    protected abstract void Read();

    protected abstract void Write();
}
