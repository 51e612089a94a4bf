/*
 * Holds the switch for coin words, which is off by default.
 */
using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

public sealed class CoinWordsMechanicsInfo
{
    [Required] public bool Enabled;
}
