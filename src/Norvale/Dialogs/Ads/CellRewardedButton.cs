/*
 * Lays a transparent ad button with a video icon and a coloured frame over a crossword cell. A
 * press raises EventClick, lets the base class handle the click and is then tracked; the outcome
 * of the ad comes back through RewardCallbackOnClick. The button opens no letter itself: whoever
 * listens to OnAfterSuccessReward does that.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Screens;
using Norvale.Services.Ads;
using Norvale.Services.Analytics;
using Norvale.Tutorials;
using SkiaSharp;

namespace Norvale.Dialogs.Reward;

/// <summary>Covers a closed cell of the crossword. Watching an ad reveals the letter.</summary>
public sealed class CellRewardedButton : RewardedButton, IEventClick
{
    private const float IconShare = 0.6f, FrameMargin = 4;

    /// <summary>
    /// Reaches 4 units beyond the cell on each side, since the offsets push its corners outwards.
    /// </summary>
    private readonly Picture _highlightImage = new(Plates.LastWordFrame)
    {
        Anchor = Anchor.Fill,
        LowerLeftOffset = new Vector2(-FrameMargin),
        UpperRightOffset = new Vector2(FrameMargin),
    };

    public CellRewardedButton() : base(Placement.RewardedHintInCell, Tone.Paper, new Vector2(CrosswordCharacterController.OriginalSize), null, 0)
    {
        (Anchor, LowerLeftOffset, UpperRightOffset) = (Anchor.Fill, Vector2.Zero, Vector2.Zero);
        // Centres the icon: a share of 0.6 leaves 0.4, so the margin is 0.2 and the icon spans 0.2
        // to 0.8 of each side.
        Vector2 margin = new((1 - IconShare) / 2);
        Icon = new Picture(Assets.Icon("video")) { Anchor = new Anchor(margin, Vector2.One - margin) };
        Content.Padding = default;
        Add(_highlightImage);
        // Puts the frame behind its siblings, though it was added last.
        _highlightImage.SiblingIndex = 0;
        SimpleHandPointer = SimpleHandPointer.On(this, Vector2.Zero);
    }

    public event Action? EventClick;

    /// <summary>The ad was watched to its end: the cell may open.</summary>
    public event Action? OnAfterSuccessReward;

    public SimpleHandPointer SimpleHandPointer { get; }

    /// <summary>The cell shows through.</summary>
    protected override Art? CurrentFace => null;

    protected override bool HearsOnlyOwnAds => true;

    public override void RewardCallbackOnClick(bool isSuccess, bool isRewarded)
    {
        // Both are required, so an ad that fails or earns no reward leaves the cell closed.
        if (isSuccess && isRewarded)
        {
            OnAfterSuccessReward?.Invoke();
        }
    }

    /// <summary>While hidden, it cannot be pressed either.</summary>
    public void SwitchView(bool enable) => (Front.Active, _highlightImage.Active, TakesInput) = (enable, enable, enable ? null : false);

    public void UpdateHighlightColor(SKColor color) => _highlightImage.Color = color;

    protected override void OnRewardedClick()
    {
        // Listeners hear of the press before the base class acts on it.
        EventClick?.Invoke();
        base.OnRewardedClick();
        AnalyticsController.Instance.TrackOnRewardCellClick(ScreensHelper.GetScreen<GameScreenController>(AppScreenType.Game)!.CrosswordController);
    }

    /// <summary>
    /// Left empty so that nothing is painted over the cell.
    /// </summary>
    protected override void Draw(Pen pen)
    {
    }
}
