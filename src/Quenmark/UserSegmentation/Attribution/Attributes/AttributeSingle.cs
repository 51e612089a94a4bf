using Quenmark.UserSegmentation.Data.Storage;

namespace Quenmark.UserSegmentation.Attribution.Attributes;

/// <summary>An attribute of one value.</summary>
public abstract class AttributeSingle<T>(string key) : AttributeBase(key), IAttributeObject where T : notnull
{
    public virtual T Value { get; protected set; } = default!;

    public override void Initialize(IDataService dataService)
    {
        base.Initialize(dataService);
        Read();
    }

    public void SetValue(T value)
    {
        Value = value;
        Write();
    }

    public virtual T GetValue() => Value;

    public object Get() => GetValue();

    public object Min() => GetValue();

    public object Max() => GetValue();

    public object Avg() => GetValue();

    public object Sum() => GetValue();

    public object Count() => 1;

    public IAttributeObject Clamp(int count) => (IAttributeObject)MemberwiseClone();

    protected abstract void Read();

    protected abstract void Write();
}
