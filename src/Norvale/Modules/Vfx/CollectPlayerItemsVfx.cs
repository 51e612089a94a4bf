using Kiln;
using Norvale.Data;
using Norvale.Services.Audio;

namespace Norvale.Modules;

/// <summary>A coin, a hint or a mile on its way to its counter.</summary>
public sealed class CollectPlayerItemsVfx : CollectItemsVfxSpriteGeneric<PlayerItem>
{
    public CollectPlayerItemsVfx() : base(VfxType.CollectItems) => InitPoolSize = 5;

    /// <summary>Seen around coins alone.</summary>
    public IReadOnlyList<Node> CoinsOnlyEffects
    {
        get;
        init
        {
            field = value;
            ItemView.Add([.. value]);
        }
    } = [];

    public bool DisableCoinsSound { get; init; }

    protected override void UpdateIconView(PlayerItem item)
    {
        foreach (Node effect in CoinsOnlyEffects)
        {
            effect.Active = item == PlayerItem.Coins;
        }
        base.UpdateIconView(item);
    }

    protected override Art FindIcon(PlayerItem item) => GameSettingsService.Get.PlayerItemsMap[item].Icon;

    protected override void OnCompletePath(PlayerItem item)
    {
        if (item == PlayerItem.Coins && !DisableCoinsSound)
        {
            AudioController.Instance.PlayAudioAction(AudioActionType.CoinsFlyClick);
        }
    }
}

/// <summary>The same with pictures that move by themselves.</summary>
public sealed class CollectAnimatedPlayerItemsVfx() : CollectItemsVfxAnimatorGeneric<PlayerItem>(VfxType.CollectItems);

/// <summary>The same with particles.</summary>
public sealed class CollectParticleSystemPlayerItemsVfx() : CollectItemsVfxParticleSystemGeneric<PlayerItem>(VfxType.CollectItems);
