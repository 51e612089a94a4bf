namespace Norvale.GameLogicModules;

/// <summary>A cycle keeps the length that it began with.</summary>
public sealed class WheelOfFortuneFreeSpinsRecoveryCycleInfo
{
    public TimeSpan AllFreeSpinsRecoveryTimerDuration;
}
