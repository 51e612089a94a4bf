/*
 * Goes through a condition from left to right and builds a new one with values in place of the
 * attributes. Numbers and bools are put in as they are, but the comparison of a text attribute is
 * found by GetComparison and decided by ProcessStringAttribute. The text between the replaced
 * pieces is copied unchanged. The result is valid only if something was replaced and no square
 * bracket is left.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Quenmark.UserSegmentation.Attribution;
using Quenmark.UserSegmentation.Logging;

namespace Quenmark.UserSegmentation.Conditions;

/// <summary>
/// Puts the current values into a condition. The parser knows no texts, so the whole comparison of a text attribute becomes
/// <c>true</c> or <c>false</c>.
/// </summary>
public sealed partial class RawConditionCreator(IAttributeCalculator attributeCalculator)
{
    private const string EmptyText = "string.empty";

    public RawConditionResult Create(string condition, IExpressionLogBuilder logBuilder)
    {
        if (string.IsNullOrWhiteSpace(condition))
        {
            throw new ArgumentException("Condition cannot be null or empty or blank", nameof(condition));
        }
        logBuilder.LogProcessCondition(condition);
        // Takes the blanks out of text values too. StringAttribute.GetValue does the same to its
        // side, so "New York" is compared as "NewYork" on both.
        condition = condition.Replace(" ", "");
        StringBuilder raw = new();
        // End of the part of the condition that is already copied or replaced. It only grows, and
        // the checks in the loop depend on it.
        int done = 0;
        foreach (ValueMatch match in AttributePattern().EnumerateMatches(condition))
        {
            Range place = match.Index..(match.Index + match.Length);
            string name = condition[place];
            string value = AttributeToString(attributeCalculator.CalculateAttribute(name, out bool isText));
            if (isText)
            {
                // Widens the place from the attribute to its whole comparison, so that the
                // operator and the other side are replaced with it.
                place = GetComparison(condition, place);
                value = ProcessStringAttribute(condition.AsSpan(place), name, value) ? "true" : "false";
            }
            logBuilder.LogAttributeValue(name, value);
            if (place.End.Value <= done)
            {
                continue; // it stands in a comparison that is decided
            }
            // The comparison reaches back over a value already put in. In "[coins]==[country]",
            // where only country is a text, done is 7 after coins, but the comparison of country
            // starts at 0.
            if (place.Start.Value < done)
            {
                return RawConditionResult.Invalid();
            }
            raw.Append(condition, done, place.Start.Value - done).Append(value);
            done = place.End.Value;
        }
        string result = raw.Append(condition, done, condition.Length - done).ToString();
        // When done is still 0, no attribute was found. A bracket that is left belongs to
        // something the pattern did not accept, like "[coins-1]".
        return done == 0 || result.AsSpan().ContainsAny('[', ']') ? RawConditionResult.Invalid() : RawConditionResult.Valid(result);
    }

    /// <summary>
    /// The invariant culture keeps the point in 2.5 in every locale, and lower case turns True into
    /// the "true" that the expression uses.
    /// </summary>
    private static string AttributeToString(object value) => Convert.ToString(value, CultureInfo.InvariantCulture)!.ToLowerInvariant();

    /// <summary>A text attribute with its operator and the value on the other side, whichever side that is.</summary>
    private static Range GetComparison(string condition, Range attribute)
    {
        // Looks to the right first. If the comparison ends right at the attribute, as in
        // "us==[country]&&[coins]>5", the value must be on the left, and the range becomes
        // "us==[country]".
        int right = GetTailIndex(condition, attribute.Start.Value, 1);
        return right > attribute.End.Value
            ? attribute.Start.Value..right
            : GetTailIndex(condition, attribute.Start.Value, -1)..attribute.End.Value;
    }

    /// <summary>Goes to the next logic operator or parenthesis that is not inside quotes.</summary>
    private static int GetTailIndex(string condition, int start, int direction)
    {
        // After one quote the scan is inside a text and passes over operators, like the & in
        // "a&b"; after the second it heeds them again.
        int quotes = 0;
        for (int i = direction > 0 ? start + 1 : start; i >= 0 && i < condition.Length; i += direction)
        {
            quotes += condition[i] == '"' ? 1 : 0;
            if (quotes is 0 or 2 && condition[i] is '&' or '|' or '(' or ')')
            {
                // Leaves the operator itself out: to the right its index is the exclusive end, to
                // the left the range starts one after it.
                return direction > 0 ? i : i + 1;
            }
        }
        return direction > 0 ? condition.Length : 0;
    }

    private static bool ProcessStringAttribute(ReadOnlySpan<char> comparison, string name, string attributeValue)
    {
        bool isFirst = comparison.StartsWith(name);
        ReadOnlySpan<char> rest = isFirst ? comparison[name.Length..] : comparison[..^name.Length];
        // Two characters for the operator and two for the value, since cutting one off each end
        // below would throw on a shorter value. "[country]==x" leaves only three.
        if (rest.Length < 4)
        {
            throw new ArgumentOutOfRangeException(nameof(comparison), $"{name} needs == or != and a value of at least two characters.");
        }
        ReadOnlySpan<char> value = isFirst ? rest[2..] : rest[..^2];
        // Ignores the first and last character for this test only, so string.empty in quotes means
        // the empty text. Any other value is compared with its quotes.
        if (value[1..^1].Equals(EmptyText, StringComparison.OrdinalIgnoreCase))
        {
            value = "";
        }
        bool isSame = value.Equals(attributeValue, StringComparison.InvariantCulture);
        // Another operator, such as >=, makes the comparison false and raises nothing.
        return (isFirst ? rest[..2] : rest[^2..]) switch
        {
            "==" => isSame,
            "!=" => !isSame,
            _ => false,
        };
    }

    /// <summary>
    /// Accepts names of word characters joined by dots, with an optional whole number after a
    /// comma: [coins], [iap.buys.sum] or [iap.buys.sum,14].
    /// </summary>
    [GeneratedRegex(@"\s*\[\s*\w+(?:\.\w+)*\.?\s*(?:,\s*\d+\s*)?\]")]
    private static partial Regex AttributePattern();
}
