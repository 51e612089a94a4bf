using Kiln;

namespace Norvale.Looks;

/// <summary>Small things to read that hang on other things, or stand on the scenery.</summary>
public static class Pills
{
    /// <summary>Hangs over the lower edge of a card: a price, a time, a progress.</summary>
    public static Pill Chip(string text, string? icon = null) => new(Plates.InkPill, Texts.Chip, text, 32, 13, icon, 26);

    /// <summary>With a timer.</summary>
    public static Pill Chip(Label caption) => new(Plates.InkPill, caption, 32, 13);

    public static Pill FreeChip(string text) => new(Plates.SeaPill, Texts.Chip, text, 32, 13);

    /// <summary>What is special about a row: "+15%".</summary>
    public static Pill Tag(string text) => new(Plates.SunPill, Texts.Chip with { Color = Theme.Ink }, text, 34, 13);

    /// <summary>How many there are, on the upper right corner of a card.</summary>
    public static Pill Count(string text) => new(Plates.CountBadge, Texts.Chip, text, 38, 12);

    /// <summary>The same for gifts, on large buttons.</summary>
    public static Pill Gift(string text) => new(Plates.GiftBadge, Texts.Small, text, 54, 16);

    /// <summary>Text that stands directly on scenery.</summary>
    public static Pill Glass(string text) => new(Plates.Glass, Texts.Small with { Color = Theme.White }, text, 48, 20);

    public static Pill Timer(string text) => new(Plates.InkPill, Texts.Small with { Color = Theme.White, HasEvenDigits = true }, text, 52, 26, "clock", 38);

    /// <summary>Rises from an opened cell: "+1".</summary>
    public static Pill Points(string icon, string text) => new(Plates.InkPill, Texts.Row with { Color = Theme.White }, text, 56, 22, icon, 48);

    /// <summary>Long ones take two lines, in letters of the same size.</summary>
    public static Pill Toast(string text, string icon = "info")
    {
        Label caption = new(Texts.Small with { Color = Theme.Paper, ShrinksTo = 1 }, text) { MaxWidth = 560 };
        return new Pill(Plates.Toast, caption, 76, 32, icon, 48) { Padding = new Insets(32, 12) };
    }
}
