using Kiln;

namespace Norvale.Screens;

/// <summary>One picture, with its soft copy above it.</summary>
public sealed class ChapterBackgroundImageView : Node
{
    private Tween? _blurAnimation;

    public ChapterBackgroundImageView()
    {
        Anchor = Anchor.Fill;
        Add(Background, BluredBackground);
    }

    public Picture Background { get; } = new() { Anchor = Anchor.Fill };

    /// <summary>How much of it shows is how blurred the scenery is.</summary>
    public Picture BluredBackground { get; } = new() { Anchor = Anchor.Fill, Alpha = 0 };

    public void SetupView(Art? sprite, Art? blured)
    {
        Background.Art = sprite;
        BluredBackground.Art = blured;
        BluredBackground.Alpha = 0;
    }

    public void SetBlur(float intensity) => BluredBackground.Alpha = intensity;

    public Tween PlayBlurAnimation(float intensity, float duration)
    {
        _blurAnimation?.Kill();
        return _blurAnimation = BluredBackground.FadeTo(intensity, duration);
    }
}
