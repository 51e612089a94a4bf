/*
 * Gives the same number at every reading, whatever the variables hold.
 */
namespace LogicExpressionParser;

public sealed class ConstantNumber(double constantValue) : INumberProvider
{
    public double GetNumber() => constantValue;
}
