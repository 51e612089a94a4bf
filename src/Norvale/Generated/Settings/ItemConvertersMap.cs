/*
 * Holds the shared instance that converts StoreContainer items.
 */
using Norvale.RemoteConfig;

namespace Norvale.Generated.Settings;

public static class ItemConvertersMap
{
    public static readonly IItemConverter<StoreContainer> StoreContainer = new StoreContainerItemConverter();
}
