/*
 * Pairs an item with an amount whose declared range begins at one.
 */
using System.ComponentModel.DataAnnotations;
using Norvale.Data;

namespace Norvale.RemoteConfig;

public sealed class PlayerItemInfo
{
    [Required] public PlayerItem Type;

    [Required, Range(1, int.MaxValue)] public int Amount;
}
