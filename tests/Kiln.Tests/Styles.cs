/*
 * Loads one bold typeface and builds the shared styles on it; the fields must keep their order,
 * because static initializers run from top to bottom and later ones use earlier ones.
 */
using SkiaSharp;

namespace Kiln.Tests;

/// <summary>How the tests write.</summary>
internal static class Styles
{
    private static readonly SKTypeface Bold = FontPackage.Load(Path.Combine(AppContext.BaseDirectory, "assets", "Inter.dll"), "Inter-Bold.ttf");

    public static readonly TextStyle Small = new(Bold, 28, SKColors.White);
    public static readonly TextStyle Title = new(Bold, 44, SKColors.White);

    /// <summary>Breaks into lines before it shrinks.</summary>
    public static readonly TextStyle Body = Small with { ShrinksTo = 1, LineHeight = 40 / 28f };
}
