/*
 * Multiplies its inputs, starting from 1; the parser brings divisions here too, as reciprocals.
 */
namespace LogicExpressionParser;

public sealed class OperationProduct(INumberProvider[] inputs) : Operation<OperationProduct>(inputs)
{
    public override double GetNumber() => Inputs.Aggregate(1.0, static (product, input) => product * input.GetNumber());
}
