/*
 * Decides conditions in two steps: RawConditionCreator puts the current values in place of the
 * attributes, then RawConditionEvaluatorParser works out the expression that results. Execute
 * returns the outcome, and false with a warning when the evaluation throws. FindFault takes the
 * same first step but only parses the result, and returns a message in place of an answer. Both
 * turn away a condition that is too long before any pattern or parser sees it.
 */
using System.Text.RegularExpressions;
using Kiln;
using Quenmark.UserSegmentation.Attribution;
using Quenmark.UserSegmentation.Logging;

namespace Quenmark.UserSegmentation.Conditions;

public sealed partial class ConditionExecutorDefault(
    IAttributeCalculator attributeCalculator,
    IExpressionLogBuilderFactory logBuilderFactory,
    IExpressionCountersProvider expressionCountersProvider) : IConditionExecutor
{
    /// <summary>More than a hundred comparisons. A slip in the quotes of a long text could take seconds.</summary>
    private const int LongestCondition = 4000;

    /// <summary>
    /// Execute only warns with this text, while Check returns it as the fault.
    /// </summary>
    private const string UseSigns = "Write && and || instead of 'and' and 'or'";

    private readonly RawConditionCreator _conditionCreator = new(attributeCalculator);
    private readonly RawConditionEvaluatorParser _rawConditionEvaluator = new(expressionCountersProvider);

    public bool Execute(string condition)
    {
        // A null does not match this pattern and goes on to Create, which throws ArgumentException
        // for it.
        if (condition is { Length: > LongestCondition })
        {
            return Refuse(condition);
        }
        IExpressionLogBuilder log = logBuilderFactory.CreateLogBuilder();
        RawConditionResult raw = _conditionCreator.Create(condition, log);
        // Leaves before log.Log and without a warning; FindFault is what gives the reason.
        if (!raw.IsValid)
        {
            return false;
        }
        // Looks at the condition as it was written, because the raw one has lost the blanks that
        // the pattern needs. The evaluation goes on after the warning.
        if (WordBetweenConditions().IsMatch(condition))
        {
            Host.Current.Log.WriteOnce($"[Attributes] {UseSigns} in [{condition}]", LogKind.Warning, cause: condition);
        }
        bool result = EvaluateResult(condition, raw);
        log.LogResult(result);
        log.Log();
        return result;
    }

    public string? FindFault(string condition)
    {
        string? fault = Check(condition);
        if (fault is not null)
        {
            Host.Current.Log.Remember(condition);
        }
        return fault;
    }

    private string? Check(string condition)
    {
        if (condition.Length > LongestCondition)
        {
            return $"It has more than {LongestCondition} characters";
        }
        // Stricter than Execute: here the word makes the condition faulty.
        if (WordBetweenConditions().IsMatch(condition))
        {
            return UseSigns;
        }
        try
        {
            // The builder is there because Create writes to it. Its Log method is not called, as a
            // check has no result to log.
            RawConditionResult raw = _conditionCreator.Create(condition, logBuilderFactory.CreateLogBuilder());
            if (!raw.IsValid)
            {
                return "It names no fact, or not like [Coins] or [Iap.Buys.sum, 14]";
            }
            // Parses without asking for a result. What the parser throws ends in the catch below
            // and becomes the fault.
            _rawConditionEvaluator.Check(raw.Condition);
            // A slip is only a warning, so the condition still counts as free of faults.
            if (FindSlip(condition, raw.Condition) is { } slip)
            {
                Host.Current.Log.WriteOnce($"[Attributes] {slip} in [{condition}]", LogKind.Warning, cause: condition);
            }
            return null;
        }
        catch (Exception failure)
        {
            // Covers Create as well, such as its exceptions for a blank condition or a text
            // comparison that is too short.
            return failure.Message;
        }
    }

    /// <summary>What can be evaluated, but hardly means what it says.</summary>
    private static string? FindSlip(string condition, string raw) =>
        NotBeforeCondition().IsMatch(condition) ? "Write ! instead of 'not'"
        : condition.Replace("\"string.empty\"", "", StringComparison.OrdinalIgnoreCase).Contains('"') ? "Write texts without quotes"
        : UnknownWord().Match(raw) is { Success: true } word ? $"'{word}' counts as 0. Write facts like [Coins]"
        : null;

    /// <summary>
    /// Turns any exception from the parser or the evaluation into false, so that such a condition
    /// does not stop the caller.
    /// </summary>
    private bool EvaluateResult(string condition, RawConditionResult raw)
    {
        try
        {
            return _rawConditionEvaluator.Evaluate(raw.Condition);
        }
        catch (Exception)
        {
            return Refuse(condition);
        }
    }

    private static bool Refuse(string condition)
    {
        Host.Current.Log.WriteOnce($"[Attributes] Condition [{condition}] can not be parse", LogKind.Warning, cause: condition);
        return false;
    }

    /// <summary>
    /// Needs a blank before the word and [, ( or ! after it. "[coins] &gt; 5 and [levelid] &gt; 2"
    /// matches, while a text value like "rock and roll" does not.
    /// </summary>
    [GeneratedRegex(@"\s(and|or)\s*[\[(!]", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex WordBetweenConditions();

    /// <summary>
    /// The character before "not" may be neither part of a word nor a closing bracket: "not [paid]"
    /// matches, "cannot [paid]" does not.
    /// </summary>
    [GeneratedRegex(@"(?<![\w\]])not\s*[\[(!]", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex NotBeforeCondition();

    /// <summary>Neither a function, nor the name of a counter, nor a constant.</summary>
    [GeneratedRegex(@"(?<![\w.]|counter\(|counter_fetch\()(?!(true|false|e|pi|r2d|d2r)\b)[A-Za-z_]\w*\b(?!\()")]
    private static partial Regex UnknownWord();
}
