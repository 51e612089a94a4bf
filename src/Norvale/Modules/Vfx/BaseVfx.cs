using System.Numerics;
using QuenMark.Utils.Pool;

namespace Norvale.Modules;

/// <summary>An effect that comes from the pool and goes back when it is over.</summary>
public abstract class BaseVfx : BasePoolItem
{
    /// <summary>How long an icon that has arrived stays, so that its burst is seen. In seconds.</summary>
    public const float FlyFinishEffectVfxTime = 1;

    /// <summary>After this many seconds, the pool takes it back by itself, if asked to.</summary>
    public float LifeTime { get; init; }

    /// <summary>Where its flight ends by now, should the window change meanwhile.</summary>
    public Func<Vector2>? FindEnd { get; set; }
}
