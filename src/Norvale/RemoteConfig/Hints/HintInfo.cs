using System.ComponentModel.DataAnnotations;
using Norvale.Data;

namespace Norvale.RemoteConfig;

/// <summary>One kind of hint.</summary>
public sealed class HintInfo
{
    [Required] public bool Enabled;

    [Required] public PlayerItem PlayerItemType;

    /// <summary>How many a new player has.</summary>
    [Required] public int InitHintCount;

    /// <summary>The number of the first level that offers it.</summary>
    [Required] public int HintUnlockLevel;

    /// <summary>In coins.</summary>
    [Required] public int HintPrice;

    /// <summary>How many cells one use opens.</summary>
    public int HintsCountUsedAtTime;
}
