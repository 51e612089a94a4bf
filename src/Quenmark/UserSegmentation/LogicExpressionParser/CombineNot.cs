/*
 * Turns a truth round, asking its input again at each reading.
 */
namespace LogicExpressionParser;

public sealed class CombineNot(ILogicResult input) : ILogicResult
{
    public bool GetResult() => !input.GetResult();
}
