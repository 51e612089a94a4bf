/*
 * Boosts a reward by a factor.
 */
using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

[SettingsComponentSerializing("MultiplyingRewardAmountBooster")]
public sealed class MultiplyingRewardAmountBoosterComponent : IRewardAmountBoosterComponent
{
    [Required, Range(1, int.MaxValue)] public double Multiplier;

    /// <summary>
    /// The fraction is cut: 5 times 1.5 is 7.5 and gives 7.
    /// </summary>
    public int Boost(int amount) => int.CreateSaturating(amount * Multiplier);
}
