/*
 * Holds one child that works with the isDialogShowed function given to the constructor; the value
 * of the group itself is a constant 0.
 */
using Norvale.Services.Segmentation.ProjectReadAttributes;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation.Groups;

public sealed class WheelOfFortuneAttribute : AttributeGroup<double>
{
    public const string IsDialogShowedOnPlacementsAfterSpinsRecovery = "IsDialogShowedOnPlacementsAfterSpinsRecovery";

    /// <summary>
    /// Capturing isDialogShowed keeps this factory from being static.
    /// </summary>
    public WheelOfFortuneAttribute(string key, Func<bool> isDialogShowed) : base(key) =>
        Combine(key => new WheelOfFortuneShowedOnPlacementsAfterSpinRecovery(key, isDialogShowed), IsDialogShowedOnPlacementsAfterSpinsRecovery);

    public override double GetValue() => 0;
}
