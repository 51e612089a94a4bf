/*
 * Gives the same truth at every reading, whatever the variables hold.
 */
namespace LogicExpressionParser;

public sealed class ConstantBool(bool constantValue) : ILogicResult
{
    public bool GetResult() => constantValue;
}
