namespace LogicExpressionParser;

/// <summary>The first true input decides; those after it are not asked, so their counters stay.</summary>
public sealed class CombineOr(ILogicResult[] inputs) : ILogicResult
{
    public bool GetResult() => Array.Exists(inputs, static input => input.GetResult());
}
