/*
 * Shows one item in a reward cell; Setup overwrites the icon and amount the cell was built with,
 * so it must run each time the view gets another item.
 */
using System.Globalization;
using Norvale.Data;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Pools;

namespace Norvale.Screens;

/// <summary>An item and its amount, as dialogs with rewards show them.</summary>
public class PlayerItemView : UIItemBase
{
    private readonly RewardCell _cell = RewardCell.Tall("lamp", "");

    public PlayerItemView() => Add(_cell);

    public override Type GetPoolItemId() => GetType();

    public override void InitializePoolItem()
    {
    }

    public override void ReleasePoolItem()
    {
    }

    public void Setup(StoreContainer itemInfo)
    {
        _cell.Icon.Art = GameSettingsService.Get.PlayerItemsMap[itemInfo.Type].Icon;
        // The invariant culture keeps the number's form independent of the device's language.
        _cell.Amount.Text = itemInfo.Amount.ToString(CultureInfo.InvariantCulture);
    }
}
