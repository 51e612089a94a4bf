using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>One step in a chain of rewards: locked at first, then in a frame that fills, and ticked off in the end.</summary>
public class RewardTile : Picture
{
    public static readonly Vector2 TileSize = new(106, 120);

    private static readonly Art Frame = new PlateArt
    {
        Top = Theme.PaperLight,
        FrameColor = Theme.Coral,
        FrameWidth = 5,
        EdgeColor = Theme.CoralEdge,
        EdgeHeight = 6,
        Radius = Theme.InsetRadius,
        Shadow = Shadows.Normal,
    };

    private static readonly Art ReceivedPlate = Plates.Raised(Tone.Sea with { Light = SkiaSharp.SKColor.Empty }, Theme.InsetRadius, 6, Shadows.Small);
    private static readonly Art LastPlate = new PlateArt
    {
        Top = Theme.Rgb(0xFFF0CB),
        FrameColor = Theme.Rgb(0xFFD978),
        FrameWidth = 5,
        Radius = Theme.InsetRadius,
    };

    private static readonly Art Water = Plates.Flat(Theme.Water, 15);

    /// <param name="isLast">The great prize at the end; its tile is as wide as three.</param>
    public RewardTile(bool isLast) : base(isLast ? LastPlate : Plates.Inset)
    {
        IsLast = isLast;
        Size = isLast ? TileSize with { X = 382 } : TileSize;
        InProgress.Add(ProgressFill);
        Add(InProgress, Received, Rewards, ReceivedMark);
    }

    protected bool IsLast { get; }

    /// <summary>The look while the player works for it.</summary>
    protected Picture InProgress { get; } = new(Frame) { Anchor = Anchor.Fill };

    /// <summary>How far the player has come towards it.</summary>
    protected Picture ProgressFill { get; } = new(Water)
    {
        Anchor = Anchor.Fill,
        LowerLeftOffset = new Vector2(5, 11),
        UpperRightOffset = new Vector2(-5),
        FillFrom = FillFrom.Bottom,
    };

    protected Picture Received { get; } = new(ReceivedPlate) { Anchor = Anchor.Fill };

    protected Picture ReceivedMark { get; } = new(Assets.Icon("tick", 44)) { Anchor = Anchor.TopRight, Position = new Vector2(-14, -14) };

    protected Row Rewards { get; } = new() { Anchor = Anchor.Fill, LowerLeftOffset = new Vector2(0, 4) };
}
