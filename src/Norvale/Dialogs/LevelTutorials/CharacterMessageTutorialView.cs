/*
 * Holds a speech bubble pinned by its bottom edge, which drops into place while it fades in. It
 * leaves the pool hidden, so text given to SetMessage is not seen until PlayMessageAnimation runs.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Services.Pools;

namespace Norvale.Dialogs;

/// <summary>The guide and what he says. Long messages grow upwards, away from the wheel.</summary>
public sealed class CharacterMessageTutorialView : UIItemBase
{
    /// <summary>
    /// The bubble starts MessageRise above its resting place, at 33 + 80 = 113, and comes down to
    /// 33 in half a second.
    /// </summary>
    private const float Height = 218, BubbleBottom = 33, MessageTime = 0.5f, MessageRise = 80;

    private static readonly Vector2 DefaultBubbleRectAnchorPos = new(0, BubbleBottom);

    private readonly SpeechBubble _bubbleRect = new("")
    {
        Anchor = Anchor.Bottom,
        Pivot = new Vector2(0.5f, 0),
        Position = DefaultBubbleRectAnchorPos,
    };

    public CharacterMessageTutorialView()
    {
        Size = new Vector2(Theme.DialogWidth, Height);
        Add(_bubbleRect);
    }

    public override void InitializePoolItem() => HideMessage();

    /// <summary>
    /// A tween left running would go on moving the bubble after its return to the pool.
    /// </summary>
    public override void ReleasePoolItem() => _bubbleRect.KillTweens();

    public void SetMessage(string text) => _bubbleRect.Text.Text = text;

    public void HideMessage() => _bubbleRect.Alpha = 0;

    /// <summary>Drops into place.</summary>
    public Tween PlayMessageAnimation() => new Sequence()
        .Then(_bubbleRect.MoveTo(DefaultBubbleRectAnchorPos, MessageTime).WhenStarted(() => _bubbleRect.Position = DefaultBubbleRectAnchorPos + new Vector2(0, MessageRise)))
        .With(_bubbleRect.FadeTo(1, MessageTime).WhenStarted(HideMessage));
}
