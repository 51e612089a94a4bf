/*
 * Defines the groups about buying: purchases as a whole, those of one bundle, the shows of an
 * offer and what follows a visit to the store. PurchasesAttribute makes the children common to the
 * first two, and its subclasses choose fillEmpty. Money goes into the types that round to cents,
 * while counts stay integers.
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
        // The lambda captures fillEmpty, so the choice of the subclass reaches the dated children.
        Combine(key => new MoneyDateAttributeArray(key, fillEmpty), Revenue);
        Combine(key => new IntegerDateAttributeArray(key, fillEmpty), Buys, Shows);
        Combine(key => new CompositeDateAttributeArray(key, fillEmpty), Conversion);
        Combine(static key => new MoneyAttribute(key), AllRevenue);
        Combine(static key => new IntegerAttribute(key), AllBuys, AllShows);
    }

    /// <summary>
    /// Revenue was made as a MoneyDateAttributeArray and is fetched here by its base type.
    /// AllRevenue does not enter the value.
    /// </summary>
    public sealed override double GetValue() => (double)Get<DoubleDateAttributeArray>(Revenue).Sum();
}

/// <summary>All purchases, day by day.</summary>
public sealed class IapAttribute : PurchasesAttribute
{
    public const string Minimum = "Minimum";
    public const string Maximum = "Maximum";

    /// <summary>
    /// The base constructor runs first, so the shared children exist before Minimum and Maximum are
    /// added.
    /// </summary>
    public IapAttribute(string key) : base(key, fillEmpty: true) =>
        Combine(static key => new MoneyDateAttributeArray(key, fillEmpty: true), Minimum, Maximum);
}

/// <summary>The purchases of one shop bundle.</summary>
public sealed class IapInstanceAttribute(string key) : PurchasesAttribute(key, fillEmpty: false);

/// <summary>One offer.</summary>
public sealed class OfferInstanceAttribute : AttributeGroup<int>
{
    public const string Shows = "Shows";

    public OfferInstanceAttribute(string key) : base(key)
    {
        Combine(static key => new IntegerAttribute(key), Shows);
    }

    /// <summary>
    /// With a single child there is nothing to sum, and its integer is returned as it is.
    /// </summary>
    public override int GetValue() => Get<IntegerAttribute>(Shows).Value;
}

/// <summary>
/// Groups what is known about the player's visits to the store.
/// </summary>
public sealed class StoreAttribute : AttributeGroup<double>
{
    public const string AnyPurchaseAfterStoreExit = "AnyPurchaseAfterStoreExit";

    public StoreAttribute(string key) : base(key)
    {
        // The qualified name is the type of the child, and the bare one is the string constant
        // above.
        Combine(static key => new ProjectReadAttributes.AnyPurchaseAfterStoreExit(key), AnyPurchaseAfterStoreExit);
    }

    /// <summary>
    /// The fact lies in the child; the group itself has no number to give.
    /// </summary>
    public override double GetValue() => 0;
}
