/*
 * Turns the sign round, which lets the parser treat subtraction as a sum.
 */
namespace LogicExpressionParser;

public sealed class OperationNegate(INumberProvider input) : INumberProvider
{
    public double GetNumber() => -input.GetNumber();
}
