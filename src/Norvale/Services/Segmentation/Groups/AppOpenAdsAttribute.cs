/*
 * Splits the count of app-open ads into two dated integer series, Start and Resume, and gives
 * their sum as a double.
 */
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation.Groups;

public sealed class AppOpenAdsAttribute : AttributeGroup<double>
{
    public const string Start = "Start";
    public const string Resume = "Resume";

    public AppOpenAdsAttribute(string key) : base(key)
    {
        Combine(static key => new IntegerDateAttributeArray(key, fillEmpty: false), Start, Resume);
    }

    public override double GetValue() => SumOfChildren();
}
