using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

public sealed class EconomyCoinsInfo
{
    /// <summary>What a new player has.</summary>
    [Required] public int AmountAtStart;
}
