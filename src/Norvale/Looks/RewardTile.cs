/*
 * Shows one reward step whose whole look follows from its state. The constructor builds the water,
 * the rewards and the tick once; the State setter then swaps the plate, switches water and tick on
 * or off, and recolors the amounts. Progress only moves the water level.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

public enum RewardTileState
{
    Locked,

    /// <summary>The one that the player is working for.</summary>
    Current,
    Received,
}

/// <summary>One step in a chain of rewards.</summary>
public class RewardTile : Picture
{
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

    private static readonly Art Received = Plates.Raised(Tone.Sea with { Light = SKColor.Empty }, Theme.InsetRadius, 6, Shadows.Small);
    private static readonly Art LastPlate = new PlateArt
    {
        Top = Theme.Rgb(0xFFF0CB),
        FrameColor = Theme.Rgb(0xFFD978),
        FrameWidth = 5,
        Radius = Theme.InsetRadius,
    };

    /// <summary>
    /// Radius 15 is the tile's 20 less the frame's 5, so the water's corners run along the inside
    /// of the frame.
    /// </summary>
    private static readonly Art Water = Plates.Flat(Theme.Rgb(0xC9ECE6), 15);

    /// <summary>
    /// Its offsets leave 5 at the sides and top for the frame, and 11 at the bottom for the frame
    /// and the 6 high edge.
    /// </summary>
    private readonly Picture _progress = new(Water) { Anchor = Anchor.Fill, FillFrom = FillFrom.Bottom, Fill = 0 };
    private readonly Picture _tick = new(Assets.Icon("tick", 44)) { Anchor = Anchor.TopRight, Position = new Vector2(-14, -14), Active = false };
    private readonly Row _rewards = new() { Anchor = Anchor.Fill };
    private readonly bool _isLast;

    /// <param name="isLast">The great prize at the end; its tile is wider.</param>
    public RewardTile(bool isLast, params ReadOnlySpan<(string Icon, string Amount)> rewards)
    {
        _isLast = isLast;
        Size = new Vector2(isLast ? 382 : 106, 120);
        (_progress.LowerLeftOffset, _progress.UpperRightOffset) = (new Vector2(5, 11), new Vector2(-5));
        _rewards.Spacing = isLast ? 44 : 6;
        // Two or more rewards on a 106 wide tile get 42 icons and smaller text; a single one, or
        // any on the 382 wide last tile, keeps 60.
        bool isCrowded = rewards.Length > 1 && !isLast;
        foreach ((string icon, string amount) in rewards)
        {
            Label label = new(isCrowded ? Texts.Chip : Texts.Small, amount);
            _rewards.Add(new Column { Spacing = 4, Children = { new Picture(Assets.Icon(icon, isCrowded ? 42 : 60)), label } });
        }
        Add(_progress, _rewards, _tick);
        // Must come after the rewards are added and _isLast is set, because the setter reads both.
        State = RewardTileState.Locked;
    }

    public RewardTileState State
    {
        get;
        set
        {
            field = value;
            Art = value switch
            {
                RewardTileState.Current => Frame,
                RewardTileState.Received => Received,
                _ => _isLast ? LastPlate : Plates.Inset,
            };
            _tick.Active = value == RewardTileState.Received;
            _progress.Active = value == RewardTileState.Current;
            // Frame and Received have a 6 high edge below the face, so the rewards keep clear of
            // it; the locked plates have none.
            _rewards.LowerLeftOffset = new Vector2(0, value == RewardTileState.Locked ? 0 : 6);
            foreach (Label amount in _rewards.FindAll<Label>(includeInactive: true))
            {
                amount.Color = value == RewardTileState.Received ? Theme.White : Theme.TileAmount;
            }
        }
    }

    /// <summary>How far the player has come towards it, from 0 to 1.</summary>
    public float Progress
    {
        // Kept while the water is hidden: 0.25 set on a locked tile shows once it becomes Current.
        get => _progress.Fill;
        set => _progress.Fill = value;
    }
}
