/*
 * Defines the ways to raise a reward amount: one booster adds a fixed number, the other
 * multiplies, and both limit the result to the int range.
 */
using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>Raises the amounts of a slot that has won.</summary>
public interface IRewardAmountBoosterComponent : ISettingsComponent
{
    int Boost(int amount);
}

[SettingsComponentSerializing("IncreasingRewardAmountBooster")]
public sealed class IncreasingRewardAmountBoosterComponent : IRewardAmountBoosterComponent
{
    [Required, Range(1, int.MaxValue)] public int IncreaseOn;

    /// <summary>
    /// Widened before adding, so int.MaxValue plus 1 stays int.MaxValue.
    /// </summary>
    public int Boost(int amount) => int.CreateSaturating((long)amount + IncreaseOn);
}

[SettingsComponentSerializing("MultiplyingRewardAmountBooster")]
public sealed class MultiplyingRewardAmountBoosterComponent : IRewardAmountBoosterComponent
{
    [Required, Range(1, int.MaxValue)] public double Multiplier;

    /// <summary>
    /// Converting drops the fraction: 3 times 2.5 gives 7.
    /// </summary>
    public int Boost(int amount) => int.CreateSaturating(amount * Multiplier);
}
