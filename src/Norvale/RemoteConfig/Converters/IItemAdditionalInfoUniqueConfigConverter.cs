namespace Norvale.RemoteConfig;

/// <summary>The same for one settings class only.</summary>
public interface IItemAdditionalInfoUniqueConfigConverter<TConfigType, in TMainItemType, in TItemAdditionalInfoType>
    : IItemAdditionalInfoConverter<TMainItemType, TItemAdditionalInfoType>;
