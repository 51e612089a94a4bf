using QuenMark.Utils;

namespace Norvale.RemoteConfig;

/// <summary>A rule for a field of configuration, or for each entry of one.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public abstract class ConfigRuleAttribute : Attribute
{
    /// <summary>Null when there is none.</summary>
    internal abstract string? FindProblem(object? value, bool isRequired);
}

/// <summary>A text that <see cref="StringExtensions.ToColor"/> must be able to read.</summary>
public sealed class ColorTextAttribute : ConfigRuleAttribute
{
    internal override string? FindProblem(object? value, bool isRequired) =>
        value is string { Length: > 0 } text ? text.IsColor() ? null : $"'{text}' is no color."
        : isRequired ? "'' is no color." : null;
}

/// <summary>A number of days that is added to a date.</summary>
public sealed class DaysAttribute : ConfigRuleAttribute
{
    internal override string? FindProblem(object? value, bool isRequired) =>
        value is < -ConfigRules.MostDays or > ConfigRules.MostDays ? $"{value} days are too many." : null;
}

/// <summary>A number of coins, or a text like "1.99 $". Below zero, it would pay the player.</summary>
public sealed class PriceAttribute : ConfigRuleAttribute
{
    internal override string? FindProblem(object? value, bool isRequired) =>
        value is < 0 or > ConfigRules.MostItems || value is string text && text.TrimStart().StartsWith('-') ? $"{value} is no price." : null;
}
