/*
 * Counts survey ads in a single dated integer series, ExtraDialog, so the sum of the group equals
 * that child.
 */
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation.Groups;

public sealed class SurveyAdsAttribute : AttributeGroup<double>
{
    public const string ExtraDialog = "ExtraDialog";

    public SurveyAdsAttribute(string key) : base(key)
    {
        Combine(static key => new IntegerDateAttributeArray(key, fillEmpty: false), ExtraDialog);
    }

    public override double GetValue() => SumOfChildren();
}
