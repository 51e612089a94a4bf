using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>The game's kinds of buttons, each in its size. Set <see cref="Node.Size"/> to make one narrower.</summary>
public static class Buttons
{
    public const float WideHeight = 104;

    /// <summary>What the player most likely wants. One on a screen.</summary>
    public static PushButton Main(string text, string? icon = null) => new(Tone.Coral, new Vector2(Theme.ContentWidth, 132), Theme.LargeRadius, 10)
    {
        Content = { Spacing = 10 },
        Icon = icon is null ? null : new Picture(Assets.Icon(icon, 60, Theme.White)),
        Caption = new Label(Texts.Main, text),
    };

    public static PushButton Wide(string text, Tone? tone = null, string? icon = null) =>
        new(tone ?? Tone.Coral, new Vector2(Theme.ContentWidth, WideHeight), Theme.WideRadius, 8)
        {
            Content = { Spacing = 12 },
            Icon = icon is null ? null : new Picture(Assets.Icon(icon, 56)),
            Caption = new Label(Texts.Row, text),
        };

    public static PushButton Refusal(string text) => Wide(text, Tone.Paper);

    /// <summary>Two answers side by side; the better one stands on the right.</summary>
    public static Row Pair(PushButton left, PushButton right)
    {
        left.Size = right.Size = new Vector2((Theme.ContentWidth - 24) / 2, WideHeight);
        return new Row { Spacing = 24, Children = { left, right } };
    }

    public static PushButton Price(string text, Tone? tone = null, string? icon = null) => new(tone ?? Tone.Sea, new Vector2(164, 72), Theme.SmallRadius, 6)
    {
        Content = { Spacing = 6, Padding = new Insets(10, 4) },
        Icon = icon is null ? null : new Picture(Assets.Icon(icon, 38)),
        Caption = new Label(Texts.Small, text),
    };

    /// <summary>The price of a whole offer.</summary>
    public static PushButton LargePrice(string text, Tone? tone = null) => new(tone ?? Tone.Sea, new Vector2(188, 80), Theme.CardRadius, 8)
    {
        Caption = new Label(Texts.Row, text),
    };

    /// <summary>A small square one with a glyph: back, settings, information.</summary>
    public static PushButton Small(string icon, float size = 72) => Square(icon, size, Theme.SmallRadius, size * 0.6f);

    public static PushButton Close(float size = 64) => Square("close", size, Theme.SmallRadius, size / 2);

    /// <summary>A card that leads to a feature.</summary>
    public static PushButton Card(string icon, float size = 96) => Square(icon, size, size > 96 ? Theme.WideRadius : Theme.CardRadius, size * 0.7f);

    public static PushButton Round(string icon, float size = 96) => Square(icon, size, null, size * 0.56f);

    private static PushButton Square(string icon, float size, float? radius, float iconSize) =>
        new(Tone.Paper, new Vector2(size), radius, 6) { Content = { Padding = default }, Icon = new Picture(Assets.Icon(icon, iconSize)) };
}
