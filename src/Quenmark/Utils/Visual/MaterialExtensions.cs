using Kiln;

namespace QuenMark.Utils;

/// <summary>Lets effects on pictures come and go.</summary>
public static class MaterialExtensions
{
    public const float DefaultGrayscaleAnimationDuration = 0.3f;

    public static ValueTween<float> DoGrayscale(this Picture picture, float endValue, float duration = DefaultGrayscaleAnimationDuration) =>
        picture.TweenTo(Picture.TweenableGrayscale, endValue, duration);

    /// <param name="softCopy">The blurred picture that lies over the sharp one.</param>
    public static ValueTween<float> DoBlur(this Picture softCopy, float endValue, float duration) => softCopy.FadeTo(endValue, duration);

    /// <summary>Makes an effect fainter or stronger; its colors stay.</summary>
    public static ValueTween<float> DoColorTint(this Node effect, float endValue, float duration, bool fromZeroAlpha = false)
    {
        ValueTween<float> tint = effect.FadeTo(endValue, duration);
        return fromZeroAlpha ? tint.From(0) : tint;
    }
}
