using Kiln;
using Norvale.Modules;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

/// <summary>Lends effects by their <see cref="VfxType"/>.</summary>
public sealed class VfxPool : BaseEntityPool<VfxPool, BaseVfx, VxfPoolSettings>
{
    /// <param name="parent">Where it shows.</param>
    /// <param name="autoRelease">The pool takes it back when its time is over. Whoever else does that too, returns it twice.</param>
    public BaseVfx? GetPoolItem(object key, Node? parent, bool autoRelease)
    {
        BaseVfx? effect = GetPoolItem(key, parent);
        if (effect is not null && autoRelease)
        {
            Tween.DelayedCall(effect.LifeTime, () => ReleasePoolItem(effect));
        }
        return effect;
    }
}

public sealed class VxfPoolSettings : BasePoolSettings
{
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
