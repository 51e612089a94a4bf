/*
 * Makes the children that purchase groups share: dated series for Revenue, Buys, Shows and
 * Conversion, and undated totals for the names with All. The value of the group is the sum of the
 * dated revenue.
 */
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation.Groups;

/// <summary>How often something was shown and bought, and what it brought in US dollars: lately and in all.</summary>
public abstract class PurchasesAttribute : AttributeGroup<double>
{
    public const string Revenue = "Revenue";
    public const string Buys = "Buys";
    public const string Shows = "Shows";
    public const string Conversion = "Conversion";
    public const string AllRevenue = "AllRevenue";
    public const string AllBuys = "AllBuys";
    public const string AllShows = "AllShows";

    protected PurchasesAttribute(string key, bool fillEmpty) : base(key)
    {
        Combine(key => new DoubleDateAttributeArray(key, fillEmpty), Revenue);
        Combine(key => new IntegerDateAttributeArray(key, fillEmpty), Buys, Shows);
        Combine(key => new CompositeDateAttributeArray(key, fillEmpty), Conversion);
        // Totals have no days to fill, so these factories do not need fillEmpty and can be static.
        Combine(static key => new DoubleAttribute(key), AllRevenue);
        Combine(static key => new IntegerAttribute(key), AllBuys, AllShows);
    }

    /// <summary>
    /// Sealed, so a subclass can add children but not change what the value means.
    /// </summary>
    public sealed override double GetValue() => (double)Get<DoubleDateAttributeArray>(Revenue).Sum();
}
