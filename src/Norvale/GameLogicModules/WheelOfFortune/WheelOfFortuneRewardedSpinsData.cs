namespace Norvale.GameLogicModules;

/// <summary>Spins for watching an ad.</summary>
public sealed class WheelOfFortuneRewardedSpinsData
{
    /// <summary>In the whole cycle; -1 is no limit.</summary>
    public int MaxSpins;

    public int SpinsLeft;
}
