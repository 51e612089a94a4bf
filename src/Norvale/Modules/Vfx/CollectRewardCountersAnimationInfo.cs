namespace Norvale.Modules;

/// <summary>How the label of a received item comes and goes. Offsets in world units, times in seconds.</summary>
public sealed record CollectRewardCountersAnimationInfo(
    float ShowOffset = 0.5f, float ShowPauseTime = 0.2f, float ShowDuration = 1, float HideOffset = 1, float HidePauseTime = 1, float HideDuration = 1);
