using Kiln;
using Norvale.Data;
using Norvale.Services.Audio;

namespace Norvale.Modules;

/// <summary>A coin, a hint or a mile on its way to its counter.</summary>
public sealed class CollectPlayerItemsVfx : CollectItemsVfxSpriteGeneric<PlayerItem>
{
    public CollectPlayerItemsVfx() : base(VfxType.CollectItems) => InitPoolSize = 5;

    protected override Art FindIcon(PlayerItem item) => GameSettingsService.Get.PlayerItemsMap[item].Icon;

    protected override void OnCompletePath(PlayerItem item)
    {
        if (item == PlayerItem.Coins)
        {
            AudioController.Instance.PlayAudioAction(AudioActionType.CoinsFlyClick);
        }
    }
}

/// <summary>The same with pictures that move by themselves.</summary>
public sealed class CollectAnimatedPlayerItemsVfx() : CollectItemsVfxAnimatorGeneric<PlayerItem>(VfxType.CollectItems);

/// <summary>The same with particles.</summary>
public sealed class CollectParticleSystemPlayerItemsVfx() : CollectItemsVfxParticleSystemGeneric<PlayerItem>(VfxType.CollectItems);
