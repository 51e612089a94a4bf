namespace LogicExpressionParser;

/// <summary>The first false input decides; those after it are not asked, so their counters stay.</summary>
public sealed class CombineAnd(ILogicResult[] inputs) : ILogicResult
{
    public bool GetResult() => Array.TrueForAll(inputs, static input => input.GetResult());
}
