using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>How many parachutes come down while the number of missing words lies between two bounds, both included.</summary>
public sealed class BalanceInfo
{
    [Required] public int MinAmountWord;

    /// <summary>-1 in configuration means no end.</summary>
    [Required] public int MaxAmountWord;

    [Required] public int AmountParachute;
}
