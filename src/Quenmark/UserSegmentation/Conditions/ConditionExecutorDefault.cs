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

    private readonly RawConditionCreator _conditionCreator = new(attributeCalculator);
    private readonly RawConditionEvaluatorParser _rawConditionEvaluator = new(expressionCountersProvider);

    public bool Execute(string condition)
    {
        if (condition is { Length: > LongestCondition })
        {
            return Refuse(condition);
        }
        IExpressionLogBuilder log = logBuilderFactory.CreateLogBuilder();
        RawConditionResult raw = _conditionCreator.Create(condition, log);
        if (!raw.IsValid)
        {
            return false;
        }
        if (WordBetweenConditions().IsMatch(condition))
        {
            Host.Current.Log.Write($"[Attributes] Write && and || instead of 'and' and 'or' in [{condition}]", LogKind.Warning);
        }
        bool result = EvaluateResult(condition, raw);
        log.LogResult(result);
        log.Log();
        return result;
    }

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
        Host.Current.Log.Write($"[Attributes] Condition [{condition}] can not be parse", LogKind.Warning);
        return false;
    }

    [GeneratedRegex(@"\s(and|or)\s*[\[(!]", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex WordBetweenConditions();
}
