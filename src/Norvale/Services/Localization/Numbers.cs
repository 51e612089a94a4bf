using System.Collections.Concurrent;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Norvale.Services.Localization;

/// <summary>Writes numbers and prices as a language does. One text of each language shows how: "$1,234.56".</summary>
public static partial class Numbers
{
    public const string ExampleKey = "Format.Price";

    private static readonly ConcurrentDictionary<string, NumberFormatInfo> Formats = [];

    /// <summary>That of the player's language.</summary>
    public static NumberFormatInfo Format => FormatOf(Example);

    private static string Example => Extensions.Localization.Localization.Instance.Controller.Get(ExampleKey);

    /// <summary>Thousands stand apart.</summary>
    public static string Write(int number) => Write(number, Example);

    public static string Write(int number, string example) => number.ToString("#,0", FormatOf(example));

    /// <param name="percent">100 is the whole. Two decimals are enough.</param>
    public static string WritePercent(float percent) =>
        Extensions.Localization.Localization.Instance.Controller.GetFormatted("Format.Percent", percent.ToString("0.##", Format));

    /// <summary>For prices like "4.99 $". What is written in another way stays as it is.</summary>
    public static string WritePrice(string price) => WritePrice(price, Example);

    public static string WritePrice(string price, string example)
    {
        Match parts = PriceParts.Match(price);
        if (!parts.Success)
        {
            return price;
        }
        decimal amount = decimal.Parse($"{parts.Groups[1]}.{parts.Groups[2]}", CultureInfo.InvariantCulture);
        string written = ExampleNumber.Replace(example, amount.ToString("#,0.00", FormatOf(example)));
        return parts.Groups[3].Value == "$" ? written : ExampleCurrency.Replace(written, parts.Groups[3].Value);
    }

    private static NumberFormatInfo FormatOf(string example) => Formats.GetOrAdd(example, static example =>
    {
        Match number = ExampleNumber.Match(example);
        return number.Success
            ? new NumberFormatInfo { NumberGroupSeparator = number.Groups[1].Value, NumberDecimalSeparator = number.Groups[2].Value }
            : NumberFormatInfo.InvariantInfo;
    });

    [GeneratedRegex(@"1(\D?)234(\D)56")]
    private static partial Regex ExampleNumber { get; }

    /// <summary>Where other countries have dollars too: "US$".</summary>
    [GeneratedRegex(@"[A-Z]*\$")]
    private static partial Regex ExampleCurrency { get; }

    [GeneratedRegex(@"^([0-9]{1,15})[.,]([0-9]{2})\s?(\p{Sc})$")]
    private static partial Regex PriceParts { get; }
}
