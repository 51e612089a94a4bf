namespace Norvale.RemoteConfig;

/// <summary>Makes what stands beside an item fit what the item has become.</summary>
public interface IItemAdditionalInfoConverter<in TMainItemType, in TItemAdditionalInfoType>
{
    void Convert(TMainItemType mainItemConvertResult, TItemAdditionalInfoType itemAdditionalInfoToConvert);
}
