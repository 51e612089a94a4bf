using System.Globalization;
using System.Runtime.CompilerServices;

namespace LogicExpressionParser;

/// <summary>
/// What one parsing has cut out of its text: the contents of parentheses. In the text stands a token like <c>$B0;</c> for
/// each, so that no operator inside them can split what is outside.
/// </summary>
public class ParsingExecutionContext
{
    private readonly List<string> _bracketHeap = [];

    public virtual void Preprocess(ref string text)
    {
        RuntimeHelpers.EnsureSufficientExecutionStack(); // parentheses may nest deeper than the stack is
        text = text.Trim();
        for (int open; (open = text.IndexOf('(')) >= 0;)
        {
            SubstituteBracket(ref text, open);
        }
    }

    /// <summary>The content behind the first token of the text, or null when there is none.</summary>
    public string? GetBracket(string text) =>
        ParseToken(text, out char type, out int index) && type == 'B' && index < _bracketHeap.Count ? _bracketHeap[index] : null;

    private void SubstituteBracket(ref string text, int open)
    {
        int close = FindClosingBracket(text, open);
        if (close < open + 2)
        {
            throw new ParseException("Bracket not closed!");
        }
        _bracketHeap.Add(text[(open + 1)..close]);
        text = string.Create(CultureInfo.InvariantCulture, $"{text.AsSpan(0, open)}$B{_bracketHeap.Count - 1};{text.AsSpan(close + 1)}");
    }

    private static int FindClosingBracket(string text, int open)
    {
        int depth = 0;
        for (int i = open; i < text.Length; i++)
        {
            depth += text[i] switch { '(' => 1, ')' => -1, _ => 0 };
            if (depth == 0)
            {
                return i;
            }
        }
        return -1;
    }

    private static bool ParseToken(string text, out char type, out int index)
    {
        (type, index) = ('\0', 0);
        int start = text.IndexOf('$');
        int end = text.IndexOf(';');
        if (start < 0 || end is >= 0 and < 3)
        {
            return false;
        }
        if (end < start + 2 || !int.TryParse(text.AsSpan(start + 2, end - start - 2), NumberStyles.None, CultureInfo.InvariantCulture, out index))
        {
            throw new ParseException("Can't parse bracket substitution token");
        }
        type = text[start + 1];
        return true;
    }
}
