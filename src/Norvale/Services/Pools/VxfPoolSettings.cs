/*
 * Configures the pool of effects with factories and a filter that accepts anything derived from
 * BaseVfx.
 */
using Norvale.Modules;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

public sealed class VxfPoolSettings : BasePoolSettings
{
    /// <summary>
    /// Each factory builds a new effect when called, so creating these settings creates no effects.
    /// Each one must return a pool item.
    /// </summary>
    public VxfPoolSettings() => Items =
    [
        static () => new GameCharacterFlyVfx(),
        static () => new GameCharacterAcceptVfx(),
        static () => new GameHintLightingVfx(),
        static () => new GameHintFingerVfx(),
        static () => new CollectPlayerItemsVfx(),
        static () => new CollectRewardCountersVfx(),
        static () => new CollectSimpleEventsElementsVfx(),
        static () => new GameHintPlaneVfx(),
        static () => new GameHintParachuteVfx(),
    ];

    public override bool AssetFilter(BasePoolItem asset) => asset is BaseVfx;
}
