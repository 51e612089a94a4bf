using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation.ProjectReadAttributes;

/// <summary>The wheel has called for the player since its free spins came back.</summary>
public sealed class WheelOfFortuneShowedOnPlacementsAfterSpinRecovery(string key, Func<bool> isDialogShowed)
    : AttributeProjectReadSingle<bool>(key)
{
    protected override bool ReadValue => isDialogShowed();
}
