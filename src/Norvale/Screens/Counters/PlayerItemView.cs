using System.Globalization;
using Norvale.Data;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Pools;

namespace Norvale.Screens;

/// <summary>An item and its amount, as dialogs with rewards show them.</summary>
public class PlayerItemView : UIItemBase
{
    public override void ReleasePoolItem() => this.DestroyChildren();

    /// <param name="itemInfo">What it shows.</param>
    /// <param name="rewardsCount">How many stand side by side.</param>
    public void Setup(StoreContainer itemInfo, int rewardsCount)
    {
        string icon = GameSettingsService.Get.PlayerItemsMap[itemInfo.Type].IconName;
        RewardCell cell = RewardCell.OneOf(rewardsCount, icon, itemInfo.Amount.ToString(CultureInfo.InvariantCulture));
        Size = cell.Size;
        Add(cell);
    }
}
