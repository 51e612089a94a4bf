using Kiln;
using SkiaSharp;

namespace QuenMark.Utils;

/// <summary>Shows nothing itself. What is done to its color happens to all its graphics.</summary>
public class MultiGraphic : Graphic
{
    private readonly object _crossFade = new();

    public IReadOnlyList<Graphic> Graphics { get; init; } = [];

    public override SKColor Color
    {
        get => base.Color;
        set
        {
            base.Color = value;
            foreach (Graphic graphic in Graphics)
            {
                graphic.Color = value;
            }
        }
    }

    /// <summary>Sets the color at once and lets the tint follow, which multiplies it.</summary>
    public void CrossFadeColor(SKColor targetColor, float duration, bool ignoreTimeScale, bool useAlpha, bool useRGB)
    {
        Color = targetColor;
        Tween.KillAll(_crossFade);
        foreach (Graphic graphic in Graphics)
        {
            SKColor tint = (useRGB ? targetColor : graphic.Tint).WithAlpha((useAlpha ? targetColor : graphic.Tint).Alpha);
            graphic.TweenTo(Graphic.TweenableTint, tint, duration).WithId(_crossFade).IgnoresTimeScale = ignoreTimeScale;
        }
    }

    public void CrossFadeAlpha(float alpha, float duration, bool ignoreTimeScale) =>
        CrossFadeColor(Color.WithAlpha((byte)MathF.Round(alpha * 255)), duration, ignoreTimeScale, useAlpha: true, useRGB: false);
}
