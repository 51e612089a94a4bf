using SkiaSharp;

namespace Kiln;

public static class Colors
{
    extension(SKColor color)
    {
        /// <summary>Each channel multiplied; white changes nothing.</summary>
        public SKColor Times(SKColor other) => other == SKColors.White
            ? color
            : Make(color, other, static (a, b, _) => a * b / 255f, 0);

        /// <summary>The color on the way to another one, from 0 to 1.</summary>
        public SKColor Mix(SKColor other, float part) => Make(color, other, float.Lerp, part);

        /// <summary>As solid as that, from 0 to 1.</summary>
        public SKColor Fade(float alpha) => color.WithAlpha((byte)(color.Alpha * Math.Clamp(alpha, 0, 1) + 0.5f));
    }

    private static SKColor Make(SKColor a, SKColor b, Func<float, float, float, float> channel, float part)
    {
        return new SKColor(Whole(a.Red, b.Red), Whole(a.Green, b.Green), Whole(a.Blue, b.Blue), Whole(a.Alpha, b.Alpha));

        byte Whole(byte one, byte other) => (byte)Math.Clamp(channel(one, other, part) + 0.5f, 0, 255);
    }
}
