/*
 * Splits an expression into name, operation and range. The range is cut out first, then the
 * remaining words are read, and the last one may be the operation.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Quenmark.UserSegmentation.Attribution;

/// <summary>What <c>[levelscount.sum,7]</c> asks for: the sum of the newest seven entries of an attribute.</summary>
internal sealed partial record AttributeExpression(string Name, AttributeOperation Operation, int Range)
{
    private const int WholeList = -1;

    public static AttributeExpression Parse(string expression)
    {
        expression = expression.ToLowerInvariant();
        int range = WholeList;
        if (RangePattern().Match(expression) is { Success: true } match)
        {
            // Left in, the 7 of [levelscount.sum,7] would be the last word and hide the operation.
            expression = expression.Replace(match.Value, "");
            range = ParseRange(match.Groups[1].Value);
        }
        List<string> words = [.. WordPattern().Matches(expression).Select(static word => word.Value)];
        // A single word stays the name even if it is also an operation. The text must hold at
        // least one word.
        if (ParseHelper.IsOperation(words[^1], out AttributeOperation operation) && words.Count > 1)
        {
            words.RemoveAt(words.Count - 1);
        }
        return new AttributeExpression(string.Join('.', words), operation, range);
    }

    /// <summary>
    /// A number too large for an int means the whole list.
    /// </summary>
    private static int ParseRange(string text) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int range) ? range : WholeList;

    [GeneratedRegex(@",\s*(\d+)\s*")]
    private static partial Regex RangePattern();

    [GeneratedRegex(@"\w+")]
    private static partial Regex WordPattern();
}
