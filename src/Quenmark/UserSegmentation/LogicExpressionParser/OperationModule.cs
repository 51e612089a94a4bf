namespace LogicExpressionParser;

/// <summary>The remainder of whole numbers, from left to right. By zero there is none: that is an error.</summary>
public sealed class OperationModule(INumberProvider[] inputs) : Operation<OperationModule>(inputs)
{
    public override double GetNumber() => Inputs.Select(static input => (int)input.GetNumber()).Aggregate(static (rest, next) => rest % next);
}
