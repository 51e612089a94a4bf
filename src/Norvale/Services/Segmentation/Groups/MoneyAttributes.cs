/*
 * Keeps dollar amounts at whole cents, both as a single value and as a dated series, by rounding
 * what is set, read or summed.
 */
using Norvale.Services.Purchases;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation.Groups;

/// <summary>US dollars, to the cent. Earlier versions have stored 4.99 as 4.989999771118164.</summary>
public sealed class MoneyAttribute(string key) : DoubleAttribute(key)
{
    public override double Value
    {
        get => base.Value;
        protected set => base.Value = value.ToCents();
    }
}

/// <inheritdoc cref="MoneyAttribute"/>
public sealed class MoneyDateAttributeArray(string key, bool fillEmpty) : DoubleDateAttributeArray(key, fillEmpty)
{
    public override void SetValue(double value) => base.SetValue(value.ToCents());

    protected override void Read()
    {
        base.Read();
        // The base has to fill Values first; then an old 4.989999771118164 becomes 4.99.
        Values = Values.ConvertAll(Money.ToCents);
    }

    /// <summary>
    /// Adding doubles can leave a tail, as 0.1 + 0.2 does, so the sum is rounded again.
    /// </summary>
    protected override double SumInternal() => base.SumInternal().ToCents();
}
