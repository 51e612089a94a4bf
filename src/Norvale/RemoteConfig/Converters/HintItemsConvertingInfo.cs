/*
 * Holds the strategy that StoreContainerItemConverter reads; left unset, it means coins.
 */
using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

public sealed class HintItemsConvertingInfo
{
    [Required] public HintItemConvertingStrategyType ConvertingStrategy;
}
