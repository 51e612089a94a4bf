namespace Norvale.Dialogs;

/// <summary>Where a bundle is shown.</summary>
public enum ShopItemType
{
    /// <summary>In the list of the shop.</summary>
    ShopPanel = 0,

    /// <summary>In the dialog of an offer.</summary>
    ShopDialog = 1,
}
