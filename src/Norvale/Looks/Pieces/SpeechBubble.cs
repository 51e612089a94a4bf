using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>The guide looks over the upper edge and says something. What is added stands below the text.</summary>
public class SpeechBubble : Column
{
    /// <summary>How far the guide's middle lies above the edge, and how large he is.</summary>
    private const float GuideHeight = 62, GuideSize = 200, GuideX = 88;

    /// <summary>How far he reaches above the edge.</summary>
    public const float Headroom = GuideHeight + GuideSize / 2;

    private static readonly Art Bubble = BubbleArt.Make(GuideX + 0.6f * GuideSize);

    public SpeechBubble(string text, string guide = "guide")
    {
        (Padding, Spacing, FadesAsOne) = (new Insets(52, 52, 42, 48), 42, true);
        (Size, LeastSize) = (new Vector2(Theme.DialogWidth, Free), new Vector2(0, 152));
        Guide = new Picture(Assets.Icon(guide, GuideSize));
        Text = new Label(Texts.Speech, text);
        Add(
            new Node
            {
                Anchor = new Anchor(new Vector2(0, 1), Vector2.One),
                Children = { Guide },
            },
            new Picture(Bubble) { Anchor = Anchor.Fill },
            Text);
        (Guide.Anchor, Guide.Position) = (Anchor.Left, new Vector2(GuideX, GuideHeight));
    }

    public Picture Guide { get; }

    public Label Text { get; }
}
