/*
 * Boosts a reward by adding a fixed number.
 */
using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

[SettingsComponentSerializing("IncreasingRewardAmountBooster")]
public sealed class IncreasingRewardAmountBoosterComponent : IRewardAmountBoosterComponent
{
    [Required, Range(1, int.MaxValue)] public int IncreaseOn;

    /// <summary>
    /// The sum is taken as long, so overflow stops at int.MaxValue.
    /// </summary>
    public int Boost(int amount) => int.CreateSaturating((long)amount + IncreaseOn);
}
