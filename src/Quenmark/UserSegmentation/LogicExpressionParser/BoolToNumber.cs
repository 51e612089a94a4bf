/*
 * Reads a truth as 1 or 0, asking it again each time.
 */
namespace LogicExpressionParser;

public sealed class BoolToNumber(ILogicResult val) : INumberProvider
{
    public double GetNumber() => val.GetResult() ? 1 : 0;
}
