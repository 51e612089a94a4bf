using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Services.Audio;

namespace Norvale.Modules;

/// <summary>One icon on its way to a counter, where it bursts.</summary>
/// <typeparam name="T">The kinds of items that it can show.</typeparam>
public abstract class CollectItemsVfxGeneric<T> : BaseVfx where T : struct, Enum
{
    private const float ItemMaxAngleOffset = 20, MinItemDuration = 0.7f, ItemSpeed = 4, SecondSound = 0.2f;

    private static readonly ParticleSettings Burst = new()
    {
        Rate = null,
        BurstCount = 8,
        MaxParticles = 8,
        Lifetime = ParticleValue.Between(0.3f, 0.6f),
        Size = ParticleValue.Between(10, 22),
        Speed = ParticleValue.Between(90, 190),
        Rotation = ParticleValue.Between(0, 360),
        SizeOverLifetime = new Curve((0, 1), (1, 0)),
    };

    private readonly VfxType _vfxType;
    private readonly Particles _flyFinishEffects = new() { Art = Assets.Icon("star", 24), Settings = Burst, Size = new Vector2(40) };

    protected CollectItemsVfxGeneric(VfxType vfxType)
    {
        (_vfxType, Layer) = (vfxType, Layers.ItemFlights);
        Add(ItemView, _flyFinishEffects);
    }

    /// <summary>It turns along its path, as it sees that so far ahead, in fractions of the whole.</summary>
    public bool ChangeRotationOnPath { get; init; }

    public float ChangeRotationValue { get; init; } = 0.01f;

    protected Picture ItemView { get; } = new();

    protected virtual AudioActionType ItemFlyAudio => AudioActionType.None;

    public override object GetKey() => _vfxType;

    public override void InitializePoolItem() => ItemView.Active = _flyFinishEffects.Active = false;

    public override void ReleasePoolItem() => (Rotation, Scale) = (0, Vector2.One);

    /// <param name="startPosition">In the world.</param>
    /// <param name="endPosition">In the world.</param>
    /// <param name="startPositionMaxOffset">How far from there it may begin, so that several do not hide each other.</param>
    /// <param name="isSeenBefore">It is there before it leaves.</param>
    /// <param name="calculateItemDurationBySpeed">A long way takes longer than a short one.</param>
    public virtual Tween Show(
        T item, Vector2 startPosition, Vector2 endPosition, float startPositionMaxOffset, bool isSeenBefore, bool calculateItemDurationBySpeed = true)
    {
        UpdateIconView(item);
        Vector2 start = startPosition + new Vector2(FlightPath.Random(startPositionMaxOffset), FlightPath.Random(startPositionMaxOffset));
        float seconds = calculateItemDurationBySpeed ? MathF.Max(MinItemDuration, Vector2.Distance(start, endPosition) / ItemSpeed) : MinItemDuration;
        WorldPosition = start;
        ItemView.Active = isSeenBefore;
        Vector2[] path = FlightPath.Bend(start, endPosition, ItemMaxAngleOffset);
        Tween flight = this.FlyAlong(path, seconds, Ease.InQuad, ChangeRotationOnPath, ChangeRotationValue, FindEnd).WhenCompleted(() =>
        {
            (_flyFinishEffects.Active, ItemView.Active) = (true, false);
            OnCompletePath(item);
        });
        return new Sequence()
            .Then(() =>
            {
                (WorldPosition, ItemView.Active) = (start, true);
                AudioController.Instance.PlayAudioAction(ItemFlyAudio);
            })
            .Then(flight)
            .Interval(FlyFinishEffectVfxTime)
            .At(SecondSound * seconds, () => AudioController.Instance.PlayAudioAction(ItemFlyAudio));
    }

    protected virtual void OnCompletePath(T item)
    {
    }

    protected abstract void UpdateIconView(T item);
}

/// <summary>Shows each item as a picture.</summary>
public abstract class CollectItemsVfxSpriteGeneric<T>(VfxType vfxType) : CollectItemsVfxGeneric<T>(vfxType) where T : struct, Enum
{
    protected abstract Art? FindIcon(T item);

    protected override void UpdateIconView(T item) => ItemView.Art = FindIcon(item);
}

/// <summary>Shows each item as a picture that moves by itself.</summary>
public abstract class CollectItemsVfxAnimatorGeneric<T>(VfxType vfxType) : CollectItemsVfxGeneric<T>(vfxType) where T : struct, Enum
{
    /// <summary>Gives the picture the item's looks, and begins its movement.</summary>
    public required IReadOnlyDictionary<T, Func<Picture, Tween>> ItemAnimations { get; init; }

    public override void ReleasePoolItem()
    {
        ItemView.KillTweens();
        base.ReleasePoolItem();
    }

    protected override void UpdateIconView(T item)
    {
        ItemView.KillTweens();
        ItemAnimations[item](ItemView);
    }
}

/// <summary>Shows each item as a cloud of particles.</summary>
public abstract class CollectItemsVfxParticleSystemGeneric<T>(VfxType vfxType) : CollectItemsVfxGeneric<T>(vfxType) where T : struct, Enum
{
    private Particles? _activatedParticleSystem;

    public required IReadOnlyDictionary<T, Particles> ParticlesItemMap
    {
        get;
        init
        {
            field = value;
            foreach (Particles particles in value.Values)
            {
                particles.Active = false;
                ItemView.Add(particles);
            }
        }
    }

    public override void ReleasePoolItem()
    {
        StopCurrentParticleSystem();
        base.ReleasePoolItem();
    }

    protected override void UpdateIconView(T item)
    {
        Particles particles = ParticlesItemMap[item];
        if (particles != _activatedParticleSystem)
        {
            StopCurrentParticleSystem();
            (_activatedParticleSystem, particles.Active) = (particles, true);
        }
    }

    private void StopCurrentParticleSystem()
    {
        _activatedParticleSystem?.Active = false;
        _activatedParticleSystem = null;
    }
}
