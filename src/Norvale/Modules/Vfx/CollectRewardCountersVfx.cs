using System.Globalization;
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Looks;

namespace Norvale.Modules;

/// <summary>"+5" beside an icon: tells what was received before it flies away.</summary>
public sealed class CollectRewardCountersVfx : BaseVfx
{
    private const float IconSize = 48;

    private static readonly TextStyle OnPlate = Texts.Row with { Color = Theme.White };
    private static readonly TextStyle OnScenery = OnPlate with { OutlineColor = Theme.Ink, OutlineWidth = 5 };

    private readonly Pill _pill = Pills.Points("coin", "");

    public CollectRewardCountersVfx()
    {
        (LifeTime, Layer) = (5, Layers.ItemFlights);
        (_pill.Icon!.Size, _pill.Icon.Fit) = (new Vector2(IconSize), PictureFit.Inside);
        Add(_pill);
    }

    /// <summary>Upwards, unless a caller says otherwise.</summary>
    public Vector2 DefaultShowDirection { get; init; } = Vector2.UnitY;

    public CollectRewardCountersAnimationInfo DefaultAnimationInfo { get; init; } = new();

    /// <summary>Lets what lies below be seen: no plate, only a rim around the count. Until it goes back to the pool.</summary>
    public bool IsPlain
    {
        set
        {
            _pill.Face.Active = !value;
            _pill.Caption.Style = value ? OnScenery : OnPlate;
        }
    }

    public override object GetKey() => typeof(CollectRewardCountersVfx);

    public override void InitializePoolItem() => Alpha = 0;

    public override void ReleasePoolItem() => (Scale, IsPlain) = (Vector2.One, false);

    public Sequence Show(PlayerItem item, Vector2 startPosition, int count, CollectRewardCountersAnimationInfo? times = null) =>
        Show(item, startPosition, count, DefaultShowDirection, times);

    public Sequence Show(PlayerItem item, Vector2 startPosition, int count, Vector2 showDirection, CollectRewardCountersAnimationInfo? times = null) =>
        Show(GameSettingsService.Get.PlayerItemsMap[item].Icon, startPosition, showDirection, count, times);

    /// <param name="itemIcon">Beside the count.</param>
    /// <param name="startPosition">In the world.</param>
    /// <param name="showDirection">Where it moves while it appears, and again while it goes.</param>
    /// <param name="count">How many were received.</param>
    public Sequence Show(Art itemIcon, Vector2 startPosition, Vector2 showDirection, int count, CollectRewardCountersAnimationInfo? times = null)
    {
        times ??= DefaultAnimationInfo;
        _pill.Icon!.Art = itemIcon;
        _pill.Caption.Text = string.Create(CultureInfo.InvariantCulture, $"+{count}");
        (WorldPosition, Alpha) = (startPosition, 0);
        return new Sequence()
            .Interval(times.ShowPauseTime)
            .Then(this.FlyTo(startPosition + showDirection * times.ShowOffset, times.ShowDuration))
            .With(this.FadeTo(1, times.ShowDuration))
            .Interval(times.HidePauseTime)
            .Then(this.FlyTo(startPosition + showDirection * times.HideOffset, times.HideDuration))
            .With(this.FadeTo(0, times.HideDuration));
    }
}
