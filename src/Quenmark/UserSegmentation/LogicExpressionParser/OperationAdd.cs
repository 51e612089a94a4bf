/*
 * Sums its inputs; a subtraction arrives here as negated inputs.
 */
namespace LogicExpressionParser;

public sealed class OperationAdd(INumberProvider[] inputs) : Operation<OperationAdd>(inputs)
{
    public override double GetNumber() => Inputs.Sum(static input => input.GetNumber());
}
