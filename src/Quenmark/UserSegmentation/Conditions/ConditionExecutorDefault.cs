using Kiln;
using Quenmark.UserSegmentation.Attribution;
using Quenmark.UserSegmentation.Logging;

namespace Quenmark.UserSegmentation.Conditions;

public sealed class ConditionExecutorDefault(
    IAttributeCalculator attributeCalculator,
    IExpressionLogBuilderFactory logBuilderFactory,
    IExpressionCountersProvider expressionCountersProvider) : IConditionExecutor
{
    private readonly RawConditionCreator _conditionCreator = new(attributeCalculator);
    private readonly RawConditionEvaluatorParser _rawConditionEvaluator = new(expressionCountersProvider);

    public bool Execute(string condition)
    {
        IExpressionLogBuilder log = logBuilderFactory.CreateLogBuilder();
        RawConditionResult raw = _conditionCreator.Create(condition, log);
        if (!raw.IsValid)
        {
            return false;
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
            Host.Current.Log.Write($"[Attributes] Condition [{condition}] can not be parse", LogKind.Warning);
            return false;
        }
    }
}
