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

    protected Picture ItemView { get; } = new();

    protected virtual AudioActionType ItemFlyAudio => AudioActionType.None;

    public override object GetKey() => _vfxType;

    public override void InitializePoolItem() => ItemView.Active = _flyFinishEffects.Active = false;

    public override void ReleasePoolItem() => Rotation = 0;

    /// <param name="startPosition">In the world.</param>
    /// <param name="endPosition">In the world.</param>
    /// <param name="startPositionMaxOffset">How far from there it may begin, so that several do not hide each other.</param>
    /// <param name="isSeenBefore">It is there before it leaves.</param>
    public virtual Tween Show(T item, Vector2 startPosition, Vector2 endPosition, float startPositionMaxOffset, bool isSeenBefore)
    {
        UpdateIconView(item);
        Vector2 start = startPosition + new Vector2(Random(startPositionMaxOffset), Random(startPositionMaxOffset));
        float seconds = MathF.Max(MinItemDuration, Vector2.Distance(start, endPosition) / ItemSpeed);
        WorldPosition = start;
        ItemView.Active = isSeenBefore;
        Tween flight = this.FlyAlong([start, FindMiddle(start, endPosition), endPosition], seconds, Ease.InQuad).WhenCompleted(() =>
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

    private static float Random(float most) => (Host.Current.Random.NextSingle() * 2 - 1) * most;

    /// <summary>Swings the middle of the way around its start, so that no two fly alike.</summary>
    private static Vector2 FindMiddle(Vector2 start, Vector2 end) =>
        start + Vector2.Transform((end - start) / 2, Matrix3x2.CreateRotation(Random(ItemMaxAngleOffset) * MathF.PI / 180));
}
