/*
 * Turns a text into a tree of truths and numbers, which is evaluated later, at each reading. Parse
 * starts with ParseLogicResult, which splits at logic operators and comparisons; the sides of a
 * comparison go to ParseNumber, which splits at arithmetic ones. Pieces without operators end in
 * ParseSingleTruth or ParseSingleNumber, and each of these hands what it cannot read to the other
 * side. One ParsingExecutionContext accompanies the whole descent, because the tokens left in the
 * text for parentheses are indexes into its list.
 */
using System.Globalization;

namespace LogicExpressionParser;

/// <summary>
/// Understands expressions like <c>(level + 1) % 5 == 0 and not finished</c>. It splits the text at the loosest operator in
/// it, then each piece at the next one.
/// </summary>
public sealed class Parser(ParsingContext parsingContext)
{
    /// <summary>How often a piece may be taken for a number, then for a truth, and again, before it counts as neither.</summary>
    private const int Depth = 20;

    /// <summary>
    /// The first entry found in the text decides, so `a or b and c` splits into `a` and `b and c`.
    /// The words carry spaces so that the `or` in `floor` splits nothing. Here `^` is xor; it is a
    /// power only where a number is parsed, as inside the parentheses of `(2^3) &gt; 5`.
    /// </summary>
    private static readonly (string Operator, Func<ILogicResult[], ILogicResult> Combine)[] Combinations =
    [
        (" or ", static parts => new CombineOr(parts)),
        ("||", static parts => new CombineOr(parts)),
        (" xor ", static parts => new CombineXor(parts)),
        ("^", static parts => new CombineXor(parts)),
        (" and ", static parts => new CombineAnd(parts)),
        ("&&", static parts => new CombineAnd(parts)),
    ];

    /// <summary>
    /// A longer symbol stands before the shorter one it begins with: with `&gt;` tried before
    /// `&gt;=`, `a &gt;= 3` would split into `a` and `= 3`.
    /// </summary>
    private static readonly (string Operator, Func<INumberProvider, INumberProvider, ILogicResult> Compare)[] Comparisons =
    [
        ("==", static (a, b) => new CompareEqual(a, b)),
        ("!=", static (a, b) => new CompareNotEqual(a, b)),
        (">=", static (a, b) => new CompareGreaterOrEqual(a, b)),
        (">", static (a, b) => new CompareGreater(a, b)),
        ("<=", static (a, b) => new CompareLowerOrEqual(a, b)),
        ("<", static (a, b) => new CompareLower(a, b)),
    ];

    /// <summary>
    /// Loosest first; ParseNumber tries `-`, `*`, `/` and `^` after these. So `%` is looser than
    /// `-`: `9 % 5 - 1` is 9 % 4 = 1.
    /// </summary>
    private static readonly (char Operator, Func<INumberProvider[], INumberProvider> Combine)[] Operations =
    [
        (',', static parts => new ParameterList { Inputs = [.. parts] }),
        ('+', static parts => new OperationAdd(parts)),
        ('%', static parts => new OperationModule(parts)),
    ];

    /// <summary>
    /// Serves texts parsed without a context of their own, which therefore share variables of the
    /// same name.
    /// </summary>
    private ExpressionContext _context = new(addDefaultConstants: true);

    public LogicExpression Parse(string text, ExpressionContext? context = null)
    {
        ExpressionContext own = _context;
        // The methods below read the field, so it holds the given context during this parse, and
        // the finally block puts the own one back even when the text is bad. One parser must not
        // parse two texts at the same time.
        _context = context ?? own;
        try
        {
            return new LogicExpression(ParseLogicResult(text, new ParsingExecutionContext(), Depth), _context);
        }
        finally
        {
            _context = own;
        }
    }

    public ILogicResult ParseLogicResult(string text, ParsingExecutionContext execution, int depth)
    {
        // Falls with every call, but is checked only where a piece changes between truth and
        // number.
        depth--;
        execution.Preprocess(ref text);
        foreach ((string symbol, Func<ILogicResult[], ILogicResult> combine) in Combinations)
        {
            if (text.Contains(symbol, StringComparison.Ordinal))
            {
                ILogicResult[] parts = [.. Split(text, symbol).Select(part => ParseLogicResult(part, execution, depth))];
                // Split drops empty parts, so `a ||` leaves one part and is just `a`.
                return parts.Length == 1 ? parts[0] : combine(parts);
            }
        }
        foreach ((string symbol, Func<INumberProvider, INumberProvider, ILogicResult> compare) in Comparisons)
        {
            if (text.Contains(symbol, StringComparison.Ordinal))
            {
                // Exactly two sides are accepted: `1 < 2 < 3` gives three and `== 5` only one, and
                // both throw.
                return text.Split(symbol, StringSplitOptions.RemoveEmptyEntries) is [string left, string right]
                    ? compare(ParseNumber(left, execution, depth), ParseNumber(right, execution, depth))
                    : throw new ParseException($"{symbol} operator needs an expression on either side");
            }
        }
        return ParseSingleTruth(text, execution, depth);
    }

    public INumberProvider ParseNumber(string text, ParsingExecutionContext execution, int depth)
    {
        depth--;
        execution.Preprocess(ref text);
        foreach ((char symbol, Func<INumberProvider[], INumberProvider> combine) in Operations)
        {
            if (text.Contains(symbol))
            {
                INumberProvider[] parts = [.. Split(text, symbol.ToString()).Select(part => ParseNumber(part, execution, depth))];
                return parts.Length == 1 ? parts[0] : combine(parts);
            }
        }
        if (text.Contains('-'))
        {
            // `10 - 3 - 2` becomes 10 + (-3) + (-2) = 5. For `-5` the empty first part is dropped,
            // and the one negated 5 needs no sum.
            INumberProvider[] parts = ParseFirstAndOthers(text, '-', execution, depth, static part => new OperationNegate(part));
            return parts.Length == 1 ? parts[0] : new OperationAdd(parts);
        }
        if (text.Contains('*'))
        {
            // Empty parts are kept here, so the missing factor in `2 *` ends in a ParseException.
            return new OperationProduct([.. text.Split('*').Select(part => ParseNumber(part, execution, depth))]);
        }
        if (text.Contains('/'))
        {
            return new OperationProduct(ParseFirstAndOthers(text, '/', execution, depth, static part => new OperationReciprocal(part)));
        }
        // Only the first `^` splits, so `2^3^2` has the base 2 and the exponent `3^2`.
        int power = text.IndexOf('^');
        return power >= 0
            ? new OperationPower(ParseNumber(text[..power], execution, depth), ParseNumber(text[(power + 1)..], execution, depth))
            : ParseSingleNumber(text, execution, depth);
    }

    /// <summary>
    /// Looks only at the first character and for inner spaces: `level1` and `_x` pass, `1st` and
    /// `not x` do not.
    /// </summary>
    public static bool ValidIdentifier(string text)
    {
        text = text.Trim();
        return text.Length > 0 && !text.Contains(' ') && (char.IsAsciiLetter(text[0]) || text[0] == '_');
    }

    private static string[] Split(string text, string symbol) =>
        text.Split(symbol, StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    private ILogicResult ParseSingleTruth(string text, ParsingExecutionContext execution, int depth)
    {
        // Operators have been split off before, so `not a and b` negates `a` alone.
        if (text.StartsWith("not ", StringComparison.Ordinal))
        {
            return new CombineNot(ParseLogicResult(text[4..], execution, depth));
        }
        if (text.StartsWith('!'))
        {
            return new CombineNot(ParseLogicResult(text[1..], execution, depth));
        }
        if (text is "true" or "false")
        {
            return new ConstantBool(text == "true");
        }
        if (execution.GetBracket(text) is { Length: > 0 } content)
        {
            return ParseLogicResult(content, execution, depth);
        }
        if (ValidIdentifier(text))
        {
            return _context.GetVariable(text);
        }
        return new NumberToBool(ParseNumber(text, execution, KeepTrying(depth)));
    }

    /// <summary>The part before the first operator as it is, those behind one turned round.</summary>
    private INumberProvider[] ParseFirstAndOthers(
        string text, char symbol, ParsingExecutionContext execution, int depth, Func<INumberProvider, INumberProvider> turn)
    {
        string[] parts = text.Split(symbol, StringSplitOptions.TrimEntries);
        return
        [
            .. parts.Take(1).Where(static part => part.Length > 0).Select(part => ParseNumber(part, execution, depth)),
            .. parts.Skip(1).Where(static part => part.Length > 0).Select(part => turn(ParseNumber(part, execution, depth))),
        ];
    }

    private INumberProvider ParseSingleNumber(string text, ParsingExecutionContext execution, int depth)
    {
        string? content = execution.GetBracket(text);
        // `max(a, 2)` has become `max$B0;` by now. A token behind other text may belong to a
        // function; plain parentheses have theirs at 0.
        int token = text.IndexOf("$B", StringComparison.Ordinal);
        if (token > 0 && content is not null && parsingContext.GetFunction(text[..token].Trim()) is { } function)
        {
            INumberProvider parameters = ParseNumber(content, execution, depth);
            // A comma in the content has already made a ParameterList; a single argument is
            // wrapped in one, so a function gets a list either way.
            return new CustomFunction(function, parameters as ParameterList ?? new ParameterList(parameters));
        }
        if (content is { Length: > 0 })
        {
            return ParseNumber(content, execution, depth);
        }
        // The invariant culture keeps the dot as decimal point on every device. Exponents are not
        // accepted, so `1e5` ends in a ParseException.
        if (double.TryParse(text, NumberStyles.Number, CultureInfo.InvariantCulture, out double number))
        {
            return new ConstantNumber(number);
        }
        if (ValidIdentifier(text))
        {
            return _context.GetVariable(text);
        }
        // Lets a truth stand where a number is expected: in `(3 > 2) + 1 == 2` the parentheses
        // count as 1.
        return new BoolToNumber(ParseLogicResult(text, execution, KeepTrying(depth)));
    }

    /// <summary>
    /// Stops a piece that neither side can read, like `5 apples`, from going back and forth
    /// forever. Starting at 20, ten readings as a truth and ten as a number bring the depth to 0,
    /// and this throws.
    /// </summary>
    private static int KeepTrying(int depth) => depth >= 1 ? depth : throw new ParseException("Unexpected end / expression");
}
