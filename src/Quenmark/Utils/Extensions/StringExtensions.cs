using System.Globalization;
using System.Text;
using SkiaSharp;

namespace QuenMark.Utils;

public static class StringExtensions
{
    /// <summary>From <c>HardLevel</c> to <c>hard_level</c>.</summary>
    /// <param name="separateAllUpChars">Also between capitals: <c>ABTest</c> becomes <c>a_b_test</c> instead of <c>abtest</c>.</param>
    public static string ToLower(this string? text, string separator, bool separateAllUpChars = false)
    {
        StringBuilder result = new();
        for (int i = 0; i < text?.Length; i++)
        {
            if (i > 0 && char.IsUpper(text[i]) && (separateAllUpChars || char.IsLower(text[i - 1])))
            {
                result.Append(separator);
            }
            result.Append(text[i]);
        }
        return result.ToString().ToLowerInvariant();
    }

    /// <summary>Reads <c>#RRGGBB</c> or <c>#RRGGBBAA</c>, also without the sign. A shorter number counts as one with zeros before it.</summary>
    public static SKColor ToColor(this string text) =>
        TryReadColor(text, out uint color)
            ? new SKColor((byte)(color >> 24), (byte)(color >> 16), (byte)(color >> 8), (byte)color)
            : throw new FormatException($"{text} is no color.");

    /// <summary>The same: colors have four bytes here.</summary>
    public static SKColor ToColor32(this string text) => text.ToColor();

    /// <summary>Whether <see cref="ToColor"/> can read it.</summary>
    public static bool IsColor(this string text) => TryReadColor(text, out _);

    public static string GetFirstCharacters(this string text, int count) => text[..Math.Min(count, text.Length)];

    private static bool TryReadColor(string text, out uint rgba)
    {
        ReadOnlySpan<char> digits = text.StartsWith('#') ? text.AsSpan(1) : text;
        bool isColor = uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out rgba) && digits.Length <= 8;
        if (digits.Length == 6)
        {
            rgba = rgba << 8 | 0xFF;
        }
        return isColor;
    }
}
