using Norvale.RemoteConfig;

namespace Norvale.Dialogs;

/// <summary>An item that comes out of a gift.</summary>
/// <param name="IsLocked">The player sees it, but has to do something for it first.</param>
public sealed record ReceiveItemInfo(StoreContainer ItemInfo, bool IsLocked);
