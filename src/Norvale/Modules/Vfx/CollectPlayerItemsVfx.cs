using Norvale.Data;
using Norvale.Services.Audio;

namespace Norvale.Modules;

/// <summary>A coin, a hint or a mile on its way to its counter.</summary>
public sealed class CollectPlayerItemsVfx : CollectItemsVfxGeneric<PlayerItem>
{
    public CollectPlayerItemsVfx() : base(VfxType.CollectItems) => InitPoolSize = 5;

    protected override void UpdateIconView(PlayerItem item) => ItemView.Art = GameSettingsService.Get.PlayerItemsMap[item].Icon;

    protected override void OnCompletePath(PlayerItem item)
    {
        if (item == PlayerItem.Coins)
        {
            AudioController.Instance.PlayAudioAction(AudioActionType.CoinsFlyClick);
        }
    }
}
