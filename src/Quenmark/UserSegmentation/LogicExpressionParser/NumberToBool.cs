/*
 * Takes a number for true only above 0, so negatives and NaN are false.
 */
namespace LogicExpressionParser;

public sealed class NumberToBool(INumberProvider val) : ILogicResult
{
    public bool GetResult() => val.GetNumber() > 0;
}
